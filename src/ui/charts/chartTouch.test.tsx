import { act, render, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { useChartTouch, useTouchedIndex, type ChartTouch } from './chartTouch'

it('only what tells of the touched point is drawn anew while the finger moves', async () => {
  let pageWasDrawn = 0
  let finger!: ChartTouch
  const Tag = ({ touch }: { touch: ChartTouch }) => <p>{`point ${useTouchedIndex(touch)}`}</p>
  function Page() {
    pageWasDrawn += 1
    const touch = useChartTouch()
    finger = touch
    return <Tag touch={touch} />
  }
  render(<Page />)
  for (const index of [3, 4, -1]) {
    act(() => finger.set(index))
    await waitFor(() => expect(screen.getByText(`point ${index}`)).toBeTruthy())
  }
  expect(pageWasDrawn).toBe(1)
})
