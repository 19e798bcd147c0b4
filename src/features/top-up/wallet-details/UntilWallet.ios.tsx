import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { LightBlur } from '@/ui/primitives/LightBlur'

/** What belongs to the app's own wallet stands under a blur before there is one. */
export function UntilWallet({ children }: { children: ReactNode }) {
  const hasWallet = useMagicWalletStore.use.userMagicWallet() !== null
  return (
    <View>
      {children}
      {!hasWallet && <LightBlur amount={5} />}
    </View>
  )
}
