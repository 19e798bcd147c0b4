import { Dimensions } from 'react-native'
import { expect, test } from 'vitest'
import { cardGap, cardHeight, cardPlace, cardTitle, drawnTop, spreadScroll, spreadTop } from './stackMotion'

const COUNT = 10
const cards = Array.from({ length: COUNT }, (_, index) => index)

/** The visible positions of the cards, measured from the top of the stack. */
const stripsAt = (scrollY: number) =>
  cards.map(index => drawnTop(index, cardPlace(index, undefined).top, scrollY) - scrollY)

test('each spread card shows a strip, and reaches the top one after the other', () => {
  expect(stripsAt(0)).toEqual(cards.map(index => index * cardTitle))
  for (const index of cards) expect(stripsAt(index * cardGap)[index]).toBeCloseTo(0)
  // At the end of the scroll the last card lies at the top, and an edge of every other card shows above it.
  const last = stripsAt(spreadScroll(COUNT))
  cards.forEach(index => expect(last[index]).toBeCloseTo((index - COUNT + 1) * cardGap))
})

test('no card passes another one, however far the stack is pulled or pushed', () => {
  for (let scrollY = -2 * cardHeight; scrollY <= 300; scrollY += 7) {
    const tops = cards.map(index => spreadTop(index, scrollY))
    expect(tops).toEqual(tops.toSorted((one, other) => one - other))
    expect(tops[0]).toBe(0)
  }
})

test('a selected card lies at the top, and every other one out of sight', () => {
  const tops = cards.map(index => cardPlace(index, 3).top)
  expect(tops[3]).toBe(0)
  expect(tops.filter(top => top > Dimensions.get('window').height)).toHaveLength(COUNT - 1)
})
