import axios from 'axios'
import type {
  ExternalCryptoWallet,
  WalletListing,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { settings } from '@/platform/settings'
import { isPairingAvailable } from '@/platform/walletConnect'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { DAY } from '@/services/time'
import { getImageUrl } from '@/ui/primitives/assets'

type Listings = Record<string, WalletListing>

/** Loads the wallet apps that the WalletConnect explorer lists. All platforms use the list for iOS. */
export async function fetchWalletImages(): Promise<{ listings: Listings }> {
  const { data } = await axios.get<{ listings: Listings }>(
    `${settings.WALLET_LISTINGS_ADDRESS}w3m/v1/getiOSListings`,
    {
      params: {
        projectId: settings.WC_PROJECT_ID,
        sdkType: 'wcm',
        sdkVersion: 'rn-1.0.0-rc.11',
        version: 2,
      },
    },
  )
  return data
}

export const useWalletInfoAndImages = createQueryUnit(
  'walletsImage',
  // The explorer responds only to builds that have a WalletConnect project id.
  async () => (isPairingAvailable ? (await fetchWalletImages()).listings : {}),
  { staleTime: DAY },
)

/** Linked wallets and listings can name the same app differently: "Trust Wallet" and "Trust". */
export const removeAndTrimSubstring = (name?: string) => name?.replace(' Wallet', '').trim()

const listingImage = (id: string) =>
  `${settings.WALLET_LISTINGS_ADDRESS}w3m/v1/getWalletImage/${id}?projectId=${settings.WC_PROJECT_ID}`

/** The URL of the logo of a linked wallet, if there is one. */
export function getWalletImageUrl(
  wallet?: Partial<Pick<ExternalCryptoWallet, 'walletName' | 'walletTypeLogoUrl'>>,
  listings?: Listings | WalletListing[],
) {
  if (wallet?.walletName === 'Phantom Wallet') return getImageUrl('PhantomImage')
  const name = removeAndTrimSubstring(wallet?.walletName)
  const listing =
    name && Object.values(listings ?? {}).find(item => removeAndTrimSubstring(item?.name) === name)
  return listing && listing.image_id ? listingImage(listing.image_id) : wallet?.walletTypeLogoUrl || null
}
