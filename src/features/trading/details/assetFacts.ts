import { settings } from '@/platform/settings'
import { calculateBigNumber } from '@/ui/format/numbers'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { UNKNOWN } from '../tradedAssets'
import type { TradingAsset } from '../tradingModel'
import type { AboutLink } from './About'
import type { MarketStat } from './MarketStats'

/** The asset's market figures, with a short explanation of each. */
export function marketStatsOf(asset: TradingAsset, sign: string): MarketStat[] {
  const symbol = getTradingAssetSymbol(asset)
  return [
    {
      icon: 'trophy',
      title: 'Rank',
      value: asset.rank ? `#${asset.rank}` : UNKNOWN,
      description: 'The ranking in terms of Market Cap',
    },
    {
      icon: 'chart-pie',
      title: 'Market Cap',
      value: `${sign}${calculateBigNumber(asset.marketCap)}`,
      description: `The total value of all ${symbol} in circulation`,
    },
    {
      icon: 'arrow-left-right',
      title: '24h Volume',
      value: `${sign}${calculateBigNumber(asset.total24hVolume)}`,
      description: `The total dollar value of all ${symbol} traded in the last 24h, including all centralized and decentralized exchanges`,
    },
    {
      icon: 'coins',
      title: 'Circulating Supply',
      value: calculateBigNumber(asset.circulatingSupply),
      description: `Number of ${symbol} tokens that are currently liquid in circulation`,
    },
    {
      icon: 'layers',
      title: 'Max Supply',
      value: calculateBigNumber(asset.maxSupply),
      description:
        'The maximum number of tokens that will ever be issued. Some crypto have no limits on maximum issuance and token supply increases every year',
    },
  ]
}

/** The native coin of a chain has no contract. */
const contractPage = ({ address }: TradingAsset) =>
  address ? `${settings.BLOCK_EXPLORER_ADDRESS}address/${encodeURIComponent(address)}` : undefined

export const linksOf = (asset: TradingAsset): AboutLink[] => [
  { icon: 'hash', title: 'Contract Address', link: contractPage(asset) },
  { icon: 'globe', title: 'Website', link: asset.websiteUrl },
  { icon: 'file-text', title: 'Whitepaper', link: asset.whitepaperUrl },
  { icon: 'at-sign', title: 'Twitter', link: asset.twitterUrl },
]
