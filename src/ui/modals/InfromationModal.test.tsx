import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { expect, it, vi } from 'vitest'
import { INFROMATION_MODAL_TYPE } from './explanations'
import { InfromationModal } from './InfromationModal'

it('shows the explanation of its screen, and otherwise the app’s own one for the key', () => {
  const key = INFROMATION_MODAL_TYPE.networkFee
  render(<InfromationModal showInfromationModal={key} handleDismissModal={() => {}} />)
  expect(document.body.textContent).toMatch(/^InformationNetwork feeThe cost of transferring/)
  cleanup()

  const modalContent = { customContent: <Text>Own</Text> }
  render(
    <InfromationModal showInfromationModal={key} modalContent={modalContent} handleDismissModal={() => {}} />,
  )
  expect(document.body.textContent).toBe('InformationOwn')
})

it('closes by its button and its backdrop, not by a press inside', () => {
  const close = vi.fn()
  render(<InfromationModal modalContent={{ title: 'Fee' }} handleDismissModal={close} />)
  fireEvent.click(screen.getByText('Fee'))
  expect(close).not.toHaveBeenCalled()
  fireEvent.click(screen.getByTestId('information-close-button'))
  expect(close).toHaveBeenCalledTimes(1)
  fireEvent.click(screen.getByTestId('information-backdrop'))
  expect(close).toHaveBeenCalledTimes(2)
})
