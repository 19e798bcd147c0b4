import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { ModalScreenHeader, type ModalScreenHeaderProps } from './ModalScreenHeader'

/** The frame of a screen that is presented as a modal page. It keeps space at the top for the header. */
export function ModalScreenContainer({
  children,
  ...header
}: ModalScreenHeaderProps & { children?: ReactNode }) {
  const { showIosHeader = true, showAndroidHeader = true } = header
  const hasHeader = Platform.OS === 'ios' ? showIosHeader : showAndroidHeader
  return (
    <View style={[styles.frame, hasHeader && styles.underHeader]}>
      <ModalScreenHeader {...header} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colors['primary-grey'] },
  underHeader: { paddingTop: calcDesignSize(Platform.OS === 'ios' ? 34 : 48) },
})
