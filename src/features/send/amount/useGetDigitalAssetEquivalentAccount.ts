import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

/** Finds the currency account of the wallet that holds a token, by the token's symbol. */
export function useGetDigitalAssetEquivalentAccount() {
  const balances = useMagicWalletStore.use.magicWalletbalances()
  return {
    getDigitalAssetEquivalentAccount: (symbol: string) =>
      balances?.accountBalances?.find(({ assetBalances }) =>
        assetBalances?.some(token => token.symbol === symbol),
      ) ?? null,
  }
}
