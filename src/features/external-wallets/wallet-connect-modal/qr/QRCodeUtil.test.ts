import { expect, test } from 'vitest'
import { modulesOf, QRCodeUtil } from './QRCodeUtil'

const URI = `wc:${'7f'.repeat(32)}@2?relay-protocol=irn&symKey=${'3a'.repeat(32)}&expiryTimestamp=1798003291`
const SIZE = 312

const shapes = QRCodeUtil.generate(URI, SIZE, SIZE / 4, 'light')
const modules = modulesOf(URI)
const cell = SIZE / modules.length

/** The modules that the dots and bars cover. */
function drawn() {
  const covered = modules.map(row => row.map(() => false))
  for (const shape of shapes) {
    if (shape.kind === 'square') continue
    const [x, y1, y2] = shape.kind === 'dot' ? [shape.cx, shape.cy, shape.cy] : [shape.x, shape.y1, shape.y2]
    const row = covered[Math.floor(x / cell)]!
    for (let y = y1; y < y2 + cell / 2; y += cell) row[Math.floor(y / cell)] = true
  }
  return covered
}

test('every dark module is drawn, except in the corners and under the logo', () => {
  const count = modules.length
  const cleared = Math.floor((SIZE / 4 + 25) / cell)
  const isCorner = (row: number, column: number) =>
    [
      [0, 0],
      [0, count - 7],
      [count - 7, 0],
    ].some(([top, left]) => row >= top! && row < top! + 7 && column >= left! && column < left! + 7)
  const isUnderMark = (place: number) => Math.abs(place + 0.5 - count / 2) < (cleared - 1) / 2
  const expected = modules.map((cells, row) =>
    cells.map(
      (isDark, column) => isDark && !isCorner(row, column) && !(isUnderMark(row) && isUnderMark(column)),
    ),
  )
  expect(drawn()).toEqual(expected)
})

test('the corners are three squares each, and the other theme swaps the colours', () => {
  const squares = shapes.filter(shape => shape.kind === 'square')
  expect(squares).toHaveLength(9)
  expect(squares[0]).toMatchObject({ x: 0, y: 0, side: 7 * cell, color: '#141414' })
  expect(squares[1]).toMatchObject({ x: cell, side: 5 * cell, color: '#FFFFFF' })
  expect(QRCodeUtil.generate(URI, SIZE, 78, 'dark')[0]).toMatchObject({ color: '#FFFFFF' })
})
