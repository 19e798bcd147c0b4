import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { useAssetsStore } from '@/features/customer/home/assetsStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useHomePrefetch } from './useHomePrefetch'

const get = vi.hoisted(() => vi.fn(async (path: string) => ({ data: { data: [{ id: path }] } })))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))

it('the home of the linked wallets stores the lists, that of the own wallet does not', async () => {
  const { rerender } = renderHook(
    isWalletMode => {
      useHomePrefetch(isWalletMode, vi.fn())
      return useGetAvailableAssets({ assetType: 'ASSET_TYPE_CRYPTO' })
    },
    { initialProps: true, wrapper: queryWrapper() },
  )
  await vi.waitFor(() => expect(get).toHaveBeenCalledWith('asset/available/crypto/regular-on-ramp'))
  await new Promise(resolve => setTimeout(resolve))
  expect(useAssetsStore.getState().cryptoAssets).toBeNull()

  rerender(false)
  await vi.waitFor(() =>
    expect(useAssetsStore.getState()).toMatchObject({
      fiatAssets: [{ id: 'asset/available/fiat/regular-on-ramp' }],
    }),
  )
})
