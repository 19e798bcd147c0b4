import { useFocusEffect } from '@react-navigation/native'
import { KYC_STATUS_ENUM, ZorviKycTierEnum } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { onHardwareBack } from '@/platform/hardwareBack'
import type { IconName } from '@/ui/primitives/Icon'
import { exploreButton } from './footerButtons'

interface Service {
  icon: IconName
  title: string
  desc: string
  /** Only for verified customers above the self-custody tier. */
  isFull?: true
}

const SERVICES: Service[] = [
  {
    icon: 'coins',
    title: 'Buy and sell crypto with no fees',
    desc: 'From fiat to 30+ tokens on 7 chains',
    isFull: true,
  },
  { icon: 'piggy-bank', title: 'Savings Vaults up to 15% AER', desc: 'One-click access to DeFi' },
  { icon: 'trending-up', title: 'Trading 300+ pairs', desc: 'Decentralized and with no fees' },
  {
    icon: 'arrow-left-right',
    title: 'Exchange USD/EUR for free',
    desc: 'Best exchange rate anywhere',
    isFull: true,
  },
  { icon: 'fuel', title: 'No Gas Fees', desc: 'We cover in-app transactions' },
  { icon: 'wallet', title: 'Zorvi Wallet', desc: 'Self-custody wallet to hold crypto tokens' },
  {
    icon: 'link',
    title: 'Linked Wallets and tracking',
    desc: 'Your portfolio tracker for any external wallet',
  },
]

/** The hardware back button does nothing on this page. */
const ignoreBack = () => onHardwareBack(() => true)

export function useFeatureRestriction() {
  const kyc = useKycStore.use.userKycInfo()
  const isFullUser = kyc?.status === KYC_STATUS_ENUM.VERIFIED && kyc.kycTier !== ZorviKycTierEnum.TIER_0
  useFocusEffect(ignoreBack)

  return {
    headerTitle: 'Feature unavailable',
    mainButtonProps: exploreButton,
    list: SERVICES.filter(({ isFull }) => isFullUser || !isFull),
  }
}
