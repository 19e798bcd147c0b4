import { Explanation } from '@/features/buy/FeeModals'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

/** Explains the network fee for a token that comes from another chain. */
export function MagicWalletTopUpNetworkFeeModal() {
  const { sourceToken } = useMagicWalletStore.use.topUpState()
  return (
    <Explanation title="Network fee">
      {`We are bridging your ${sourceToken?.symbol ?? ''} to Arbitrum and charging you the gas fee on the Arbitrum network.`}
    </Explanation>
  )
}
