import { fireEvent, render, screen } from '@testing-library/react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { expect, test, vi } from 'vitest'
import { reporterMemory } from '@/platform/errorReporting'
import { AppErrorBoundary } from './AppErrorBoundary'

const frame = { x: 0, y: 0, width: 390, height: 844 }
const insets = { top: 0, right: 0, bottom: 0, left: 0 }

const restartApp = vi.hoisted(() => vi.fn())
vi.mock('@/platform/appRestart', () => ({ restartApp }))

test('an error while rendering shows the crash screen, with one report and a button that restarts', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const Broken = () => {
    throw new Error('no such asset')
  }
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <AppErrorBoundary>
        <Broken />
      </AppErrorBoundary>
    </SafeAreaProvider>,
  )
  expect(screen.getByText('It seems we crashed')).toBeTruthy()
  expect(reporterMemory.exceptions).toHaveLength(1)
  fireEvent.click(screen.getByTestId('button-Restart the app'))
  expect(restartApp).toHaveBeenCalledOnce()
})
