import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

/**
 * `getDigitalAssetEquivalentAccount` searches the accounts that the home shows for one that holds a token with this
 * symbol. Two others are alike: `getMagicWalletAccountBasedOnAsset` searches all accounts by the token's id;
 * `findAccountNameByAssetId` searches the balances that it is given by id, and returns only the account's name.
 */
export function useGetDigitalAssetEquivalentAccount() {
  const balances = useMagicWalletStore.use.magicWalletbalances()
  return {
    getDigitalAssetEquivalentAccount: (symbol: string) =>
      balances?.accountBalances?.find(({ assetBalances }) =>
        assetBalances.some(token => token.symbol === symbol),
      ) ?? null,
  }
}
