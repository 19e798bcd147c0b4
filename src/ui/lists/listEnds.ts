import type { ComponentType, ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

type ListEnd = ComponentType<unknown> | ReactElement | null

/** What a searchable list draws inside its card, above the first and below the last row. */
export interface ListEnds {
  ListHeaderComponent?: ListEnd
  ListHeaderComponentStyle?: StyleProp<ViewStyle>
  ListFooterComponent?: ListEnd
  ListFooterComponentStyle?: StyleProp<ViewStyle>
}
