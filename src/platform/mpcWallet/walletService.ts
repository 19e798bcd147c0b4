import { callSandbox } from '@/platform/standIns'
import type { Simulation, WalletTransaction } from './contract'

export interface WalletClient {
  id: string
  /** Null until a wallet has been created. */
  address: string | null
  /** Whether the backend has a backup of the key. */
  backedUp: boolean
}

interface ClientResponse extends WalletClient {
  /**
   * The key of a test account that was created with a wallet. The service returns it until a device has registered the
   * address.
   */
  handover?: { privateKey: string }
}

/**
 * The client of the sandbox's wallet service. The service knows addresses, but never receives a key that was created on
 * the device.
 */
export function walletService(token: string) {
  const read = async <Result>(path: string): Promise<Result> => (await callSandbox(path, { token })).json()
  const send = (path: string, body: object) => callSandbox(path, { method: 'POST', token, body })

  return {
    readClient: () => read<ClientResponse>('mpc/client'),
    registerAddress: (address: string) => send('mpc/address', { address }),
    readBalances: () => read<{ symbol: string; balance: string }[]>('mpc/balances'),
    simulate: async (transaction: WalletTransaction): Promise<Simulation> =>
      (await send('mpc/simulate', transaction)).json(),
  }
}
