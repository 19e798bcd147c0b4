import { StyleSheet, View } from 'react-native'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { Badge } from '@/ui/labels/Badge'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { IconCircle } from '@/ui/primitives/IconCircle'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { DashedLine } from '@/ui/rows/DashedLine'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'
import { usePlasticCardReviewOrder } from './usePlasticCardReviewOrder'

export function PlasticCardReviewOrder() {
  const { cardInfo, deliveryDetails } = useRouteParams<'PLASTIC_CARD_REVIEW_ORDER'>()
  return isRecord(cardInfo) && isRecord(deliveryDetails) ? <Review /> : <GoBack />
}

function Review() {
  const { cardInfo, addressList, cardInfoList, total, isOrdering, order } = usePlasticCardReviewOrder()
  return (
    <PageLayout
      headerTitle="Review order"
      scrollEnabled
      leftButtonProps={namedBackButton}
      rightButtonProps={{
        text: 'Order card',
        rightIcon: buttonIcon('arrow-right'),
        isPayment: true,
        isLoading: isOrdering,
        onPress: order,
      }}
    >
      <View style={styles.cards}>
        <ComponentContainer customStyle={styles.product}>
          <IconCircle>
            <Icon name="credit-card" size={calcDesignSize(24)} color={colors['blue-50']} />
          </IconCircle>
          <Text size={17} weight="bold" style={styles.name}>
            {cardInfo.name}
          </Text>
          <Badge text="Plastic" color={colors['grey-60']} backgroundColor={colors['grey-20']} />
          <View style={styles.gap} />
          <Badge text={cardInfo.prompt} color={colors['blue-50']} backgroundColor={colors['blue-5']} />
        </ComponentContainer>
        <ComponentContainerList
          list={addressList}
          footerChild={
            <Text size={13} color={colors['grey-50']} textAlign="right" style={styles.note}>
              This address is not editable at the moment
            </Text>
          }
        />
        <ComponentContainerList
          list={cardInfoList}
          footerChild={
            <>
              <DashedLine customStyle={styles.dashes} />
              <View style={styles.total}>
                <Text size={17} color={colors['grey-60']}>
                  Total
                </Text>
                <Text size={17} style={figureFont} testID="Total-value">
                  {total}
                </Text>
              </View>
            </>
          }
        />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  cards: { gap: space('spacing_8') },
  product: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  name: { flexShrink: 1 },
  gap: { flex: 1 },
  note: { fontStyle: 'italic', marginTop: space('spacing_8') },
  dashes: { marginVertical: space('spacing_12') },
  total: { flexDirection: 'row', justifyContent: 'space-between' },
})
