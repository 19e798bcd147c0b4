import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getIconUrl, getImageUrl, getLottieUrl } from './assets'
import { Button, type ButtonProps } from './Button'
import { Icon } from './Icon'
import { Image } from './Image'
import { Text } from './Text'

const rgb = { white: 'rgb(255, 255, 255)', blue: 'rgb(40, 77, 254)', black: 'rgb(0, 0, 0)' }

it.each<[string, ButtonProps, { presses: number; opacity: string; content: 'label' | 'spinner' | 'mark' }]>([
  ['is pressed', {}, { presses: 1, opacity: '', content: 'label' }],
  ['is disabled and dimmed', { disabled: true }, { presses: 0, opacity: '0.2', content: 'label' }],
  [
    'loads without being dimmed',
    { loading: true, isSuccess: true },
    { presses: 0, opacity: '', content: 'spinner' },
  ],
  ['shows its success', { isSuccess: true }, { presses: 1, opacity: '', content: 'mark' }],
])('a button %s', (_, props, expected) => {
  const onPress = vi.fn()
  render(<Button type="primary" buttonText="Pay" onPress={onPress} {...props} />)
  const button = screen.getByRole('button', { name: 'Pay' })

  fireEvent.click(button)

  expect(onPress).toHaveBeenCalledTimes(expected.presses)
  expect(button.dataset.testid).toBe('button-Pay')
  expect(getComputedStyle(button).opacity).toBe(expected.opacity)
  expect(!!screen.queryByText('Pay')).toBe(expected.content === 'label')
  expect(!!screen.queryByRole('progressbar')).toBe(expected.content === 'spinner')
})

it.each<[string, ButtonProps, string]>([
  ['the colour of its type', { type: 'secondary' }, rgb.blue],
  ['white when disabled', { type: 'secondary', disabled: true }, rgb.white],
  [
    'its custom colour in any case',
    { type: 'secondary', disabled: true, buttonTextColor: '#000000' },
    rgb.black,
  ],
])('a label has %s', (_, props, color) => {
  render(<Button buttonText="Pay" {...props} />)
  expect(getComputedStyle(screen.getByText('Pay')).color).toBe(color)
})

it('a button with a custom background makes it lighter while pressed', async () => {
  render(<Button type="primary" buttonText="Pay" buttonCustomStyle={{ backgroundColor: '#102030' }} />)
  const button = screen.getByRole('button')
  fireEvent.keyDown(button, { key: 'Enter' })
  await vi.waitFor(() => expect(getComputedStyle(button).backgroundColor).toMatch(/^rgba\(16, 32, 48, 0\.7/))
})

it('keeps the thousands of an amount on one line', () => {
  const { container } = render(<Text>You get {'€1 234 567.50'} of 20 100 0001</Text>)
  expect(container.textContent).toBe('You get €1\u00A0234\u00A0567.50 of 20\u00A0100 0001')
})

it('uses the content of a text as its test identifier', () => {
  render(
    <>
      <Text>Step {1}</Text>
      <Text>
        <Icon name="check" />
      </Text>
      <Text testID="own">Other</Text>
    </>,
  )
  expect(screen.getAllByTestId(/^(Step 1|text|own)$/)).toHaveLength(3)
})

it('lets the user press a text with the keyboard', () => {
  const onPress = vi.fn()
  render(<Text onPress={onPress}>Terms</Text>)
  const link = screen.getByRole('link', { name: 'Terms' })
  expect(link.tabIndex).toBe(0)
  fireEvent.keyDown(link, { key: 'Enter' })
  expect(onPress).toHaveBeenCalledOnce()
})

it('a picture without both width and height ignores its style', () => {
  render(
    <>
      <Image testID="boxed" width={100} height={50} style={{ width: 7, margin: 3 }} />
      <Image testID="bare" width={100} style={{ margin: 3 }} />
    </>,
  )
  const boxed = getComputedStyle(screen.getByTestId('boxed'))
  expect(parseFloat(boxed.width) / parseFloat(boxed.height)).toBe(2)
  expect(boxed.marginTop).toBe('3px')
  expect(getComputedStyle(screen.getByTestId('bare')).marginTop).not.toBe('3px')
})

it('builds the URLs of pictures and animations', () => {
  expect(getImageUrl('card-types/virtual-card', 'jpg')).toMatch(
    /\/cdn\/app-images\/card-types\/virtual-card\.jpg$/,
  )
  expect(getIconUrl('doneStatus')).toMatch(/\/cdn\/app-icons\/doneStatus\.png$/)
  expect(getLottieUrl('confetti')).toMatch(/\/cdn\/app-lotties\/confetti\.json$/)
})
