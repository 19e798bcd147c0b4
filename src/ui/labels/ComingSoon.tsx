import { useBottomSheetModal } from '@gorhom/bottom-sheet'
import { StyleSheet, View } from 'react-native'
import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { useBottomSheetModal as useMessageSheet } from '@/services/messageSheet/messageSheetStore'
import { Button } from '../primitives/Button'
import { Icon } from '../primitives/Icon'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'

/** Tells the user that a feature will come soon. For features whose flag is off. */
export const showComingSoon = () => useMessageSheet.getState().showModalWithComponent(<ComingSoon />)

const openProfile = () => void links.open(settings.X_PROFILE_PAGE).catch(() => {})

export function ComingSoon() {
  const { dismissAll } = useBottomSheetModal()

  return (
    <View style={styles.body}>
      <Touchable hitSlop={20} style={styles.close} onPress={() => dismissAll()} aria-label="Close">
        <Icon name="x" size={calcDesignSize(24)} color={colors['grey-60']} />
      </Touchable>
      <Icon name="clock" size={calcDesignSize(96)} strokeWidth={1.5} color={colors['blue-50']} />
      <Text size={20} weight="bold" textAlign="center" style={styles.title} role="heading">
        This will be enabled soon
      </Text>
      <Text size={17} color={colors['grey-60']} textAlign="center" style={styles.text}>
        It’s only a few days away, stay tuned for the latest updates
      </Text>
      <Button
        type="secondary"
        size="small"
        buttonText="Follow us on"
        buttonTextSize={15}
        buttonCustomStyle={styles.button}
        rightIcon={<Icon name="brand-x" size={calcDesignSize(16)} />}
        onPress={openProfile}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    paddingHorizontal: calcDesignSize(16),
    paddingTop: calcDesignSize(48),
    paddingBottom: calcDesignSize(40),
  },
  close: { position: 'absolute', top: calcDesignSize(16), right: calcDesignSize(16), zIndex: 1 },
  title: { marginTop: calcDesignSize(24) },
  button: { width: 'auto', paddingHorizontal: calcDesignSize(20) },
  text: { width: '70%', marginTop: calcDesignSize(8), marginBottom: calcDesignSize(24) },
})
