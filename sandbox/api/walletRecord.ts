import { Refusal } from '../core/responses'
import type { Account, Wallet } from '../core/state'
import { TOKENS } from './assets'

const DEPLOYMENT_TAKES = 4000

const notDeployed = (message: string, status: string) =>
  new Refusal(404, message, { code: 'notFound', fields: { status } })

/**
 * The wallet as the backend describes it. Until the deployment is signed, the request is refused with the
 * deployment's status.
 */
export function walletRecord({ wallet, signer }: Account, now: number) {
  if (!wallet) throw notDeployed('You have no wallet yet', 'NOT_FOUND')
  if (wallet.deployedAt === undefined)
    throw notDeployed('Your wallet is not set up yet', 'WAITING_DEPLOYMENT')
  return {
    id: wallet.id,
    walletId: wallet.walletId,
    address: signer.address,
    chainId: wallet.chainId,
    status: now < wallet.deployedAt + DEPLOYMENT_TAKES ? 'CONFIRMING' : 'ACTIVE',
    qrCodeUrl: `/cdn/qr/${signer.address}.png`,
    supportedAssets: TOKENS,
  }
}

/** The customer's wallet. Refuses the request while the wallet is not active yet. */
export function activeWalletOf(account: Account, now: number): Wallet {
  if (walletRecord(account, now).status !== 'ACTIVE') {
    throw new Refusal(409, 'Your wallet is not ready yet', { code: 'conflict' })
  }
  return account.wallet!
}
