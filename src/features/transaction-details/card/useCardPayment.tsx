import { StyleSheet } from 'react-native'
import { useUserCardsApi } from '@/features/cards/cardsApi'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { MISSING } from '../common/detailTexts'
import { goBackThen } from '@/services/navigation/goBackThen'
import { usePolledTransaction } from '../common/usePolledTransaction'
import { MapView } from '../map/MapView'
import { useLocationCoordinates } from '../map/useLocationCoordinates'
import { cardPaymentContent, type CardPaymentTexts } from './cardPaymentContent'
import type { CardPreviewProps } from './CardPreview'

const MAP_HEIGHT = 150

const GoToCard = () => (
  <Touchable onPress={() => goBackThen(() => navigate(ROUTES.Cards))} hitSlop={10} style={styles.link}>
    <Text size={17} color={colors['blue-50']}>
      Go to card
    </Text>
    <Icon name="chevron-right" size={calcDesignSize(16)} color={colors['blue-50']} />
  </Touchable>
)

/** The part that the hooks for purchases and for cash withdrawals share. */
export function useCardPayment(texts: CardPaymentTexts) {
  const polled = usePolledTransaction()
  const { params, transactionInfo } = polled
  const { data: cards, isLoading } = useUserCardsApi({ onErrorHandler: useThrottledError() })
  const card = cards.find(({ id }) => id !== undefined && id === transactionInfo.cardId)
  const { data: place } = useLocationCoordinates(params.merchantLocation || transactionInfo.merchantLocation)

  const locationList: CardPreviewProps[] = [
    { icon: <Icon name="store" />, title: transactionInfo.merchantName || MISSING },
    { icon: <Icon name="map-pin" />, title: transactionInfo.merchantLocation || MISSING },
  ]
  const cardInfoList: CardPreviewProps[] = [
    {
      icon: <Icon name="credit-card" />,
      title: ['••', card?.maskedPan].filter(Boolean).join(' '),
      isLoading,
      rightChild: <GoToCard />,
    },
  ]

  return {
    ...polled,
    ...cardPaymentContent(transactionInfo, texts),
    locationList,
    locationMapComponent:
      place?.latitude && place.longitude ? <MapView {...place} height={MAP_HEIGHT} /> : null,
    cardInfoList,
  }
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_2') },
})
