import { expect, test } from 'vitest'
import { averageOfBlurhash } from './averageOfBlurhash'
import { dominantOf } from './dominantOf'

const white = [255, 255, 255, 255]
const clear = [10, 200, 10, 0]
const options = { quality: 1, ignoreWhite: true }

test('takes the commonest colour, without white and transparent background', () => {
  const picture = [
    white,
    white,
    white,
    clear,
    clear,
    clear,
    [200, 10, 10, 255],
    [40, 80, 250, 255],
    [44, 84, 254, 255],
  ]
  expect(dominantOf(picture.flat(), options)).toEqual({ r: 42, g: 82, b: 252 })
  expect(dominantOf(picture.flat(), { ...options, ignoreWhite: false })).toEqual({ r: 255, g: 255, b: 255 })
  expect(() => dominantOf(white, options)).toThrow()
})

test('reads the mean colour out of a blurhash', () => {
  expect(averageOfBlurhash('00TI:j')).toEqual({ r: 255, g: 0, b: 0 })
})
