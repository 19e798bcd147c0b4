import { useRef } from 'react'
import type { FlatList } from 'react-native'

/** The best match stands at the top: each search takes the list back there, however far it was scrolled. */
export function useScrollToTopOnSearch<Row>(onSearchTextChange?: (text: string) => void) {
  const list = useRef<FlatList<Row>>(null)
  const search = (text: string) => {
    list.current?.scrollToOffset({ offset: 0, animated: false })
    onSearchTextChange?.(text)
  }
  return { list, search }
}
