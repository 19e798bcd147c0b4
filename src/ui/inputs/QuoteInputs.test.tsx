import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { injectedHooks } from '../layout/injectedHooks'
import { QuoteInputs, type QuoteInputsProps } from './QuoteInputs'

const usdc = { symbol: 'USDC', assetId: 'a1', logoUrl: 'usdc.png', rgbColor: '#2775ca' }
const eth = { symbol: 'ETH', logoUrl: 'eth.png', rgbColor: '#627eea' }

function show(props: Partial<QuoteInputsProps>) {
  const handleFetchQuote = vi.fn()
  const goToAssetList = vi.fn()
  function Screen() {
    const [amount, setAmount] = useState({ base: '', quote: '7' })
    return (
      <QuoteInputs
        type="sourceAsset"
        selectedAssets={{ sourceAsset: usdc, destinationAsset: eth }}
        selectedAmount={amount}
        setSelectedAmount={setAmount}
        handleFetchQuote={handleFetchQuote}
        goToAssetList={goToAssetList}
        {...props}
      />
    )
  }
  render(<Screen />)
  return { handleFetchQuote, goToAssetList }
}

const field = (side: string) => screen.getByTestId<HTMLInputElement>(`${side}-input`)
const type = (side: string, value: string) => fireEvent.change(field(side), { target: { value } })

it('groups a typed amount, refuses a second decimal point for a stablecoin, and requests quotes for accepted amounts', () => {
  const { handleFetchQuote } = show({})
  expect(field('base').placeholder).toBe('100')

  type('base', '12345,6')
  expect(field('base').value).toBe('12 345.6')
  type('base', '12 345.6.')
  expect(field('base').value).toBe('12 345.6')
  type('base', '')

  expect(handleFetchQuote.mock.calls).toEqual([
    ['base', '12345.6'],
    ['base', ''],
  ])
})

it('edits the other side of the quote on the lower card', () => {
  const { handleFetchQuote, goToAssetList } = show({ type: 'destinationAsset' })
  expect(field('quote').value).toBe('7')
  type('quote', '1.2.3')
  expect(handleFetchQuote).toHaveBeenCalledExactlyOnceWith('quote', '1.23')
  expect(screen.queryByText('MAX')).toBeNull()

  fireEvent.click(screen.getByTestId('quote-input-container'))
  expect(goToAssetList).toHaveBeenCalledExactlyOnceWith('destinationAsset')
})

it('enters no more than the exact balance with MAX', () => {
  const { handleFetchQuote } = show({ selectedAssetBalance: '2', exactBalance: '1.999999' })
  fireEvent.click(screen.getByTestId('sourceAsset-max-button'))
  expect(field('base').value).toBe('1.99999')
  expect(handleFetchQuote).toHaveBeenCalledExactlyOnceWith('base', '1.99999')
})

it('shows the message only on the card in error', () => {
  show({ showInvalidInput: 'destinationAsset', invalidAmountMsg: 'Min. 10' })
  expect(screen.queryByText('Min. 10')).toBeNull()
  cleanup()
  show({ showInvalidInput: 'sourceAsset', invalidAmountMsg: 'Min. 10' })
  expect(screen.getByText('Min. 10')).toBeTruthy()
})

it('reports a press on an amount that cannot be edited', () => {
  const onInputTouchableContainerPress = vi.fn()
  show({ onInputTouchableContainerPress })
  expect(field('base').readOnly).toBe(true)
  fireEvent.click(screen.getByTestId('base-input-pressable-container'))
  expect(onInputTouchableContainerPress).toHaveBeenCalledOnce()
})

it.each([
  ['0', 0],
  ['5', 1],
])(
  'marks the token where the account holds another asset with the balance %s: %i badge',
  (balance, badges) => {
    const account = { asset: { logoUrl: 'usd.png' }, assetBalances: [{ balance: '1' }, { balance }] }
    vi.spyOn(injectedHooks, 'useAccountOf').mockReturnValue(account)
    show({})
    expect(screen.queryAllByTestId('asset-badge')).toHaveLength(badges)
  },
)
