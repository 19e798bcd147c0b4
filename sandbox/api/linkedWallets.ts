import { createHash, randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { array, object } from 'yup'
import type {
  AccountBalances,
  ExternalCryptoWallet,
} from '@/features/customer/linked-wallets/externalWalletModel'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, Refusal } from '../core/responses'
import { decimalOf } from '../core/decimals'
import { oneOf, shortText, walletAddress } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { EUR, EURA, USD, USDC } from './assets'
import { balanceOf, sum, sumQuotes, tokenBalance } from './ledger'
import { BTC, marketValues, SELLABLE } from './market'
import { hasSentTo, isSameAddress } from './people'

/** The app treats exactly this text as a success. */
const alreadyConnected = () =>
  new Refusal(409, 'Wallet already connected, nothing more to do', { code: 'conflict' })

/** The ledger's asset id for a coin at the address of a linked wallet. */
export const coinIdAt = (address: string, { id }: AvailableAsset) => `at ${address.toLowerCase()} ${id}`

/**
 * The coins that wallets of other apps hold. USDC and EURA can go to the app's own wallet without an exchange. WBTC
 * can't be sold or exchanged.
 */
const HELD_COINS = [...SELLABLE, BTC, USDC, EURA]

/**
 * Expensive coins have smaller balances. The balances are multiples of this power of ten, in units of 10^-18. Of any
 * other coin a wallet holds up to 655.
 */
const EXPENSIVE_COINS: Record<string, bigint> = { ETH: 14n, SOL: 14n, WBTC: 12n }

/**
 * The balance that an address has before anybody uses it in the sandbox. It is worked out from the address, so that
 * all accounts see the same balance. An address that ends in 0 is empty.
 */
function initialBalance(address: string, asset: AvailableAsset) {
  const index = HELD_COINS.indexOf(asset)
  const isItsFamily = asset.isEvm === address.startsWith('0x')
  if (!isItsFamily || address.endsWith('0')) return '0'
  const digest = createHash('sha256').update(address.toLowerCase()).digest()
  return decimalOf(BigInt(digest.readUInt16BE(2 * index) + 1) * 10n ** (EXPENSIVE_COINS[asset.symbol] ?? 16n))
}

/** The balances at an address. Every account that has linked the address gets the same ones. */
function balancesAt({ state, now }: Sandbox, address: string): AccountBalances {
  const balances = HELD_COINS.map(asset => {
    const moved = state.accounts.map(account => balanceOf(account, coinIdAt(address, asset), now()))
    const left = sum([initialBalance(address, asset), ...moved])
    // Several accounts can link the same address, and together sell more than it holds.
    const balance = left.startsWith('-') ? '0' : left
    return tokenBalance(asset, balance, marketValues(balance, asset))
  }).filter(({ balance }) => balance !== '0')
  const totalQuoteValues = sumQuotes(balances.map(({ quote_values }) => quote_values))
  return {
    wallet_address: address,
    total: Number(totalQuoteValues[EUR.id]),
    totalQuoteValues,
    quoteAssets: [EUR, USD],
    balances,
  }
}

export function linkWallet(account: Account, walletName: string, address: string, now: number) {
  if (account.linkedWallets.some(known => isSameAddress(known.address, address))) throw alreadyConnected()
  const isEvm = address.startsWith('0x')
  const linkedAt = new Date(now).toISOString()
  const wallet: ExternalCryptoWallet = {
    id: randomUUID(),
    userId: account.id,
    address,
    walletName,
    chainId: isEvm ? 1 : 101,
    chainType: isEvm ? 'EVM' : 'SOLANA',
    // Typing an address does not prove that the wallet belongs to the customer.
    verified: walletName !== 'UNKNOWN',
    isPrimary: account.linkedWallets.length === 0,
    createdAt: linkedAt,
    updatedAt: linkedAt,
  }
  account.linkedWallets.push(wallet)
  return wallet
}

