import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { choosePool } from '../choosePool'
import { performanceOf } from './performance'
import { VaultHeader } from './VaultHeader'

test('the coins in a vault are unknown, not 0, until the first deposit counts', () => {
  choosePool({ id: 'p-eth', name: 'ETH Vault', dapp: 'LIDO' })
  const header = (isWaiting: boolean, tokenStake: string) => (
    <VaultHeader performanceData={performanceOf(undefined)} tokenStake={tokenStake} isWaiting={isWaiting} />
  )
  const { rerender } = render(header(true, '0'))
  expect(screen.queryByText(/ETH/)).toBeNull()
  rerender(header(true, '0.12'))
  expect(screen.getByText('0.12 ETH')).toBeTruthy()
  rerender(header(false, '0'))
  expect(screen.getByText('0 ETH')).toBeTruthy()
})
