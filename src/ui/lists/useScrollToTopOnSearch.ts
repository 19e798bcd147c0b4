import { useRef } from 'react'
import type { FlatList } from 'react-native'

/** Scrolls the list to the top on every search, because the best match is there. */
export function useScrollToTopOnSearch<Row>(onSearchTextChange?: (text: string) => void) {
  const list = useRef<FlatList<Row>>(null)
  const search = (text: string) => {
    list.current?.scrollToOffset({ offset: 0, animated: false })
    onSearchTextChange?.(text)
  }
  return { list, search }
}
