import type { ReactNode } from 'react'
import { View } from 'react-native'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { CollapseCard } from '../common/CollapseCard'
import { detailDate } from '../common/detailTexts'
import { DetailsPage, Headline } from '../common/DetailsPage'
import { TotalLine } from '@/ui/rows/TotalLine'
import { CardPreview } from './CardPreview'
import type { useCardPayment } from './useCardPayment'

interface CardPaymentPageProps extends ReturnType<typeof useCardPayment> {
  headerTitle: string
  /** Shown below the status. */
  children?: ReactNode
}

/** The details page of card purchases and cash withdrawals: the status, the merchant, the card and the costs. */
export const CardPaymentPage = ({ children, ...details }: CardPaymentPageProps) => (
  <DetailsPage headerTitle={details.headerTitle} scrollViewRef={details.scrollViewRef}>
    <Headline
      amount={details.amount}
      date={detailDate(details.transactionInfo.createdAt)}
      isUndone={details.isDeclinedOrReverted}
    />
    <View>
      <CollapseCard {...details.collapseCardProps} />
      {children}
      <ComponentContainer>
        {details.locationList.map((row, index) => (
          <CardPreview key={index} {...row} index={index} />
        ))}
        {details.locationMapComponent}
      </ComponentContainer>
    </View>
    <View>
      <ComponentContainer labelName="Payment details" {...titleOnly}>
        {details.cardInfoList.map((row, index) => (
          <CardPreview key={index} {...row} index={index} />
        ))}
      </ComponentContainer>
    </View>
    <ComponentContainerList
      list={details.paymentDetailsList}
      footerChild={<TotalLine {...details.total} />}
    />
  </DetailsPage>
)
