import { createElement } from 'react'
import { describe, expect, it } from 'vitest'
import { lock } from '@/services/session/lock'
import {
  useBottomSheetModal,
  type BottomSheetMessage,
  type MessageRequest,
  type SheetButton,
} from './messageSheetStore'
import { closedSheet, nextStep, type SheetEvent } from './sheetMachine'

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
const component = createElement('fees')

const ask = (shown: BottomSheetMessage | null, element: typeof component | null = null): SheetEvent => ({
  type: 'asked',
  content: { message: shown, component: element },
})
const entering: SheetEvent = { type: 'entering' }
const leaving: SheetEvent = { type: 'leaving' }
const closed: SheetEvent = { type: 'closed' }
const closeAsked: SheetEvent = { type: 'closeAsked' }
const backdrop: SheetEvent = { type: 'backdropPressed' }
const confirm: SheetEvent = { type: 'confirmationPressed', action: note('confirmed') }

/** What the host is told to do, event by event; actions of the caller appear by what they noted. */
function play(events: SheetEvent[]) {
  let state = closedSheet
  return events.map(event => {
    const [next, effects] = nextStep(state, event)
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
    ['closes by its backdrop', [ask(plain), entering, backdrop, closed], [OPENS, '', CLOSES, ENDS]],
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
      [OPENS, 'cancelTimer', 'dismiss', ENDS],
    ],
    ['closes without content', [ask(plain), entering, ask(null), closed], [OPENS, '', CLOSES, 'clearSlots']],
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

  it('keeps a question until the PIN was entered, and no plain message', () => {
    const shown = () => useBottomSheetModal.getState().isVisibleWithContent
    const question = { message: 'Sure?', confirmationButtons: [createElement('button') as SheetButton] }
    lock.require()
    showModalWithMessage({ message: 'Wrong PIN' })
    showModalWithMessage(question)
    expect(shown()).toMatchObject({ message: 'Wrong PIN' })
    lock.release()
    expect(shown()).toMatchObject(question)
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
