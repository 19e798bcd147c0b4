import { askSandbox } from '@/platform/standIns'
import type { Simulation, WalletTransaction } from './contract'

export interface WalletClient {
  id: string
  /** Null until a wallet was created. */
  address: string | null
  /** The backend keeps a backup of the key. */
  backedUp: boolean
}

interface ClientAnswer extends WalletClient {
  /** The key of an account that came with a wallet, given out until a device has registered its address. */
  handover?: { privateKey: string }
}

/** The wallet service that the sandbox plays. It knows addresses and never sees a key made on the device. */
export function walletService(token: string) {
  const read = async <Answer>(path: string): Promise<Answer> => (await askSandbox(path, { token })).json()
  const send = (path: string, body: object) => askSandbox(path, { method: 'POST', token, body })

  return {
    readClient: () => read<ClientAnswer>('mpc/client'),
    registerAddress: (address: string) => send('mpc/address', { address }),
    readBalances: () => read<{ symbol: string; balance: string }[]>('mpc/balances'),
    simulate: async (transaction: WalletTransaction): Promise<Simulation> =>
      (await send('mpc/simulate', transaction)).json(),
  }
}
