import {
  badge,
  coin,
  frost,
  HUES,
  illustration,
  outline,
  paymentMark,
  sideImage,
  standingCard,
} from './illustrations'

const { blue, green, red, yellow, violet, teal } = HUES

type Drawn = () => string

/** The icon's name and hue. Large pictures can have a second, smaller icon. */
type Row = [icon: string, hue: number, companion?: string]

const badges: Record<string, Row> = {
  Badge_Master: ['award', yellow],
  cancelledStatus: ['x', red],
  CashbackCompletedStatus: ['badge-percent', green],
  doneStatus: ['check', green],
  processingStatus: ['loader', blue],
  waitingStatus: ['clock', yellow],
  magicCancelledStatus: ['x', red],
  magicDeclineStatus: ['ban', red],
  magicDoneStatus: ['check', green],
  magicProcessingStatus: ['loader', blue],
  magicRevertedStatus: ['undo-2', yellow],
  'transactions-status-icons/Blocked': ['shield-x', red],
  'transactions-status-icons/Calendar': ['calendar-days', blue],
  'transactions-status-icons/Clock': ['clock', blue],
  'transactions-status-icons/FailCross': ['x', red],
  'transactions-status-icons/Refund': ['undo-2', yellow],
  'transactions-status-icons/SuccessTick': ['check', green],
  'transactions-status-icons/Waiting': ['hourglass', yellow],
  VaultTransactionIcon: ['vault', violet],
  'chains/Arbitrum': ['hexagon', 205],
  'chains/Arbitrum Sepolia': ['hexagon', 280],
  'chains/Base': ['circle-dot', 222],
  'chains/Ethereum': ['gem', 232],
  'chains/Optimism': ['infinity', red],
  'chains/Solana': ['sparkle', 290],
  'chains/Polygon': ['pentagon', 266],
}

/** These icons have no background, because the app tints them. */
const outlines: Record<string, Row> = {
  'inAppNotifications/Banknote': ['banknote', blue],
  'inAppNotifications/Cloud': ['cloud-upload', blue],
  'inAppNotifications/CreditCard': ['credit-card', blue],
  'inAppNotifications/GovID': ['id-card', blue],
  'inAppNotifications/YellowGovID': ['id-card', yellow],
}

const coins: Record<string, [letters: string, hue: number]> = {
  'fiat/eur_logo': ['€', blue],
  'fiat/usd_logo': ['$', green],
  'tokens/eura_logo': ['€A', 214],
  'tokens/eth_logo': ['Ξ', 232],
  'tokens/pol_logo': ['P', 266],
  'tokens/sol_logo': ['S', 160],
  'tokens/wbtc_logo': ['B', 30],
  'tokens/erc20_logo': ['20', violet],
  'tokens/usdc_logo': ['$', 212],
  'tokens/usdt_logo': ['T', 164],
  'tokens/usda_logo': ['$A', 24],
  'tokens/link_logo': ['L', 222],
  'tokens/uni_logo': ['U', 328],
  'tokens/aave_logo': ['A', 290],
  'tokens/arb_logo': ['A', 205],
  'tokens/ldo_logo': ['L', 14],
  'tokens/pendle_logo': ['P', 188],
  'tokens/gmx_logo': ['G', 232],
  'tokens/pepe_logo': ['P', 120],
  'tokens/magic_logo': ['M', 350],
  ERAIcon: ['€A', 214],
  USDCIcon: ['$', 212],
}

const logos: Record<string, [letters: string, hue: number]> = {
  'logos/zorvi_logo': ['Z', blue],
  'logos/angle_logo': ['A', yellow],
  'logos/lido_logo': ['L', teal],
  'logos/coinbase_logo': ['C', 218],
  'logos/ramp_logo': ['R', green],
  'logos/moonpay_logo': ['M', violet],
}

const guideSteps = ['smartphone', 'wallet', 'plus', 'scan-line', 'shield-check', 'check']

const guide = (phone: string, steps: number): Record<string, Row> =>
  Object.fromEntries(
    guideSteps
      .slice(0, steps)
      .map((icon, index) => [
        `${phone}-card-to-wallet-guide/${phone}Step${index + 1}`,
        [icon, blue, 'credit-card'],
      ]),
  )

