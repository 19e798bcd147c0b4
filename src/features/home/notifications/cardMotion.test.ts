import { expect, test } from 'vitest'
import { cardPlace, isSwipedAway, type Swipe } from './cardMotion'

test('the stack shows three cards, each lower and smaller, and all cards when it is expanded', () => {
  const places = (progress: number) =>
    [0, 1, 2, 3].map(index => {
      const { top, scale, opacity } = cardPlace(progress, index, 76)
      return { top, scale: Number(scale.toFixed(2)), opacity }
    })
  expect(places(0)).toEqual([
    { top: 0, scale: 1, opacity: 1 },
    { top: 12, scale: 0.93, opacity: 1 },
    { top: 24, scale: 0.86, opacity: 1 },
    { top: 24, scale: 0.86, opacity: 0 },
  ])
  expect(places(1)).toEqual([0, 86, 172, 258].map(top => ({ top, scale: 1, opacity: 1 })))
})

const slow: Swipe = {
  progress: 1,
  dismissible: true,
  offset: -225,
  width: 300,
  translationX: -225,
  translationY: 4,
  velocityX: -100,
}

test.each<[string, Partial<Swipe>, boolean]>([
  ['dragged three quarters', {}, true],
  ['dragged six tenths', { offset: -180, translationX: -180 }, false],
  ['flung', { offset: -30, translationX: -30, velocityX: -900 }, true],
  ['to the right', { offset: 0, translationX: 225, velocityX: 900 }, false],
  ['mostly down', { translationY: 300 }, false],
  ['in the stack', { progress: 0 }, false],
  ['a card that stays', { dismissible: false }, false],
])('%s', (_, change, leaves) => {
  expect(isSwipedAway({ ...slow, ...change })).toBe(leaves)
})
