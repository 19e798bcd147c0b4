import { Dimensions } from 'react-native'
import { Extrapolation, interpolate } from 'react-native-reanimated'
import { calcDesignSize } from '@/ui/tokens'

export const cardHeight = calcDesignSize(226)
/** Height of the strip that stays visible of a card under the next one. */
export const cardTitle = calcDesignSize(55)
/** Height of that strip after the stack was scrolled up. */
export const cardGap = calcDesignSize(10)

const OUT_OF_SIGHT = Dimensions.get('window').height + cardHeight

/**
 * The top of a card in the spread stack, relative to the scrolled content. Pulling the stack down moves the cards
 * apart, pushing it up moves them together. The first card does not move.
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

/** How far the spread stack scrolls: until the last card is at the top. */
export const spreadScroll = (count: number) => cardGap * Math.max(count - 1, 0)

/**
 * Where a card ends up, and how many milliseconds it takes to get there. `selected` is undefined while all cards are
 * spread.
 */
export function cardPlace(index: number, selected: number | undefined) {
  if (selected === undefined) return { top: spreadTop(index, 0), duration: 800 }
  return index === selected ? { top: 0, duration: 800 } : { top: OUT_OF_SIGHT, duration: 500 }
}

/** Where a card is drawn now: its animated position, moved by the scrolling of the spread stack. */
export function drawnTop(index: number, placeTop: number, scrollY: number) {
  'worklet'
  return placeTop + spreadTop(index, scrollY) - spreadTop(index, 0)
}
