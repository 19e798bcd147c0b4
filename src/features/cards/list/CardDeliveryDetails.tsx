import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import { StyleSheet, View } from 'react-native'
import type { CardShippingAddress, UserCard } from '@/features/customer/cards/cardModel'
import { supportChat } from '@/platform/supportChat'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { getCountryName } from '@/ui/format/countryNames'
import { Badge } from '@/ui/labels/Badge'
import { GrabHandle } from '@/ui/modals/GrabHandle'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainerList, type ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { calcDesignSize, colors } from '@/ui/tokens'
import { shippingInfoMap } from './shippingInfo'

const { physicalCardDeliveriedConfirmation } = LOCAL_STORAGE_KEYS.insecure

export const isReceiptStored = () => Boolean(secureStorage.get(physicalCardDeliveriedConfirmation))

const addressText = ({ street, city, state, postcode, country }: CardShippingAddress = {}) =>
  [street, city, state, postcode, getCountryName(country)].filter(Boolean).join('\n')

/** The rows that `CardDeliveryDetails` shows for a card. */
export function deliveryRows({ shippingDetails }: UserCard) {
  const { status = 'CREATED', address } = shippingDetails ?? {}
  const { actionText, actionColor, actionBackgroundColor } = shippingInfoMap[status]
  const badge = (
    <Badge
      type="large"
      text={actionText}
      textSize={15}
      color={actionColor}
      backgroundColor={actionBackgroundColor}
    />
  )
  return {
    shippingList: [{ label: 'Address', value: addressText(address) }],
    statusList: [{ label: 'Status', valueChild: badge }],
  }
}

interface CardDeliveryDetailsProps {
  shippingList: ContainerListRow[]
  statusList: ContainerListRow[]
  isPhysicalCardDelivered: boolean
  setIsPhysicalCardDeliveryConfirmed: (isConfirmed: boolean) => void
}

/** Address and status of a card's delivery. `showModalWithComponent` shows it. */
export function CardDeliveryDetails({
  shippingList,
  statusList,
  isPhysicalCardDelivered,
  setIsPhysicalCardDeliveryConfirmed,
}: CardDeliveryDetailsProps) {
  const { dismissAll } = useSheets()

  function confirm() {
    setIsPhysicalCardDeliveryConfirmed(true)
    secureStorage.set(physicalCardDeliveriedConfirmation, new Date().toISOString())
    dismissAll()
  }
  function askForHelp() {
    dismissAll()
    supportChat.open()
  }

  return (
    <View style={styles.sheet}>
      <GrabHandle />
      <View>
        <ComponentContainerList labelName="Delivery details" {...titleOnly} list={shippingList} />
      </View>
      <ComponentContainerList list={statusList} />
      {isPhysicalCardDelivered && (
        <>
          <Button
            type="primary"
            buttonText="Confirm card received"
            buttonTextSize={17}
            rightIcon={buttonIcon('check')}
            onPress={confirm}
          />
          <Text size={17} color={colors['blue-50']} textAlign="center" onPress={askForHelp}>
            I have not received my card yet
          </Text>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {
    padding: calcDesignSize(16),
    paddingBottom: calcDesignSize(40),
    gap: calcDesignSize(16),
  },
})
