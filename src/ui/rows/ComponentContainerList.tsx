import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { Row, type RowProps } from './Row'
import { RowWithCopy, type RowWithCopyProps } from './RowWithCopy'
import { SectionHeader, type SectionHeaderProps } from './SectionHeader'

/** One row. With `copyEnabled`, the list uses the fields of `RowWithCopy`, otherwise those of `Row`. */
export type ContainerListRow = Omit<RowProps & RowWithCopyProps, 'index' | 'length' | 'actualValue'>

interface ComponentContainerListProps extends SectionHeaderProps {
  /** Style of the header row. */
  containerCustomStyle?: StyleProp<ViewStyle>
  list: readonly ContainerListRow[]
  /** A press on a row copies its value. */
  copyEnabled?: boolean
  /** Style of the card. */
  customStyle?: StyleProp<ViewStyle>
  headerChild?: ReactNode
  footerChild?: ReactNode
}

/** A card of labels and values. */
export function ComponentContainerList({
  containerCustomStyle,
  list,
  copyEnabled,
  customStyle,
  headerChild,
  footerChild,
  ...header
}: ComponentContainerListProps) {
  return (
    <>
      <SectionHeader {...header} style={[styles.header, containerCustomStyle]} />
      <View style={[styles.card, customStyle]}>
        {headerChild}
        {list.map((entry, index) =>
          copyEnabled ? (
            <RowWithCopy key={index} {...entry} index={index} length={list.length} />
          ) : (
            <Row key={index} {...entry} index={index} length={list.length} />
          ),
        )}
        {footerChild}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  header: { marginBottom: calcDesignSize(8) },
  card: {
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
    padding: calcDesignSize(16),
  },
})
