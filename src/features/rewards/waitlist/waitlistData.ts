/*
 * Holds the fixed content of each waiting list and finds it by flow. `waitlistOf` is the way in
 * for values from a route: it looks only at the map's own keys, so a name such as "toString",
 * which every object inherits, gives undefined and not a function. The pages treat undefined as a
 * reason to go back. The entry that is found supplies both the texts on the page and the product
 * name sent to the backend.
 */
import { settings } from '@/platform/settings'
import { getImageUrl } from '@/ui/primitives/assets'
import { ProductsNamesEnum } from './productNames'
import { WaitListFlowsEnum } from './waitlistFlows'

/** A selling point, with a short explanation. */
export interface WaitlistBullet {
  /**
   * Also the row's key in the list, so it must be unique within one product.
   */
  title: string
  /**
   * If a link follows, the text must end with a space, because the link's title is joined directly
   * to it.
   */
  subtitle: string
  link?: { title: string; link: string }
}

/** The content of a waiting list's page. */
export interface WaitlistFlowData {
  /**
   * The header of the waiting list's page, and of `EarlyAccess` after it.
   */
  title: string
  /**
   * Cards have none. The pages pass an empty title to the banner in that case.
   */
  subTitle?: string
  description: string
  /**
   * Handed on to `EarlyAccess` with the other parameters. The banner on both pages takes its
   * picture from `image` instead.
   */
  backgroundImage: string
  /**
   * Null means that there is no picture. The pages turn it into undefined for the banner.
   */
  image: string | null
  /**
   * Must equal the entry's key in the map. `Waitlist` uses it to tell one queue from another, and
   * `useWaitlist` compares it with `CARDS` to choose the layout.
   */
  flow: WaitListFlowsEnum
  /**
   * The name that the requests send and that the list of subscribed products is searched for. It
   * can differ from the flow: `PAY_ANYONE` belongs to `PAYMENT_LINKS`.
   */
  productId: ProductsNamesEnum
  /**
   * The page leaves out the whole block if this is empty, as it is for cards.
   */
  list: WaitlistBullet[]
}

/**
 * The `Record` type makes the compiler demand an entry for each flow, so a new member of the enum
 * does not build until its content is added here. The image addresses are worked out once, when
 * the module loads.
 */
export const WAITLIST_DATA_MAP: Record<WaitListFlowsEnum, WaitlistFlowData> = {
  [WaitListFlowsEnum.CARDS]: {
    title: 'Cards',
    description: '',
    backgroundImage: getImageUrl('CardPromoRedesign'),
    image: null,
    flow: WaitListFlowsEnum.CARDS,
    productId: ProductsNamesEnum.WEB3_CARD,
    list: [],
  },
  [WaitListFlowsEnum.CASH_OUT]: {
    title: 'Cash out',
    subTitle: 'Cash out',
    description: 'Your crypto investments',
    backgroundImage: getImageUrl('cash-out-cell-bg'),
    image: getImageUrl('waitlist-off-ramp'),
    flow: WaitListFlowsEnum.CASH_OUT,
    productId: ProductsNamesEnum.CASH_OUT,
    list: [
      { title: 'No fees to withdraw', subtitle: 'No matter how much you send' },
      { title: 'No IBAN blocking', subtitle: 'The transfer is in your own name' },
      { title: 'Instant transfers', subtitle: 'SEPA Instant and FPS are supported' },
      {
        title: 'Multi-currency support',
        subtitle: 'EUR, GBP, USD and ',
        link: { title: 'more', link: settings.WEBSITE_ADDRESS },
      },
    ],
  },
  [WaitListFlowsEnum.BUY_CRYPTO]: {
    title: 'Buy crypto',
    subTitle: 'Buy crypto with',
    description: 'Bank transfer or card',
    backgroundImage: getImageUrl('buy-crypto-cell-bg'),
    image: getImageUrl('waitlist-buy-crypto-cell-no-bg'),
    flow: WaitListFlowsEnum.BUY_CRYPTO,
    productId: ProductsNamesEnum.BUY_CRYPTO,
    list: [
      {
        title: '0% fees on bank transfers',
        subtitle: 'You only pay the gas of networks such as Bitcoin',
      },
      {
        title: 'Dedicated account details',
        subtitle: 'What you send to your own IBAN arrives in your wallet',
      },
      { title: 'Pay with debit/credit card', subtitle: 'At a fee of only 1%' },
      { title: '92 assets supported', subtitle: 'Across 19 chains' },
      { title: 'Straight to your wallet', subtitle: 'Every purchase lands in your own wallet' },
      { title: 'Dollar cost averaging', subtitle: 'Let the app buy for you regularly' },
      { title: 'Apple Pay and Google Pay', subtitle: 'For your convenience' },
    ],
  },
  [WaitListFlowsEnum.BANK_TRANSFER]: {
    title: 'Bridge',
    subTitle: 'Swap',
    description: 'Any token in any chain',
    backgroundImage: getImageUrl('buy-crypto-cell-bg'),
    image: getImageUrl('waitlist-buy-crypto-cell-no-bg'),
    flow: WaitListFlowsEnum.BANK_TRANSFER,
    productId: ProductsNamesEnum.BANK_TRANSFER,
    list: [
      { title: 'Lowest cost bridge', subtitle: 'You only pay the network fees of the transfer' },
      { title: 'All chains supported', subtitle: 'Swap between EVM chains, Bitcoin and Solana' },
      { title: 'Fast settlement', subtitle: 'You wait about 2 minutes on average' },
      { title: '22 assets supported', subtitle: 'Across 7 chains' },
      { title: 'Secure by design', subtitle: 'Funds move from your wallet to your wallet' },
    ],
  },
  [WaitListFlowsEnum.PAY_ANYONE]: {
    title: 'Pay anyone',
    subTitle: 'Send money',
    description: 'To anyone, via Whatsapp',
    backgroundImage: getImageUrl('payment-anyone-cell-bg'),
    image: getImageUrl('waitlist-payment-anyone-cell-no-bg'),
    flow: WaitListFlowsEnum.PAY_ANYONE,
    productId: ProductsNamesEnum.PAYMENT_LINKS,
    list: [
      { title: 'Send via Whatsapp', subtitle: 'Or share a link on any other messenger' },
      {
        title: 'Receive in a bank, debit card or crypto wallet',
        subtitle: 'Your recipient chooses',
      },
      { title: 'No fees on stablecoins', subtitle: 'USDC and USDT are supported' },
      { title: 'No fees on other tokens either', subtitle: 'No matter how much you send' },
      { title: 'No IBAN blocking', subtitle: 'The transfer is in your own name' },
    ],
  },
}

/** Accepts any value, because a link can name any flow. */
export const waitlistOf = (flow: unknown): WaitlistFlowData | undefined =>
  Object.hasOwn(WAITLIST_DATA_MAP, String(flow)) ? WAITLIST_DATA_MAP[flow as WaitListFlowsEnum] : undefined
