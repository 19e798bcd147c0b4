import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { shippingInfoMap } from './shippingInfo'
import { CardDeliveryDetails, deliveryRows, isReceiptStored } from './CardDeliveryDetails'
import { isDelivered, openDelivery } from './cardState'
import { Notifications } from './Notifications'

/** Above the selected card: the status of its delivery, or a button to reset its password. */
export function SelectedCardBanner({ card }: { card: UserCard }) {
  const showModalWithComponent = useBottomSheetModal.use.showModalWithComponent()
  const [isReceiptConfirmed, setReceiptConfirmed] = useState(isReceiptStored)
  // When the customer links a card on another screen, that also confirms the receipt.
  useOnFocus(() => setReceiptConfirmed(isReceiptStored()))
  const status = openDelivery(card, isReceiptConfirmed)

  if (status) {
    const openDeliveryDetails = () =>
      showModalWithComponent(
        <CardDeliveryDetails
          {...deliveryRows(card)}
          isPhysicalCardDelivered={isDelivered(card)}
          setIsPhysicalCardDeliveryConfirmed={setReceiptConfirmed}
        />,
      )
    return (
      <Notifications
        key={card.id}
        info={shippingInfoMap[status]}
        onPress={openDeliveryDetails}
        customStyle={styles.fill}
      />
    )
  }
  return (
    <Touchable
      style={[styles.fill, styles.row]}
      onPress={() => navigate(ROUTES.SET_STATIC_PASSWORD, { selectedCard: card })}
    >
      <Text size={17}>Forgot Static Password?</Text>
      <Text size={17} color={colors['blue-50']}>
        Reset
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: calcDesignSize(16),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
})
