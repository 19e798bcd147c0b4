import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { GrabHandle } from './GrabHandle'
import type { ModalScreenHeaderProps } from './modalHeaderProps'

/** The top of a modal page: a grab handle, and a gradient in which the page's content fades out when it scrolls. */
export function ModalScreenHeader({ showIosHeader = true }: ModalScreenHeaderProps) {
  if (!showIosHeader) return null
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <GrabHandle />
      </View>
      <LinearGradient colors={[colors['primary-grey'], `${colors['primary-grey']}00`]} style={styles.fade} />
    </View>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', zIndex: 10, top: 0, left: 0, right: 0, pointerEvents: 'none' },
  bar: {
    height: calcDesignSize(36),
    justifyContent: 'center',
    backgroundColor: colors['primary-grey'],
  },
  fade: { height: calcDesignSize(10) },
})
