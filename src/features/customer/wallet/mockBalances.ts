import { getIconUrl } from '@/ui/primitives/assets'
import {
  ASSETS_TYPES_ENUM,
  type AvailableAsset,
  type MagicWalletAccount,
  type MagicWalletBalances,
  type TokenBalance,
} from './walletModel'

const EUR_ID = 'a4614991-3910-445e-8c3c-6ec67ac91f08'
const USD_ID = '52dbd088-be0d-478b-b6d2-b05cfd667690'
const ARBITRUM = 42161
const ARBITRUM_TEST_CHAIN = 421614

const noValue = () => ({ [EUR_ID]: '0', [USD_ID]: '0' })

const fiat = (id: string, name: string, symbol: string, icon: string): AvailableAsset => ({
  id,
  description: name,
  isEvm: false,
  assetStatus: 'ENABLED',
  symbol,
  fullName: name,
  displayedSymbol: symbol,
  displayedFullName: symbol,
  decimals: '2',
  logoUrl: getIconUrl(icon),
  assetType: ASSETS_TYPES_ENUM.ASSET_TYPE_FIAT,
  isNativeCrypto: false,
  maxDecimals: 2,
  chainId: 0,
  chainSymbol: '',
  chainName: '',
  chainLogoUrl: '',
  address: '',
})

interface Token {
  id: string
  symbol: string
  name: string
  address: string
  decimals?: number
  chain?: number
}

const token = ({ id, symbol, name, address, decimals = 18, chain = ARBITRUM }: Token): TokenBalance => ({
  assetId: id,
  symbol,
  name,
  is_native_crypto: false,
  token_address: address,
  chain_id: chain,
  balance: '0',
  quote_values: noValue(),
  decimals,
  logo_url: getIconUrl(`tokens/${symbol.toLowerCase()}_logo`),
})

const account = (asset: AvailableAsset, assetBalances: TokenBalance[]): MagicWalletAccount => ({
  accountName: asset.symbol,
  asset,
  balance: '0',
  quoteValues: noValue(),
  assetBalances,
  isHomePageEnabled: true,
})

const euro = fiat(EUR_ID, 'Euro', 'EUR', 'fiat/eur_logo')
const dollar = fiat(USD_ID, 'US Dollar', 'USD', 'fiat/usd_logo')

/** Placeholder balances until the first response. The ids are the real ones of the backend. */
export const MOCK_WALLET_BALANCES: MagicWalletBalances = {
  magicWalletId: '',
  totalBalances: noValue(),
  quoteAssets: [euro, dollar],
  accountBalances: [
    account(euro, [
      token({
        id: '67e58893-1fa4-4a4e-aaec-c665a3160ff3',
        symbol: 'EURA',
        name: 'EURA',
        address: '0xFA5Ed56A203466CbBC2430a43c66b9D8723528E7',
      }),
    ]),
    account(dollar, [
      token({
        id: '22ae5840-48e6-4077-ab0a-25d1c1a6cc2d',
        symbol: 'ERC20',
        name: 'InfiniteERC20',
        address: '0xF654010BC64da33826DEe52C7577B0513be780Fe',
        chain: ARBITRUM_TEST_CHAIN,
      }),
      token({
        id: 'cd9708da-0645-43cd-98ca-194215082064',
        symbol: 'USDC',
        name: 'USD Coin',
        address: '0xaf88d065e77c8cc2239327c5edb3a432268e5831',
        decimals: 6,
      }),
      token({
        id: '2e1a0728-687f-4653-8634-cda9566004a0',
        symbol: 'USDT',
        name: 'Tether USD',
        address: '0xFd086bC7CD5C481DCC9C85ebE478A1C0b69FCbb9',
        decimals: 6,
      }),
      token({
        id: 'a6b863bf-9221-46b1-839f-8a5079e830fa',
        symbol: 'USDA',
        name: 'USDA',
        address: '0x0000206329b97DB379d5E1Bf586BbDB969C63274',
      }),
    ]),
  ],
}
