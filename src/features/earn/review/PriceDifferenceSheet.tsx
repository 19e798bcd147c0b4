import { ParentModal } from '@/ui/modals/ParentModal'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'

interface PriceDifferenceSheetProps {
  isWithdrawFlow: boolean
  /** Symbol of the asset in the wallet. */
  symbol: string
}

/** Explains why a vault that holds a coin credits or pays out slightly more or less. */
export const PriceDifferenceSheet = ({ isWithdrawFlow, symbol }: PriceDifferenceSheetProps) => (
  <ParentModal title={isWithdrawFlow ? 'Withdrawal amount' : 'Deposit amount'}>
    <ComponentContainer>
      <Text size={17}>
        {`Your wallet is performing a trade of ${isWithdrawFlow ? `stETH to ${symbol}` : `${symbol} to stETH`}. The trade will happen at the best price possible, but may result in a few cents lost or gained, depending on the market conditions`}
      </Text>
    </ComponentContainer>
  </ParentModal>
)
