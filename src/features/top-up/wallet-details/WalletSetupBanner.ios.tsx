import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { MagicWalletBanner } from '../MagicWalletBanner'
import { useGoToKycForm } from './useGoToKycForm'

export function WalletSetupBanner() {
  const hasWallet = useMagicWalletStore.use.userMagicWallet() !== null
  const goToKycForm = useGoToKycForm()
  if (hasWallet) return null
  return (
    <MagicWalletBanner
      title="Getting things ready"
      subtitle="Verify your identity while you wait."
      onPress={goToKycForm}
    />
  )
}
