/*
 * Checks the row content that `getTransactionMetaData` returns for transactions from the fixture:
 * texts, signs in the different lists, the contact of a transfer, the corner icons and the date.
 * The first two tables compare just the title and the two amounts, through `textsOf`; the later
 * tests look at single fields. The wallet store is filled once for the whole file, because the
 * rows of transfers between users read the customer's own address from it.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { MagicWallet } from '@/features/customer/wallet/walletModel'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getTransactionMetaData } from './transactionRow'
import { ETH, transactionOf, USDC } from '../transactions.fixture'

/** Title, upper and lower amount. */
const textsOf = (...given: Parameters<typeof getTransactionMetaData>) => {
  const { title, topValue, bottomValue } = getTransactionMetaData(...given)
  return [title, topValue, bottomValue]
}

/**
 * A contact is found by the address of the first entry in `walletInfo`, so this address has to
 * match one side of the transfer in the fixture.
 */
const anna = {
  name: 'Anna Berg',
  originalPhoneNumber: '+49 151',
  walletInfo: [{ address: '0xAnna' }],
}
/**
 * Has the same address as the wallet in the store, so this contact stands for the customer.
 */
const me = { name: 'Me Myself', originalPhoneNumber: '+49 152', walletInfo: [{ address: '0xMe' }] }

// `counterpartOf` compares contacts with this address. Without it, the customer's own contact
// would no longer be skipped. The cast is needed because the object has only an address.
beforeAll(() => useMagicWalletStore.setState({ userMagicWallet: { address: '0xMe' } as MagicWallet }))

// No list is passed here, so these are the normal signs. `CARD_ON_RAMP` has a picture but no
// texts, and an unknown type gives an empty row. Merchant names are cut to 12 characters and three
// dots: "Supermercado" has exactly 12 and stays whole, also after "Cash at". The exchange keeps
// "12.3400" as sent. The last group has nothing but a type, so missing amounts become 0, without a
// symbol or a space at the end.
it.each([
  [transactionOf('BANK_ON_RAMP'), ['Buy ETH', '+0.5', '€1 234.56']],
  [transactionOf('BANK_OFF_RAMP'), ['Sell ETH', '-0.5', '€1 234.56']],
  [transactionOf('CARD_ON_RAMP'), [undefined, undefined, undefined]],
  [transactionOf('MAGIC_WALLET_P2P'), ['From Zorvi User', '+€20.00', undefined]],
  [transactionOf('MAGIC_WALLET_P2P', { direction: 'OUTBOUND' }), ['To Zorvi User', '-€20.00', undefined]],
  [transactionOf('MAGIC_WALLET_P2P', { direction: undefined }), ['Zorvi User', '€20.00', undefined]],
  [transactionOf('MAGIC_WALLET_DEPOSIT'), ['Top-up USD', '+$1 234.56', '+1 234.56 USDC']],
  [transactionOf('MAGIC_BANK_ON_RAMP'), ['Top-up USD', '+$100.00', '+100.00 USDC']],
  [transactionOf('MAGIC_BRIDGING'), ['Top-up USD', '+$100.00', '+100.00 USDC']],
  [transactionOf('MAGIC_WALLET_WITHDRAW'), ['Send USD', '-$1 234.56', undefined]],
  [transactionOf('MAGIC_WALLET_CARD_PAYMENT'), ['Supermercado', '-€12.50', '-13.62 USDC']],
  [
    transactionOf('MAGIC_WALLET_CARD_PAYMENT', { direction: 'CREDIT', merchantName: 'Internationale Bank' }),
    ['Internationa...', '+€12.50', '+13.62 USDC'],
  ],
  [
    transactionOf('MAGIC_WALLET_CARD_PAYMENT', { cardTransactionType: 'ATM_WITHDRAWAL' }),
    ['Cash at Supermercado', '-€12.50', '-13.62 USDC'],
  ],
  [
    transactionOf('MAGIC_WALLET_CARD_PAYMENT', { transactionStepsStatus: 'DECLINED' }),
    ['Supermercado', '-€12.50', undefined],
  ],
  [
    transactionOf('MAGIC_WALLET_CARD_PAYMENT', { merchantName: 'x'.repeat(100) }),
    ['xxxxxxxxxxxx...', '-€12.50', '-13.62 USDC'],
  ],
  [transactionOf('MAGIC_YIELD_DEPOSIT'), ['USD → Vault', '-$100.00', '-100.00 USDC']],
  [transactionOf('MAGIC_YIELD_WITHDRAWAL'), ['Vault → USD', '+$100.00', '+100.00 USDC']],
  [transactionOf('MAGIC_WALLET_CASHBACK'), ['Cashback → USD', '+$5.00', '+5.00 USDC']],
  [transactionOf('MAGIC_EXCHANGE'), ['EUR → USD', '+$12.3400', '-€11.1']],
  [transactionOf('MAGIC_TRADE'), ['USDC to BTC', '0.00125', '+$100.00']],
  [{ transactionGroupType: 'LATER_TYPE' } as unknown as TransactionGroup, [undefined, undefined, undefined]],
  [{ transactionGroupType: 'MAGIC_WALLET_CARD_PAYMENT' }, ['Card payment', '-0', '-0']],
] as [TransactionGroup, unknown[]][])('$transactionGroupType shows %j', (group, texts) => {
  expect(textsOf(group)).toEqual(texts)
})

