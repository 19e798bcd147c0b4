import { createElement } from 'react'
import { describe, expect, it } from 'vitest'
import {
  useBottomSheetModal,
  type BottomSheetMessage,
  type MessageRequest,
  type SheetButton,
} from './messageSheetStore'
import { closedSheet, sheetReducer, type SheetEvent } from './sheetMachine'

const { showModalWithMessage } = useBottomSheetModal.getState()
const noted: string[] = []
const note = (text: string) => () => noted.push(text)

function message(request: MessageRequest = {}) {
  showModalWithMessage({ onDismissAction: note('dismissed'), ...request })
  return useBottomSheetModal.getState().isVisibleWithContent as BottomSheetMessage
}

const plain = message()
const other = message({ onDismissAction: note('other dismissed') })
const lasting = message({ disableTimer: true })
const locked = message({ disableDismiss: true })
const deciding = message({ onBackdropPress: note('backdrop') })
const button = createElement('button') as SheetButton
const question = message({ confirmationButtons: [button] })
const wrongPin = message({ onDismissAction: undefined })
const component = createElement('fees')

const ask = (
  shown: BottomSheetMessage | null,
  element: typeof component | null = null,
  login: BottomSheetMessage | null = null,
): SheetEvent => ({ type: 'contentChanged', content: { message: shown, component: element }, login })
const entering: SheetEvent = { type: 'entering' }
const leaving: SheetEvent = { type: 'leaving' }
const closed: SheetEvent = { type: 'closed' }
const closeRequested: SheetEvent = { type: 'closeRequested' }
const backdrop: SheetEvent = { type: 'backdropPressed' }
const filled: SheetEvent = { type: 'buttonFilled', action: note('filled') }
const closedByCaller: SheetEvent = { type: 'closedByCaller' }
const pinDue: SheetEvent = { type: 'pinDue' }
const pinEntered: SheetEvent = { type: 'pinEntered' }
const appLeft: SheetEvent = { type: 'appLeft' }
const appReturned: SheetEvent = { type: 'appReturned' }
const confirm: SheetEvent = { type: 'confirmationPressed', action: note('confirmed') }

/** Returns the effects of each event as text. An action of the caller appears as the text that it notes, in quotes. */
function play(events: SheetEvent[]) {
  let state = closedSheet
  return events.map(event => {
    const [next, effects] = sheetReducer(state, event)
    state = next
    return effects
      .map(effect => {
        if (effect.type !== 'run') return effect.type
        effect.action()
        return `"${noted.pop()}"`
      })
      .join(' ')
  })
}

const OPENS = 'cancelTimer hideKeyboard startTimer'
const CLOSES = 'cancelTimer dismiss'
const CONFIRMS = `${CLOSES} "confirmed"`
const ENDS = 'clearSlots "dismissed"'

