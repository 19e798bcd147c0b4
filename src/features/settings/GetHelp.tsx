import { StyleSheet, View } from 'react-native'
import { supportChat } from '@/platform/supportChat'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { Squircle } from '@/ui/rows/Squircle'
import { calcDesignSize, colors } from '@/ui/tokens'

/** Opens the support chat. */
export const GetHelp = () => (
  <Touchable style={styles.card} onPress={() => supportChat.open()} testID="get-help-button">
    <Squircle />
    <View style={styles.tile}>
      <Icon name="life-buoy" size={calcDesignSize(24)} color={colors['blue-50']} />
    </View>
    <View style={styles.texts}>
      <Text size={17}>Need help with something?</Text>
      <Text size={16} color={colors['grey-70']}>
        Talk to one of our team members
      </Text>
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(12),
    padding: calcDesignSize(16),
    marginTop: calcDesignSize(44),
    marginBottom: calcDesignSize(50),
    marginHorizontal: calcDesignSize(18),
  },
  tile: {
    width: calcDesignSize(48),
    height: calcDesignSize(48),
    borderRadius: calcDesignSize(10),
    backgroundColor: colors['blue-5'],
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flexShrink: 1 },
})