it.each([
  ['MAGIC_YIELD_DEPOSIT', 'VAULT_LIST', '+$100.00', '+100.00 USDC'],
  ['MAGIC_YIELD_WITHDRAWAL', 'VAULT_LIST', '-$100.00', '-100.00 USDC'],
  ['MAGIC_WALLET_CASHBACK', 'CASHBACK_LIST', '-$5.00', '-5.00 USDC'],
  ['MAGIC_TRADE', 'TRADING_LIST', '0.00125', '-$100.00'],
] as const)('%s has the opposite sign in the %s', (type, flow, ...values) => {
  // Leaves out the title, because only the amounts are listed in the table. The upper amount of a
  // trade has no sign, so just its lower one changes.
  expect(textsOf(transactionOf(type), flow).slice(1)).toEqual(values)
  // Lists without a rule of their own must give the same texts as no list at all.
  const inOtherLists = ['RECENT_TRANSFERS', 'TRANSFER_LIST'] as const
  for (const other of inOtherLists)
    expect(textsOf(transactionOf(type), other)).toEqual(textsOf(transactionOf(type)))
})

it('a transfer between users shows the contact on the other side, and never the customer', () => {
  const received = transactionOf('MAGIC_WALLET_P2P')
  // The customer comes first in the contacts, so the test would notice if the search took
  // whichever contact matches first. Anna has no picture, so her initials are shown and the logo
  // of the account is not used in its place.
  expect(getTransactionMetaData(received, undefined, [me, anna])).toMatchObject({
    title: 'From Anna Berg',
    logoUrl: undefined,
    imageInitials: 'AB',
  })
  // With a picture, the initials must be absent.
  const withPicture = { ...anna, profilePictureUrl: 'anna.png' }
  const row = getTransactionMetaData(received, undefined, [withPicture])
  expect(row).toMatchObject({ title: 'From Anna Berg', logoUrl: 'anna.png' })
  expect(row.imageInitials).toBeUndefined()
  // Nobody but the customer is in the contacts, so no contact is found and the row takes the logo
  // of the account.
  expect(getTransactionMetaData(received, undefined, [me])).toMatchObject({ logoUrl: 'EUR.png' })
})

it('has the chain and the status at the corners of the picture', () => {
  // The status icon is inside `customImageChild` if the row has a composite picture, and directly
  // on the row otherwise. Only the file name of each URL is compared.
  const corners = (group: TransactionGroup) => {
    const { topLeftIconUrl, bottomRightIconUrl, customImageChild } = getTransactionMetaData(group)
    return [topLeftIconUrl, customImageChild?.bottomRightIconUrl ?? bottomRightIconUrl].map(url =>
      url?.split('/').at(-1),
    )
  }
  expect(corners(transactionOf('BANK_ON_RAMP'))).toEqual([undefined, undefined])
  expect(
    corners(transactionOf('BANK_ON_RAMP', { mainAmountAsset: USDC, transactionStepsStatus: 'WAITING' })),
  ).toEqual(['arbitrum.png', 'waitingStatus.png'])
  expect(corners(transactionOf('BANK_OFF_RAMP', { secondaryAmountAsset: ETH }))).toEqual([
    'ethereum.png',
    undefined,
  ])
  // A trade has a composite picture, so its status icon is found there. The first value is
  // undefined because `corners` reads the chain icon of the row, not the small picture inside the
  // composite.
  expect(corners(transactionOf('MAGIC_TRADE', { transactionStepsStatus: 'PROCESSING' }))).toEqual([
    undefined,
    'processingStatus.png',
  ])
  expect(corners(transactionOf('MAGIC_WALLET_DEPOSIT', { transactionStepsStatus: 'PENDING' }))).toEqual([
    undefined,
    undefined,
  ])
})

it('shows the time today, the day earlier this year and the full date before that', () => {
  // Months count from zero, so this is noon on 15 June. The dates are built from local time, so
  // the expected texts don't depend on the time zone of the machine.
  vi.useFakeTimers({ now: new Date(2026, 5, 15, 12) })
  const dateOf = (createdAt: Date | undefined, type: 'MAGIC_TRADE' | 'MAGIC_WALLET_DEPOSIT') => {
    const group = transactionOf(type, { createdAt: createdAt?.toISOString() })
    // Without a list the row shows the date. In `TRANSFER_LIST`, which is grouped by day, it shows
    // the time.
    return [getTransactionMetaData(group).subtitle, getTransactionMetaData(group, 'TRANSFER_LIST').subtitle]
  }
  expect(dateOf(new Date(2026, 5, 15, 0, 5), 'MAGIC_WALLET_DEPOSIT')).toEqual(['12:05am', '12:05am'])
  expect(dateOf(new Date(2026, 2, 7, 21, 5), 'MAGIC_WALLET_DEPOSIT')).toEqual(['March 7', '9:05pm'])
  // A trade is always dated, so it has the full date in `TRANSFER_LIST` too.
  expect(dateOf(new Date(2024, 2, 7, 21, 5), 'MAGIC_TRADE')).toEqual(['March 7, 2024', 'March 7, 2024'])
  // A missing date counts as now, which is noon on the fake clock.
  expect(dateOf(undefined, 'MAGIC_WALLET_DEPOSIT')).toEqual(['12:00pm', '12:00pm'])
  vi.useRealTimers()
})
