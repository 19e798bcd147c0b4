import type { ReactNode } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize } from '@/ui/tokens'

const line = { width: calcDesignSize(200), height: calcDesignSize(22), borderRadius: calcDesignSize(4) }

/** Shows a placeholder instead of its content until the app's own wallet exists. */
export function PlaceholderUntilWallet({ children }: { children: ReactNode }) {
  const hasWallet = useMagicWalletStore.use.userMagicWallet() !== null
  return hasWallet ? children : <SkeletonPlaceholder styleProps={line} />
}
