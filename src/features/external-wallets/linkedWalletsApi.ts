import type {
  AccountBalances,
  ExternalCryptoWallet,
  UserCryptoWallet,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { withTextHoldings, type ReceivedHoldings } from '@/features/customer/wallet/textBalances'
import type { Envelope } from '@/services/api/envelope'
import { pathSegment } from '@/services/api/pathSegment'
import { get, getList, post, posting } from '@/services/api/requests'
import { zorviApi } from '@/services/api/zorviApi'

/** The backend's error message when an address is linked a second time. */
export const ALREADY_CONNECTED = 'Wallet already connected, nothing more to do'

export const NO_BALANCES: AccountBalances = { balances: [], total: 0 }

export const getUserExternalCryptoWallets = () => getList<ExternalCryptoWallet>('wallet/all/external-crypto')

export const postUserWallets = (body: Pick<ExternalCryptoWallet, 'walletName' | 'address'>) =>
  zorviApi().post<Envelope<ExternalCryptoWallet>>('wallet/create/external-crypto', body)

export const postUnLinkAccount = ({ address }: { address: string }) =>
  zorviApi().post<Envelope<ExternalCryptoWallet>>(`wallet/unlink/${pathSegment(address)}`)

export async function getAccountBalances(address?: string, forceUpdate = false): Promise<AccountBalances> {
  if (!address) return NO_BALANCES
  const path = `web3/balances/${pathSegment(address)}?forceUpdate=${forceUpdate}`
  return get<ReceivedHoldings>(path).then(held => held && withTextHoldings(held))
}

export const getAllAccountBalances = ({ provideDetails = false } = {}) =>
  getList<ReceivedHoldings>(`web3/balances/all?provideDetails=${provideDetails}`).then(all =>
    all.map(withTextHoldings),
  )

export const getAssetId = () => get<unknown>('asset/search/ASSET_TYPE_CRYPTO?chainId=1&page=0&size=30')

export const getUserCryptoWallets = () => getList<UserCryptoWallet>('external-crypto-wallet/')

type NewRecipient = Pick<UserCryptoWallet, 'relation' | 'walletProviderName' | 'label'> & {
  address: string
  userIconUrl?: string
}

export const linkUserCryptoWallet = posting<NewRecipient, UserCryptoWallet>('external-crypto-wallet/link')

export const unlinkUserCryptoWallet = ({ id }: { id: string }) =>
  post<unknown>('external-crypto-wallet/unlink', { id })