describe('message sheet', () => {
  const cases: [string, SheetEvent[], string[]][] = [
    [
      'closes by timer, button or caller',
      [ask(plain), entering, closeRequested, closed],
      [OPENS, '', CLOSES, ENDS],
    ],
    ['stays without a timer', [ask(lasting)], ['cancelTimer hideKeyboard']],
    ['is dragged down', [ask(plain), entering, leaving, closed], [OPENS, '', 'cancelTimer', ENDS]],
    [
      'closes by its backdrop only after it has become visible',
      [ask(plain), backdrop, entering, backdrop, closed],
      [OPENS, '', '', CLOSES, ENDS],
    ],
    [
      'runs onBackdropPress instead of onDismissAction',
      [ask(deciding), entering, backdrop, closed],
      [OPENS, '', `${CLOSES} "backdrop"`, 'clearSlots'],
    ],
    [
      'runs onDismissAction after the close button, even with onBackdropPress',
      [ask(deciding), entering, closeRequested, closed],
      [OPENS, '', CLOSES, ENDS],
    ],
    [
      'runs the action of the confirmation button, then onDismissAction',
      [ask(plain), entering, confirm, closed],
      [OPENS, '', CONFIRMS, ENDS],
    ],
    [
      'runs only the action of the confirmation button if there is an onBackdropPress',
      [ask(deciding), entering, confirm, closed],
      [OPENS, '', CONFIRMS, 'clearSlots'],
    ],
    [
      'confirms only once if the button is pressed several times',
      [ask(plain), entering, confirm, confirm, backdrop, closed, confirm],
      [OPENS, '', CONFIRMS, '', '', ENDS, ''],
    ],
    [
      'ignores the backdrop with disableDismiss',
      [ask(locked), entering, backdrop, closeRequested],
      [OPENS, '', '', CLOSES],
    ],
    [
      'replaces a message without running its onDismissAction',
      [ask(plain), entering, ask(other), closeRequested, closed],
      [OPENS, '', 'cancelTimer hideKeyboard startTimer', CLOSES, 'clearSlots "other dismissed"'],
    ],
    [
      'shows a component without a timer and without hiding the keyboard',
      [ask(null, component), entering, closeRequested, closed],
      ['cancelTimer', '', CLOSES, 'clearSlots'],
    ],
    [
      'stops the timer of a message that a component covers, and runs its onDismissAction at the end',
      [ask(plain), entering, ask(plain, component), closeRequested, closed],
      [OPENS, '', 'cancelTimer', CLOSES, ENDS],
    ],
    [
      'replaces a component by a message',
      [ask(null, component), entering, ask(plain), closeRequested, closed],
      ['cancelTimer', '', OPENS, CLOSES, ENDS],
    ],
    [
      'shows a message that comes while it closes only in the next opening',
      [ask(plain), entering, confirm, ask(other), closed, ask(other)],
      [OPENS, '', CONFIRMS, '', ENDS, OPENS],
    ],
    [
      'closes as soon as it has a layout if it was closed before that',
      [ask(plain), closeRequested, entering, closed],
      [OPENS, 'cancelTimer', ENDS, ''],
    ],
    ['closes without content', [ask(plain), entering, ask(null), closed], [OPENS, '', CLOSES, 'clearSlots']],
    [
      'runs the action of a button that has filled up only while it is open',
      [ask(question), entering, filled, backdrop, filled, closed, filled],
      [OPENS, '', '"filled"', CLOSES, '', ENDS, ''],
    ],
    [
      'is hidden when the PIN becomes due, and opens again with its whole time',
      [ask(question), entering, pinDue, confirm, filled, backdrop, closed, pinEntered],
      [OPENS, '', 'cancelTimer', '', '', '', '', OPENS],
    ],
    [
      'shows the newest message after the PIN if several came while it was due',
      [
        ask(question),
        entering,
        pinDue,
        ask(lasting),
        ask(other),
        pinEntered,
        closeRequested,
        entering,
        closed,
      ],
      [OPENS, '', 'cancelTimer', '', '', OPENS, 'cancelTimer', 'clearSlots "other dismissed"', ''],
    ],
    [
      'shows the message of the login above the PIN screen until the right PIN',
      [ask(question), pinDue, ask(question, null, wrongPin), entering, pinEntered],
      [OPENS, 'cancelTimer', OPENS, '', OPENS],
    ],
    [
      'closes the message of the login after the right PIN if no other message waits',
      [pinDue, ask(null, null, wrongPin), entering, pinEntered, closed],
      ['cancelTimer', OPENS, '', CLOSES, 'clearSlots'],
    ],
    [
      'ends at once if it was already closing when the PIN became due',
      [ask(question), entering, confirm, pinDue, pinEntered],
      [OPENS, '', CONFIRMS, ENDS, ''],
    ],
    [
      'lets code close a message that waits for the PIN, unless it has confirmation buttons',
      [ask(plain), pinDue, closedByCaller, ask(question), closedByCaller, pinEntered],
      [OPENS, 'cancelTimer', ENDS, '', '', OPENS],
    ],
    [
      'stops the timer while the app is in the background',
      [ask(question), entering, appLeft, filled, ask(other), appReturned, appReturned],
      [OPENS, '', 'cancelTimer', '', 'cancelTimer hideKeyboard', 'startTimer', ''],
    ],
    ['does nothing while closed', [closeRequested, closed, backdrop, ask(null)], ['', '', '', '']],
  ]
  it.each(cases)('%s', (_, events, effects) => {
    expect(play(events)).toEqual(effects)
  })

  it('removes an open component when a message comes', () => {
    useBottomSheetModal.getState().showModalWithComponent(component)
    message()
    expect(useBottomSheetModal.getState().isVisibleWithComponent).toBeNull()
  })

  it.each([
    ['a text', 'a text'],
    ['', ''],
    [undefined, 'Something went wrong'],
    [null, 'Something went wrong'],
    [new Error('No funds'), 'No funds'],
    [{ message: '' }, 'Something went wrong'],
  ])('reads the second text %j as "%s"', (subMessage, text) => {
    expect(message({ subMessage }).subMessage).toBe(text)
  })
})
