import { StyleSheet, View } from 'react-native'
import { calcDesignSize, space } from '@/ui/tokens'
import { SvgClose, SvgLogoLockup } from './kit/icons'
import { useTheme } from './kit/theme'
import { Touchable } from './kit/Touchable'

/** The top of the modal's sheet, with the logo and the close button. */
export function ModalBackcard({ onClose }: { onClose: () => void }) {
  const theme = useTheme()
  return (
    <View style={[styles.head, { backgroundColor: theme.accent }]}>
      <SvgLogoLockup width={181} height={28} />
      <Touchable
        aria-label="Close"
        style={[styles.close, { backgroundColor: theme.background1 }]}
        onPress={onClose}
      >
        <SvgClose height={11} fill={theme.foreground1} />
      </Touchable>
    </View>
  )
}

const CLOSE = calcDesignSize(28)

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: space('spacing_10'),
    // The card with the current view covers the lower end.
    paddingBottom: space('spacing_24'),
    marginBottom: -space('spacing_14'),
    borderTopLeftRadius: calcDesignSize(8),
    borderTopRightRadius: calcDesignSize(8),
  },
  close: {
    width: CLOSE,
    height: CLOSE,
    borderRadius: CLOSE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
