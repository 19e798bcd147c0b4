import { useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { goBack } from '@/services/navigation/navigate'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { Notice } from './Notice'

const Hammer = () => (
  <View style={styles.badge}>
    <Icon name="hammer" color={colors['blue-50']} size={calcDesignSize(28)} />
  </View>
)

/** Stands in for every screen that is not written yet. */
export function UnbuiltScreen() {
  const { name } = useRoute()
  return (
    <Notice picture={<Hammer />} title="This page is on its way" text={name}>
      <Touchable onPress={goBack} style={styles.back}>
        <Text size={17} weight="medium" color={colors['blue-50']}>
          Go back
        </Text>
      </Touchable>
    </Notice>
  )
}

const styles = StyleSheet.create({
  badge: {
    width: calcDesignSize(64),
    height: calcDesignSize(64),
    marginBottom: calcDesignSize(12),
    borderRadius: calcDesignSize(32),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['blue-5'],
  },
  back: { marginTop: calcDesignSize(16), padding: calcDesignSize(12) },
})
