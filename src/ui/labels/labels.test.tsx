import { QueryClient } from '@tanstack/react-query'
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import type { ReactElement } from 'react'
import { expect, it, vi } from 'vitest'
import { navigate } from '@/services/navigation/navigate'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { injectedHooks } from '../layout/injectedHooks'
import { AmountLabel } from './AmountLabel'
import { LabelWithIcon } from './LabelWithIcon'
import { PrimaryWallet } from './PrimaryWallet'
import { TrendIndicator } from './TrendIndicator'
import { WalletNetwork } from './WalletNetwork'

vi.mock('@/services/navigation/navigate', () => ({ navigate: vi.fn() }))

function show(chip: ReactElement) {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity } } })
  client.setQueryData(['availableChains'], [{ id: 42161, chainName: 'Arbitrum', logoUrl: 'arbitrum.png' }])
  const { container } = render(chip, { wrapper: queryWrapper(client) })
  return { text: container.textContent, logos: screen.queryAllByTestId('logo').length }
}

type Asset = { chain_id?: number; chainId?: number; logo_url?: string }
type Drawn = { text: string; logos: number }

it.each<[Asset, Drawn, Drawn]>([
  [{ chainId: 42161 }, { text: 'Arbitrum', logos: 1 }, { text: '', logos: 0 }],
  [{ chain_id: 42161 }, { text: 'Arbitrum', logos: 1 }, { text: 'Arbitrum', logos: 0 }],
  [
    { chain_id: 1, logo_url: 'eth.png' },
    { text: '', logos: 1 },
    { text: '', logos: 1 },
  ],
  [{}, { text: '', logos: 0 }, { text: '', logos: 0 }],
])('finds the chain of %o', (asset, network, label) => {
  expect(show(<WalletNetwork selectedAsset={asset} />)).toEqual(network)
  cleanup()
  expect(show(<LabelWithIcon selectedAsset={asset} />)).toEqual(label)
})

it('opens the wallet picker by default, and shows nothing without a wallet', () => {
  const press = () => fireEvent.click(screen.getByTestId('primary-wallet-button'))
  const address = '0x1234567890abcdef1234567890abcdef12349abc'
  const linkedWallet = vi
    .spyOn(injectedHooks, 'useLinkedWallet')
    .mockReturnValue({ address, imageUrl: 'a.png' })

  expect(show(<PrimaryWallet onPress={() => {}} />)).toEqual({ text: '0x123...abc ', logos: 1 })
  press()
  expect(navigate).not.toHaveBeenCalled()
  cleanup()

  show(<PrimaryWallet />)
  press()
  expect(navigate).toHaveBeenCalledExactlyOnceWith('WALLET_MODAL')
  cleanup()

  linkedWallet.mockReturnValue(undefined)
  expect(show(<PrimaryWallet customTextValue="Mine" />).text).toBe('')
  expect(show(<PrimaryWallet customTextValue="Mine" customTextStyle={{}} customImage="a.png" />).text).toBe(
    'Mine ',
  )
})

const rgb = {
  black: 'rgb(0, 0, 0)',
  grey: 'rgb(173, 181, 189)',
  red: 'rgb(245, 76, 62)',
  green: 'rgb(9, 190, 103)',
}
const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color

it.each([
  ['-2.5', '2.5%', rgb.red],
  ['+3.1', '3.1%', rgb.green],
  ['0.0', '0.0%', rgb.green],
  [undefined, '0%', rgb.grey],
])('the trend %s reads %s', (value, text, color) => {
  render(<TrendIndicator value={value} />)
  expect(colorOf(text)).toBe(color)
})

it.each([
  ['0.00012', '$0', '.00012', rgb.black],
  ['12.50', '$12', '.50', rgb.grey],
  ['1 234.50', '$1 234', '.50', rgb.grey],
])('the decimals of %s are grey, and black below 1', (value, whole, decimals, color) => {
  render(<AmountLabel value={value} currency="$" />)
  expect(colorOf(whole)).toBe(rgb.black)
  expect(colorOf(decimals)).toBe(color)
})
