import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { spaces } from '../tokens'
import { SectionHeader, type SectionHeaderProps } from './SectionHeader'
import { Squircle } from './Squircle'

interface ComponentContainerProps extends SectionHeaderProps {
  /** Style of the header row. */
  containerCustomStyle?: StyleProp<ViewStyle>
  children?: ReactNode
  /** Style of the card. */
  customStyle?: StyleProp<ViewStyle>
  /** Removes the card's padding, for cells that have their own spacing. */
  handleBorderAndSpacing?: boolean
}

/** A white card with smoothed corners. */
export function ComponentContainer({
  containerCustomStyle,
  children,
  customStyle,
  handleBorderAndSpacing,
  ...header
}: ComponentContainerProps) {
  return (
    <>
      <SectionHeader {...header} style={containerCustomStyle} />
      <View style={[styles.card, customStyle, handleBorderAndSpacing && styles.withoutPadding]}>
        <Squircle />
        {children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  // These two steps are scaled only once. `space` would scale them twice.
  card: { padding: spaces.spacing_16, marginTop: spaces.spacing_8 },
  withoutPadding: {
    padding: 0,
    paddingHorizontal: 0,
    paddingVertical: 0,
    paddingTop: 0,
    paddingBottom: 0,
    paddingLeft: 0,
    paddingRight: 0,
  },
})
