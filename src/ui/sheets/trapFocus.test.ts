import { afterEach, expect, it } from 'vitest'
import { trapFocus } from './trapFocus'

afterEach(() => document.body.replaceChildren())

it('takes the focus from a button behind the sheet, and gives it back in the end', () => {
  const [opener, field, sheet] = ['button', 'input', 'div'].map(name =>
    document.body.appendChild(document.createElement(name)),
  )
  opener!.focus()
  const end = trapFocus(sheet!)
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab', bubbles: true }))
  expect(document.activeElement).toBe(document.body)
  end()
  expect(document.activeElement).toBe(opener)

  // The opener also gets the focus back if the row that had it disappears with the picker.
  const closePicker = trapFocus(sheet!)
  const row = sheet!.appendChild(document.createElement('button'))
  row.focus()
  closePicker()
  expect(document.activeElement).toBe(opener)

  // A message does not take the focus from a field in which the user is typing.
  field!.focus()
  trapFocus(sheet!)()
  expect(document.activeElement).toBe(field)
})
