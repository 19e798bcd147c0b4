import type { ComponentType, ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

type ListEnd = ComponentType<unknown> | ReactElement | null

/** Content inside the card of a searchable list, above the first and below the last row. */
export interface ListEnds {
  ListHeaderComponent?: ListEnd
  ListHeaderComponentStyle?: StyleProp<ViewStyle>
  ListFooterComponent?: ListEnd
  ListFooterComponentStyle?: StyleProp<ViewStyle>
}
