/** How long a transfer takes, by chain name. `Default` is for chains that are not listed. */
export const ChainEtaMap: Record<string, string> = {
  Base: '5 min',
  Solana: '5 min',
  Polygon: '5 min',
  Arbitrum: '5 min',
  Optimism: '5 min',
  Ethereum: '10 min',
  Bitcoin: '25 min',
  Default: '10 min',
}
