import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

interface OrderButtonsProps {
  onSell: () => void
  /** Undefined if the asset can't be bought. */
  onBuy?: () => void
}

export const OrderButtons = ({ onSell, onBuy }: OrderButtonsProps) => (
  <>
    <Button
      type="secondary"
      size="large"
      fullWidth
      buttonText="Sell"
      buttonTextSize={17}
      rightIcon={buttonIcon('arrow-up-right', 'blue-50')}
      onPress={onSell}
      testID="magic-wallet-trading-asset-details-sell-button"
    />
    {onBuy && (
      <Button
        type="primary"
        size="large"
        fullWidth
        buttonText="Buy"
        buttonTextSize={17}
        rightIcon={buttonIcon('arrow-down-left')}
        onPress={onBuy}
        testID="magic-wallet-trading-asset-details-buy-button"
      />
    )}
  </>
)
