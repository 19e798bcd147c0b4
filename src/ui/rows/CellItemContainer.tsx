import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { calcDesignSize, colors, space } from '../tokens'
import { SectionHeader, type SectionHeaderProps } from './SectionHeader'

interface CellItemContainerProps extends SectionHeaderProps {
  /** Style of the header row. */
  customLabelContainerStyle?: StyleProp<ViewStyle>
  children?: ReactNode
  /** Shown under the content, on the grey background. */
  footerChild?: ReactNode
}

/** A grey panel that holds a white card, and a notice under it. */
export function CellItemContainer({
  customLabelContainerStyle,
  children,
  footerChild,
  ...header
}: CellItemContainerProps) {
  return (
    <>
      <SectionHeader {...header} style={customLabelContainerStyle} buttonTestID={header.rightButtonLabel} />
      <View style={styles.tray}>
        {children}
        {footerChild && <View style={styles.footer}>{footerChild}</View>}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  tray: {
    backgroundColor: colors['grey-20'],
    borderRadius: calcDesignSize(20),
    marginVertical: space('spacing_8'),
  },
  footer: { padding: space('spacing_16'), alignItems: 'flex-start', justifyContent: 'flex-start' },
})
