import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

/**
 * Finds the currency account of the wallet that holds a token, by the token's symbol. To find it by the asset's id, use
 * `getMagicWalletAccountBasedOnAsset`, or `findAccountNameByAssetId` for its name alone.
 */
export function useGetDigitalAssetEquivalentAccount() {
  const balances = useMagicWalletStore.use.magicWalletbalances()
  return {
    getDigitalAssetEquivalentAccount: (symbol: string) =>
      balances?.accountBalances?.find(({ assetBalances }) =>
        assetBalances?.some(token => token.symbol === symbol),
      ) ?? null,
  }
}
