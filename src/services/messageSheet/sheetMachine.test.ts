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
): SheetEvent => ({ type: 'asked', content: { message: shown, component: element }, login })
const entering: SheetEvent = { type: 'entering' }
const leaving: SheetEvent = { type: 'leaving' }
const closed: SheetEvent = { type: 'closed' }
const closeAsked: SheetEvent = { type: 'closeAsked' }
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
      [ask(plain), entering, closeAsked, closed],
      [OPENS, '', CLOSES, ENDS],
    ],
    ['stays without a timer', [ask(lasting)], ['cancelTimer hideKeyboard']],
    ['is dragged down', [ask(plain), entering, leaving, closed], [OPENS, '', 'cancelTimer', ENDS]],
    [
      'is caught on its way out',
      [ask(plain), entering, leaving, entering, closeAsked],
      [OPENS, '', 'cancelTimer', 'startTimer', CLOSES],
    ],
    [
      'closes by its backdrop once it is seen',
      [ask(plain), backdrop, entering, backdrop, closed],
      [OPENS, '', '', CLOSES, ENDS],
    ],
    [
      'lets onBackdropPress decide alone',
      [ask(deciding), entering, backdrop, closed],
      [OPENS, '', `${CLOSES} "backdrop"`, 'clearSlots'],
    ],
    [
      'dismisses after the close button, onBackdropPress or not',
      [ask(deciding), entering, closeAsked, closed],
      [OPENS, '', CLOSES, ENDS],
    ],
    ['confirms, then dismisses', [ask(plain), entering, confirm, closed], [OPENS, '', CONFIRMS, ENDS]],
    [
      'only confirms with onBackdropPress',
      [ask(deciding), entering, confirm, closed],
      [OPENS, '', CONFIRMS, 'clearSlots'],
    ],
    [
      'confirms once, however often the button is pressed',
      [ask(plain), entering, confirm, confirm, backdrop, closed, confirm],
      [OPENS, '', CONFIRMS, '', '', ENDS, ''],
    ],
    [
      'keeps off the backdrop when locked',
      [ask(locked), entering, backdrop, closeAsked],
      [OPENS, '', '', CLOSES],
    ],
    [
      'replaces a message, whose action is lost',
      [ask(plain), entering, ask(other), closeAsked, closed],
      [OPENS, '', 'cancelTimer hideKeyboard startTimer', CLOSES, 'clearSlots "other dismissed"'],
    ],
    [
      'shows a component without timer and leaves the keyboard alone',
      [ask(null, component), entering, closeAsked, closed],
      ['cancelTimer', '', CLOSES, 'clearSlots'],
    ],
    [
      'stops the timer of a message under a component and dismisses that message in the end',
      [ask(plain), entering, ask(plain, component), closeAsked, closed],
      [OPENS, '', 'cancelTimer', CLOSES, ENDS],
    ],
    [
      'replaces a component by a message',
      [ask(null, component), entering, ask(plain), closeAsked, closed],
      ['cancelTimer', '', OPENS, CLOSES, ENDS],
    ],
    [
      'leaves what is asked for while it closes to the next opening',
      [ask(plain), entering, confirm, ask(other), closed, ask(other)],
      [OPENS, '', CONFIRMS, '', ENDS, OPENS],
    ],
    [
      'closes as soon as it can when closed before it was laid out',
      [ask(plain), closeAsked, entering, closed],
      [OPENS, 'cancelTimer', ENDS, ''],
    ],
    ['closes without content', [ask(plain), entering, ask(null), closed], [OPENS, '', CLOSES, 'clearSlots']],
    [
      'counts a button that fills up while it is open, and no more once it closes',
      [ask(question), entering, filled, backdrop, filled, closed, filled],
      [OPENS, '', '"filled"', CLOSES, '', ENDS, ''],
    ],
    [
      'goes down for good once somebody has decided, whoever catches it',
      [ask(question), entering, backdrop, entering, confirm, closed],
      [OPENS, '', CLOSES, ENDS, '', ''],
    ],
    [
      'is put away undecided by the PIN, and opens again with its whole time',
      [ask(question), entering, pinDue, confirm, filled, backdrop, closed, pinEntered],
      [OPENS, '', 'cancelTimer', '', '', '', '', OPENS],
    ],
    [
      'keeps what flows ask for while the PIN is due, which then takes the place of the old',
      [ask(question), entering, pinDue, ask(lasting), ask(other), pinEntered, closeAsked, entering, closed],
      [OPENS, '', 'cancelTimer', '', '', OPENS, 'cancelTimer', 'clearSlots "other dismissed"', ''],
    ],
    [
      'shows the message of the login over the PIN screen, until the right PIN',
      [ask(question), pinDue, ask(question, null, wrongPin), entering, pinEntered],
      [OPENS, 'cancelTimer', OPENS, '', OPENS],
    ],
    [
      'closes the message of the login with the right PIN when nothing waits',
      [pinDue, ask(null, null, wrongPin), entering, pinEntered, closed],
      ['cancelTimer', OPENS, '', CLOSES, 'clearSlots'],
    ],
    [
      'ends at once what was decided before the PIN came',
      [ask(question), entering, confirm, pinDue, pinEntered],
      [OPENS, '', CONFIRMS, ENDS, ''],
    ],
    [
      'lets a flow close what waits for the PIN, but no question',
      [ask(plain), pinDue, closedByCaller, ask(question), closedByCaller, pinEntered],
      [OPENS, 'cancelTimer', ENDS, '', '', OPENS],
    ],
    [
      'lets no time pass while the app is away',
      [ask(question), entering, appLeft, filled, ask(other), appReturned, appReturned],
      [OPENS, '', 'cancelTimer', '', 'cancelTimer hideKeyboard', 'startTimer', ''],
    ],
    ['does nothing while closed', [closeAsked, closed, backdrop, ask(null)], ['', '', '', '']],
  ]
  it.each(cases)('%s', (_, events, effects) => {
    expect(play(events)).toEqual(effects)
  })

  it('asks for a message in place of an open component', () => {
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
