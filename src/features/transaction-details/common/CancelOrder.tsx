import { View } from 'react-native'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

/** The button below an order that still waits for the customer's transfer. */
export const CancelOrder = ({ onPress, isLoading }: { onPress: () => void; isLoading?: boolean }) => (
  <View style={{ flexDirection: 'row' }}>
    <Button
      type="primary-red"
      fullWidth
      buttonText="Cancel order"
      buttonTextSize={17}
      rightIcon={buttonIcon('circle-x', 'red-50')}
      loading={isLoading}
      onPress={onPress}
    />
  </View>
)
