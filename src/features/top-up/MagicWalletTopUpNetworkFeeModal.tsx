import { Explanation } from '@/features/buy/FeeModals'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

/** What the network costs when the token comes from another chain. */
export function MagicWalletTopUpNetworkFeeModal() {
  const { sourceToken } = useMagicWalletStore.use.topUpState()
  return (
    <Explanation title="Network fee">
      {`We are bridging your ${sourceToken?.symbol ?? ''} to Arbitrum and charging you the gas fee on the Arbitrum network.`}
    </Explanation>
  )
}
