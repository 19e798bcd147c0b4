import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { ModalScreenHeader, type ModalScreenHeaderProps } from './ModalScreenHeader'

/** The frame of a screen that is presented as a modal page. It keeps space at the top, also without a header. */
export function ModalScreenContainer({
  children,
  ...header
}: ModalScreenHeaderProps & { children?: ReactNode }) {
  return (
    <View style={styles.frame}>
      <ModalScreenHeader {...header} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    backgroundColor: colors['primary-grey'],
    paddingTop: calcDesignSize(Platform.OS === 'ios' ? 34 : 48),
  },
})
