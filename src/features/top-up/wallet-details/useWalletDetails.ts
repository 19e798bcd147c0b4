import { useState } from 'react'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { goBack } from '@/services/navigation/navigate'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { colors } from '@/ui/tokens'
import { WalletDetailsType } from '../walletTypes'

const leftButtonProps: PageLayoutButtonProps = {
  text: 'Back',
  leftIcon: buttonIcon('chevron-left', 'grey-90'),
  buttonTextColor: colors['grey-90'],
  onPress: goBack,
}

/** Verified customers see the bank tab first, because all but those of tier 0 have an account for bank transfers. */
export function useWalletDetails() {
  const isVerified = useKycStore.use.userKycInfo()?.status === 'VERIFIED'
  const [selectedDetailType, onWalletDetailsOptionPressHandler] = useState<string>(
    isVerified ? WalletDetailsType.BANK : WalletDetailsType.CRYPTO,
  )
  return {
    leftButtonProps,
    selectedDetailType,
    onWalletDetailsOptionPressHandler,
    isBankSelected: selectedDetailType === WalletDetailsType.BANK,
  }
}