/** The wallets of other apps that the customer has linked. */
export function linkedWalletsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/wallet/all/external-crypto', c => respond(c, accountOf(c, sandbox).linkedWallets))

  api.post('/wallet/create/external-crypto', async c => {
    const account = accountOf(c, sandbox)
    const { walletName, address } = await bodyOf(
      c,
      object({ walletName: shortText().required(), address: walletAddress().required() }),
    )
    return respond(c, linkWallet(account, walletName, address, sandbox.now()))
  })

  api.post('/wallet/unlink/:address', c => {
    const account = accountOf(c, sandbox)
    const found = account.linkedWallets.find(({ address }) => isSameAddress(address, c.req.param('address')))
    if (!found) throw notFound('This wallet')
    account.linkedWallets = account.linkedWallets.filter(wallet => wallet !== found)
    return respond(c, found)
  })

  api.get('/web3/balances/all', c =>
    respond(
      c,
      accountOf(c, sandbox).linkedWallets.map(({ address }) => balancesAt(sandbox, address)),
    ),
  )
  api.get('/web3/balances/:address', c => {
    accountOf(c, sandbox)
    return respond(c, balancesAt(sandbox, c.req.param('address')))
  })
  return api
}

const newRecipient = object({
  address: walletAddress().required(),
  relation: oneOf('OWNER', 'CONTACT').required(),
  walletProviderName: shortText().required(),
  userIconUrl: shortText(),
  label: shortText().required(),
})

const plainPhone = (typed: string) => typed.replace(/[^\d+]/g, '')

/** The customer's saved recipients. */
export function recipientsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/external-crypto-wallet', c => {
    const account = accountOf(c, sandbox)
    return respond(
      c,
      account.recipients.map(recipient => ({
        ...recipient,
        sendAgain: hasSentTo(account, recipient.externalCryptoWallet.address),
      })),
    )
  })

  api.post('/external-crypto-wallet/link', async c => {
    const account = accountOf(c, sandbox)
    const { address, userIconUrl = null, ...named } = await bodyOf(c, newRecipient)
    const isKnown = account.recipients.some(known =>
      isSameAddress(known.externalCryptoWallet.address, address),
    )
    if (isKnown) throw alreadyConnected()
    const createdAt = new Date(sandbox.now()).toISOString()
    const recipient = {
      ...named,
      id: randomUUID(),
      userId: account.id,
      externalCryptoWallet: { id: randomUUID(), address, createdAt },
      iconUrl: null,
      userIconUrl,
      status: 'LINKED' as const,
      ownershipVerified: false,
      sendAgain: false,
      createdAt,
      updatedAt: createdAt,
    }
    account.recipients.push(recipient)
    return respond(c, recipient)
  })

  api.post('/external-crypto-wallet/unlink', async c => {
    const account = accountOf(c, sandbox)
    const { id } = await bodyOf(c, object({ id: shortText().required() }))
    const found = account.recipients.find(recipient => recipient.id === id)
    if (!found) throw notFound('This recipient')
    account.recipients = account.recipients.filter(recipient => recipient !== found)
    return respond(c, { ...found, status: 'UNLINKED' })
  })

  // Finds the accounts with a wallet by their phone numbers. The response names each number as the app sent it.
  api.post('/recipients/phone-book', async c => {
    const own = accountOf(c, sandbox)
    const numbers = await bodyOf(c, array(shortText().required()).max(10_000).required())
    const entries = numbers.map(number => {
      const found = sandbox.state.accounts.filter(
        account =>
          account !== own && account.wallet?.deployedAt && account.phoneNumber === plainPhone(number),
      )
      return [
        number,
        found.map(({ phoneNumber, signer }) => ({
          phoneNumber,
          walletInfo: [{ address: signer.address }],
          profilePictureUrl: null,
          sendAgain: hasSentTo(own, signer.address),
        })),
      ] as const
    })
    return respond(c, {
      phoneBookEntries: Object.fromEntries(entries.filter(([, found]) => found.length > 0)),
    })
  })
  return api
}
