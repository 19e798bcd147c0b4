import { Extrapolation, interpolate } from 'react-native-reanimated'

/** The number of cards that are visible in the stack. */
const MAX_COMPACT_VISIBLE = 3

const STACK_STEP = 12
const STACK_SHRINKING = 0.07
const GAP = 10

/** A card leaves after a drag of more than this share of its width. */
const SWIPE_DISTANCE = 0.7
/** A card also leaves after a faster swipe than this, in points per second. */
const SWIPE_SPEED = 800

/** The position of a card. `progress` is 0 while the cards are stacked, and 1 when they are expanded. */
export function cardPlace(progress: number, index: number, height: number) {
  'worklet'
  const slot = Math.min(index, MAX_COMPACT_VISIBLE - 1)
  return {
    top: interpolate(progress, [0, 1], [STACK_STEP * slot, index * (height + GAP)]),
    scale: interpolate(progress, [0, 1], [1 - STACK_SHRINKING * slot, 1]),
    opacity: index < MAX_COMPACT_VISIBLE ? 1 : interpolate(progress, [0, 0.05], [0, 1], Extrapolation.CLAMP),
  }
}

export interface Swipe {
  progress: number
  dismissible: boolean
  /** The distance of the card from its place. */
  offset: number
  width: number
  translationX: number
  translationY: number
  velocityX: number
}

export function isSideways({ translationX, translationY }: Pick<Swipe, 'translationX' | 'translationY'>) {
  'worklet'
  return Math.abs(translationX) > Math.abs(translationY)
}

/** Whether a card leaves when the finger releases it. Only cards of an expanded stack leave, and only to the left. */
export function isSwipedAway(swipe: Swipe) {
  'worklet'
  const { progress, dismissible, offset, width, velocityX } = swipe
  if (!dismissible || progress < 0.5 || offset > 0 || !isSideways(swipe)) return false
  return velocityX < -SWIPE_SPEED || (width > 0 && -offset > SWIPE_DISTANCE * width)
}
