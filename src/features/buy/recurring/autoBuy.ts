import { create } from 'zustand'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { createSelectors } from '@/services/store/createSelectors'
import { getUserAutobuyConfig, registerUserAutobuyConfig } from '@/services/user/userApi'

/** The wallet that receives what a recurring buy has bought. */
export interface AutoBuyWallet {
  id: string
  address: string
  walletName?: string
  walletTypeLogoUrl?: string
  chainId?: string | number
  chainType?: string
}

/** What a recurring buy keeps of a wallet; of none an empty record. */
export const autoBuyWalletOf = ({
  id = '',
  address = '',
  walletName,
  walletTypeLogoUrl,
  chainId,
  chainType,
}: Partial<AutoBuyWallet> = {}): AutoBuyWallet => ({
  id,
  address,
  walletName,
  walletTypeLogoUrl,
  chainId,
  chainType,
})

/** The standing instruction: what arrives by bank transfer becomes this asset in this wallet. */
export interface AutoBuyConfig {
  /** The customer has saved one; without it none was set up yet. */
  hasBeenChanged?: boolean
  asset?: AvailableAsset
  wallet?: Partial<AutoBuyWallet>
}

/** The stablecoin that a currency account of the app's own wallet receives. */
export const FiatToCryptoAssetMap = { EUR: 'EURA', USD: 'USDC' } as const

export const useGetUserAutoBuyConfig = createQueryUnit(
  'userAutoBuyConfig',
  () => getUserAutobuyConfig() as Promise<AutoBuyConfig>,
  { empty: null, refetchOnWindowFocus: false },
)

export const useRegisterUserAutoBuyConfig = createMutationUnit(
  'registerAutoBuy',
  (change: Parameters<typeof registerUserAutobuyConfig>[0]) =>
    registerUserAutobuyConfig(change) as Promise<AutoBuyConfig>,
)

interface AutoBuyState {
  /** Chosen while a recurring buy is set up. */
  autobuySelectedWallet: AutoBuyWallet | null
  setAutobuySelectedWallet: (wallet: AutoBuyWallet | null) => void
}

export const useAutobuyStore = createSelectors(
  create<AutoBuyState>(set => ({
    autobuySelectedWallet: null,
    setAutobuySelectedWallet: autobuySelectedWallet => set({ autobuySelectedWallet }),
  })),
)

/** Whether a wallet is the app's own. No address is nobody's. */
export function useIsOwnWallet() {
  const own = useMagicWalletStore.use.userMagicWallet()
  return (wallet?: Partial<AutoBuyWallet> | null) => !!wallet?.address && wallet.address === own?.address
}

/** Whether the chosen wallet is the app's own. */
export const useIsMagicWalletSelected = () => useIsOwnWallet()(useAutobuyStore.use.autobuySelectedWallet())
