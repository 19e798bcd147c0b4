/*
 * Checks in a rendered component tree that writes to the shared touch value reach only the
 * component that reads it.
 */
import { act, render, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { useChartTouch, useTouchedIndex, type ChartTouch } from './chartTouch'

it('only the component that shows the touched point renders again while the finger moves', async () => {
  let pageRenders = 0
  let finger!: ChartTouch
  const Tag = ({ touch }: { touch: ChartTouch }) => <p>{`point ${useTouchedIndex(touch)}`}</p>
  function Page() {
    pageRenders += 1
    const touch = useChartTouch()
    finger = touch
    return <Tag touch={touch} />
  }
  render(<Page />)
  // The hook starts at -1, so -1 comes last, where it proves a change back from 4.
  for (const index of [3, 4, -1]) {
    act(() => finger.set(index))
    // The index passes through scheduleOnRN and may arrive after act has returned.
    await waitFor(() => expect(screen.getByText(`point ${index}`)).toBeTruthy())
  }
  expect(pageRenders).toBe(1)
})
