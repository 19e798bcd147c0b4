import { Dimensions } from 'react-native'
import { Extrapolation, interpolate } from 'react-native-reanimated'
import { calcDesignSize } from '@/ui/tokens'

export const cardHeight = calcDesignSize(226)
/** What a card shows of itself under the next one. */
export const cardTitle = calcDesignSize(55)
/** What is left of that once the stack is pushed up. */
export const cardGap = calcDesignSize(10)

const OUT_OF_SIGHT = Dimensions.get('window').height + cardHeight

/**
 * The top of a card in the spread stack, from the top of what scrolls. Pulling the stack down draws the cards
 * apart, pushing it up squeezes them; the first one does not move.
 */
export function spreadTop(index: number, scrollY: number) {
  'worklet'
  if (index === 0) return 0
  return interpolate(
    scrollY,
    [-cardHeight, 0, cardGap * index],
    [2 * cardHeight * index, cardTitle * index, cardGap * index],
    Extrapolation.CLAMP,
  )
}

/** How far the spread stack scrolls: until the last card lies at the top. */
export const spreadScroll = (count: number) => cardGap * Math.max(count - 1, 0)

/** Where a card rests, and how long it takes to get there. `selected` is missing while all are spread. */
export function cardPlace(index: number, selected: number | undefined) {
  if (selected === undefined) return { top: spreadTop(index, 0), duration: 800 }
  return index === selected ? { top: 0, duration: 800 } : { top: OUT_OF_SIGHT, duration: 500 }
}

/** Where a card is drawn: on its way to its place, and moved by the scrolling of the spread stack. */
export function drawnTop(index: number, placeTop: number, scrollY: number) {
  'worklet'
  return placeTop + spreadTop(index, scrollY) - spreadTop(index, 0)
}
