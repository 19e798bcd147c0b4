import type { Evm } from '@/platform/evm'
import type { Chain } from '@/platform/evm/client'
import { wasNeverSent, type IProvider } from '@/platform/walletConnect/contract'
import type { CompleteTransfer } from './transfer'

/** What became of a request to pay. */
export type Outcome =
  | { type: 'paid'; txId: string }
  | { type: 'noHash' }
  /** By the wallet itself. */
  | { type: 'refused'; text: string }
  /** It never reached the wallet. */
  | { type: 'notAsked'; text: string }
  /** The wallet may have paid. */
  | { type: 'unanswered' }

const SESSION_ENDED = 6000

/**
 * The wallet's own answer arrives as a plain record. An `Error`, as when the request expires, and the end of the
 * session come from the library, and say nothing about the money.
 */
const isFromWallet = (failure: unknown) =>
  typeof failure === 'object' &&
  failure !== null &&
  !(failure instanceof Error) &&
  (failure as { code?: unknown }).code !== SESSION_ENDED

/** A wallet app at the other end of a WalletConnect session, asked on one chain. */
export function createEvmWallet(evm: Evm, provider: Pick<IProvider, 'request'>, chain: Chain) {
  /** Of the request to pay, as it came: the client wraps it. */
  let failure: unknown
  let isAsked = false

  async function request({ method, params }: { method: string; params?: object }) {
    if (method !== 'eth_sendTransaction') return provider.request({ method, params })
    isAsked = true
    try {
      return await provider.request({ method, params })
    } catch (error) {
      failure = error
      isAsked = !wasNeverSent(error)
      throw error
    }
  }

  const client = evm.createWalletClient({
    chain,
    // Otherwise the client asks a second time, by the other method, for a payment that was refused.
    transport: evm.custom({ request }, { retryCount: 0, methods: { exclude: ['wallet_sendTransaction'] } }),
  })

  /** The client takes no address whose letters are no valid checksum. */
  const accepted = (address: string) =>
    (evm.isAddress(address) ? address : address.toLowerCase()) as `0x${string}`

  function callOf({ payee, amount, decimals, contract }: CompleteTransfer) {
    const units = evm.parseUnits(amount, decimals)
    if (!contract) return { to: accepted(payee), value: units, data: '0x' as const }
    const args = [accepted(payee), units] as const
    return {
      to: accepted(contract),
      data: evm.encodeFunctionData({ abi: evm.erc20Abi, functionName: 'transfer', args }),
    }
  }

  return {
    /** Has the wallet change to the chain, if it is on another one. */
    async prepare(): Promise<void> {
      if ((await client.getChainId()) !== chain.id) await client.switchChain({ id: chain.id })
    },

    addChain: () => client.addChain({ chain }),

    async pay(transfer: CompleteTransfer, from: string): Promise<Outcome> {
      isAsked = false
      try {
        const txId: unknown = await client.sendTransaction({
          account: accepted(from),
          chain,
          ...callOf(transfer),
        })
        return typeof txId === 'string' && txId ? { type: 'paid', txId } : { type: 'noHash' }
      } catch (error) {
        const text = String(error)
        if (!isAsked) return { type: 'notAsked', text }
        return isFromWallet(failure) ? { type: 'refused', text } : { type: 'unanswered' }
      }
    },
  }
}