const illustrations: Record<string, Row> = {
  ...guide('android', 5),
  ...guide('ios', 6),
  'app-rating': ['star', yellow, 'heart'],
  AppUpdateReview: ['rocket', blue, 'arrow-up'],
  'auto-buy-no-bg': ['repeat', violet, 'coins'],
  'borken-heart': ['heart-crack', red, 'wrench'],
  'buy-crypto-cell-bg': ['coins', blue, 'plus'],
  CardPromoRedesign: ['credit-card', violet, 'sparkles'],
  CardsEarlyAccessPasses: ['ticket', violet, 'star'],
  'cash-out-cell-bg': ['banknote-arrow-up', green, 'landmark'],
  Clock3D: ['clock', yellow, 'hourglass'],
  congratulations: ['party-popper', yellow, 'star'],
  'connect-your-wallets': ['link', blue, 'wallet'],
  EeaRestrictionEarth: ['earth', teal, 'map-pin'],
  EeaWhiteListOnBoarding: ['earth', violet, 'list-checks'],
  'feature-restriction': ['lock', yellow, 'shield'],
  'kyc-failed': ['user-x', red, 'circle-alert'],
  'kyc-in-review': ['scan-search', blue, 'clock'],
  'kyc-not-verfied': ['id-card', yellow, 'circle-alert'],
  'kyc-verified': ['user-check', green, 'shield-check'],
  'magic-wallet-intro': ['wallet', violet, 'sparkles'],
  'mail-dynamic-premium': ['mail-open', blue, 'check'],
  PasscodeRequired: ['lock-keyhole', blue, 'smartphone'],
  'payment-anyone-cell-bg': ['send', teal, 'users'],
  'rewards/card': ['credit-card', violet, 'sparkles'],
  'rewards/cashback': ['badge-percent', green, 'flame'],
  'rewards/friend': ['user-plus', blue, 'heart'],
  'rewards/pass': ['ticket', yellow, 'star'],
  'waitlist-bank-transfers-cell-no-bg': ['landmark', blue, 'arrow-right'],
  'waitlist-buy-crypto-cell-no-bg': ['coins', yellow, 'plus'],
  'waitlist-off-ramp': ['banknote', green, 'arrow-right'],
  'waitlist-payment-anyone-cell-no-bg': ['send', teal, 'users'],
  zorviDev: ['code', violet, 'wrench'],
  'zorvi-wallet-backup-main': ['cloud-upload', blue, 'key-round'],
  'zorvi-wallet-recovery-main': ['cloud-download', violet, 'key-round'],
}

/** Images that the app shows in a small size. */
const avatars: Record<string, Row> = {
  'atm-withdrawal': ['banknote', green],
  'Balances-Avatar': ['wallet', blue],
  cancledStatus: ['x', red],
  CopyReferralLink: ['copy', blue],
  doneStatus: ['check', green],
  FallbackLogo: ['image', 215],
  magicDoneStatus: ['check', green],
  'no-contact-info-avatar': ['user', 215],
  PhantomImage: ['ghost', violet],
  processingStatus: ['loader', blue],
  ShareWithOther: ['share-2', blue],
  ShareWithTelegram: ['send', 200],
  ShareWithWhatsApp: ['message-circle', green],
  'steps/account': ['user-plus', blue],
  'steps/identity': ['id-card', green],
  'steps/wallet': ['wallet', blue],
  waitingStatus: ['clock', yellow],
  ZorviMagicWalletAll: ['wallet', blue],
}

const others: Record<string, Drawn> = {
  CardFrozenBg: frost,
  MasterCardLogo: paymentMark,
  'profile-picture-side-image': () => sideImage(blue),
  'card-types/metals-card-soon': () => standingCard(['#8d93a1', '#343944'], ['#2b2f3a', '#101218']),
  'card-types/plastic-card-dark': () => standingCard(['#3a4258', '#0d111c'], ['#262c3b', '#0b0d13']),
  'card-types/plastic-card-light': () => standingCard(['#9db7ff', '#5b7cf0'], ['#f3f6ff', '#c9d6ff']),
  'card-types/virtual-card': () => standingCard(['#5a8bff', '#6a3df0'], ['#f6f4ff', '#d5ccff']),
}

const drawAll = <Entry>(rows: Record<string, Entry>, draw: (row: Entry) => string): [string, Drawn][] =>
  Object.entries(rows).map(([key, row]) => [key, () => draw(row)])

/** All pictures with a known key: `ICONS` for the folder `app-icons`, `IMAGES` for `app-images`. */
export const ICONS = new Map<string, Drawn>([
  ...drawAll(badges, ([icon, hue]) => badge(icon, hue)),
  ...drawAll(outlines, ([icon, hue]) => outline(icon, hue)),
  ...drawAll(coins, ([letters, hue]) => coin(letters, hue)),
  ...drawAll(logos, ([letters, hue]) => coin(letters, hue, 'tile')),
])

export const IMAGES = new Map<string, Drawn>([
  ...drawAll(illustrations, row => illustration(...row)),
  ...drawAll(avatars, ([icon, hue]) => badge(icon, hue)),
  ...drawAll(coins, ([letters, hue]) => coin(letters, hue)),
  ...Object.entries(others),
])
