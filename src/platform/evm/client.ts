import * as table from 'viem/chains'

export { createWalletClient, custom, encodeFunctionData, erc20Abi, isAddress, parseUnits } from 'viem'

export type Chain = table.Chain

const isChain = (entry: unknown): entry is Chain =>
  typeof entry === 'object' && entry !== null && 'id' in entry

const chains: Chain[] = Object.values(table).filter(isChain)

/** Falls back to Ethereum for an unknown id, so check `chain.id` before you send money. */
export const getChainById = (chainId: unknown): Chain =>
  chains.find(({ id }) => id === chainId) ?? table.mainnet
