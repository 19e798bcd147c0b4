import { PlainScreen } from '../PlainScreen.fixture'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { keyboard } from '@/platform/keyboard'
import { browserKeyboard } from '@/platform/keyboard/browserEvents'
import { Text } from '../primitives/Text'
import { PageLayout } from './PageLayout'
import type { PageLayoutProps } from './pageLayoutProps'

vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => ({}) }))

let order: string[]
beforeEach(() => {
  order = []
  vi.spyOn(keyboard, 'dismiss').mockImplementation(() => void order.push('keyboard closed'))
})

const show = (props: PageLayoutProps) =>
  render(
    <PlainScreen>
      <PageLayout {...props} />
    </PlainScreen>,
  )
const openKeyboard = () => act(() => browserKeyboard.show.emit({ height: 300, duration: 0 }))
const closeKeyboard = () => act(() => browserKeyboard.hide.emit({ duration: 0 }))
const press = (id: string) => fireEvent.click(screen.getByTestId(id))
const record = (text: string) => () => void order.push(text)

it('shows the content of the footer only together with a button', () => {
  const extras = {
    searchProps: { placeholder: 'Search' },
    contextualNavInfo: <Text>Other way</Text>,
    footerChild: <Text>Note</Text>,
  }
  const { unmount } = show({ ...extras, mainButtonProps: { text: 'Continue' } })
  expect(screen.queryByTestId('searchBar') ?? screen.queryByText('Other way')).toBeNull()
  unmount()

  show({ ...extras, customBottomButtons: <Text>Custom</Text> })
  expect(screen.getByTestId('searchBar') && screen.getByText('Other way')).toBeTruthy()
  expect(screen.queryByText('Note')).not.toBeNull()
  openKeyboard()
  expect(screen.queryByText('Note')).toBeNull()
})

it('closes the keyboard before it calls the action of a button', () => {
  show({
    mainButtonProps: { text: 'Main', onPress: record('main') },
    leftButtonProps: { text: 'Back', onPress: record('left') },
    rightButtonProps: { text: 'Next', onPress: record('right'), testID: 'next' },
  })
  for (const id of ['button-Main', 'button-Back', 'next']) press(id)
  expect(order).toEqual(['main', 'left', 'right'].flatMap(text => ['keyboard closed', text]))
})

it('has no white text on a light button that is disabled', () => {
  show({
    mainButtonProps: { text: 'Main', disabled: true },
    leftButtonProps: { text: 'Back', disabled: true },
  })
  const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color
  expect([colorOf('Main'), colorOf('Back')]).toEqual(['rgb(40, 77, 254)', 'rgb(0, 0, 0)'])
})

it('repeats the buttons above the keyboard, where a loading one does nothing', () => {
  const pay = { text: 'Pay', onPress: record('pay') }
  const { unmount } = show({ rightButtonProps: { ...pay, disabled: true } })
  expect(screen.queryByTestId('keyboard-right-action')).toBeNull()
  openKeyboard()
  press('keyboard-right-action')
  press('keyboard-left-action')
  expect(order).toEqual(['keyboard closed', 'pay', 'keyboard closed'])
  closeKeyboard()
  expect(screen.queryByTestId('keyboard-right-action')).toBeNull()
  unmount()

  order = []
  show({ rightButtonProps: { ...pay, isLoading: true } })
  openKeyboard()
  press('keyboard-right-action')
  expect(order).toEqual([])
})

it.each([{ searchProps: {} }, { disableInputAccessoryView: true }])(
  'does not repeat the buttons above the keyboard with %j',
  props => {
    show({ ...props, rightButtonProps: { text: 'Next' } })
    openKeyboard()
    expect(screen.queryByTestId('keyboard-right-action')).toBeNull()
  },
)

it('has a pill that opens the search field and shows its text', () => {
  const onSearchTextChange = vi.fn()
  show({
    leftButtonProps: { text: 'Back' },
    searchProps: { placeholder: 'Search tokens', onSearchTextChange },
  })
  press('button-Search tokens')
  expect(document.activeElement).toBe(screen.getByTestId('searchBar'))
  fireEvent.change(screen.getByTestId('searchBar'), { target: { value: 'eth' } })
  expect(onSearchTextChange).toHaveBeenCalledWith('eth')
  expect(screen.getByTestId('button-eth')).toBeTruthy()
})

it('scrolls to the top with every search', () => {
  show({ leftButtonProps: { text: 'Back' }, searchProps: {}, scrollEnabled: true, subtitle: 'Contacts' })
  let body = screen.getByText('Contacts')
  while (getComputedStyle(body).overflowY !== 'auto') body = body.parentElement!
  body.scrollTop = 500
  fireEvent.change(screen.getByTestId('searchBar'), { target: { value: 'eth' } })
  expect(body.scrollTop).toBe(0)
})
