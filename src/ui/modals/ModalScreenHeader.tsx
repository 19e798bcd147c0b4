import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { useCloseScreen } from '@/services/navigation/useCloseScreen'
import { Icon } from '../primitives/Icon'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'
import type { ModalScreenHeaderProps } from './modalHeaderProps'

export type { ModalScreenHeaderProps }

/** The top of a modal page: a close button, and a gradient in which the page's content fades out when it scrolls. */
export function ModalScreenHeader({ showAndroidHeader = true }: ModalScreenHeaderProps) {
  const closePage = useCloseScreen()
  if (!showAndroidHeader) return null
  return (
    <>
      <LinearGradient colors={[colors['primary-grey'], `${colors['primary-grey']}00`]} style={styles.fade} />
      <Touchable aria-label="Close" hitSlop={15} onPress={closePage} style={styles.closeButton}>
        <Icon name="x" size={calcDesignSize(28)} />
      </Touchable>
    </>
  )
}

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    zIndex: 10,
    top: calcDesignSize(48),
    left: 0,
    right: 0,
    height: calcDesignSize(8),
    pointerEvents: 'none',
  },
  closeButton: { position: 'absolute', zIndex: 10, top: calcDesignSize(16), right: calcDesignSize(16) },
})
