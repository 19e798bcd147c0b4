import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { DialogHost, askDialog, showAlert } from '.'

const buttons = [
  { key: 'cancel', text: 'Cancel', style: 'cancel' as const },
  { key: 'ok', text: 'OK' },
]

test('shows one dialog at a time, and the return key submits the typed text', async () => {
  render(<DialogHost />)
  const password = askDialog({
    title: 'Enter password',
    fields: [{ name: 'password', label: 'Password', secret: true }],
    buttons,
  })
  const second = askDialog({ title: 'Second', buttons, cancelable: true })

  const field = await screen.findByLabelText<HTMLInputElement>('Password')
  expect(screen.getByRole('dialog', { name: 'Enter password' })).toBeTruthy()
  expect(field.type).toBe('password')
  expect(screen.queryByText('Second')).toBeNull()
  fireEvent.change(field, { target: { value: 'secret' } })
  fireEvent.keyUp(document, { key: 'Escape' })
  fireEvent.keyDown(field, { key: 'Enter' })
  expect(await password).toEqual({ button: 'ok', values: { password: 'secret' } })

  await screen.findByText('Second')
  fireEvent.keyUp(document, { key: 'Escape' })
  expect(await second).toBeUndefined()
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('an alert runs the action of the pressed button, and of "cancel" when the user dismisses it', async () => {
  render(<DialogHost />)
  const [leave, stay] = [vi.fn(), vi.fn()]
  const ask = () =>
    showAlert('Log out?', 'You can come back.', [
      { text: 'Stay', style: 'cancel', onPress: stay },
      { text: 'Log out', style: 'destructive', onPress: leave },
    ])
  ask()
  fireEvent.click(await screen.findByRole('button', { name: 'Log out' }))
  await vi.waitFor(() => expect(leave).toHaveBeenCalledTimes(1))
  // `act` waits until the dialog listens for the Escape key.
  await act(async () => ask())
  await screen.findByRole('dialog')
  fireEvent.keyUp(document, { key: 'Escape' })
  await vi.waitFor(() => expect(stay).toHaveBeenCalledTimes(1))
  expect(leave).toHaveBeenCalledTimes(1)
})
