import { View } from 'react-native'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { colors } from '@/ui/tokens'
import { CollapseCard } from '../common/CollapseCard'
import { detailDate, headline } from '../common/detailTexts'
import { DetailsPage, Headline } from '../common/DetailsPage'
import { instantTransfer, TransferHead } from '../common/TransferHead'
import { TotalLine } from '@/ui/rows/TotalLine'
import { Counterparts } from './Counterparts'
import { styles } from './MagicP2PDetails.styles'
import { useMagicP2PDetails } from './useMagicP2PDetails'

/** The details of a transfer between two users of the app. */
export function MagicP2PDetails() {
  const details = useMagicP2PDetails()
  const { transactionInfo, direction } = details

  return (
    <DetailsPage scrollViewRef={details.scrollViewRef}>
      <Headline
        title={details.transactionDirectionTitle}
        amount={headline(direction.operator, transactionInfo, formatFractionBasedOnDecimals)}
        date={detailDate(transactionInfo.createdAt)}
      />
      <View>
        <CollapseCard {...details.collapseCardProps} />
        {!!transactionInfo.note && (
          <ComponentContainer customStyle={styles.note}>
            <Text size={17} color={colors['grey-60']}>
              Note
            </Text>
            <Text size={17}>{transactionInfo.note}</Text>
          </ComponentContainer>
        )}
      </View>
      {details.isNewP2PSendFlowEnabled ? <Counterparts {...details} /> : <Addresses {...details} />}
    </DetailsPage>
  )
}

/** The sender and the recipient, by the addresses of their wallets. */
function Addresses({
  transactionInfo,
  transactionInfoFirstList,
  paymentDetailsList,
}: ReturnType<typeof useMagicP2PDetails>) {
  return (
    <>
      <View>
        <ComponentContainerList
          labelName="Payment details"
          {...titleOnly}
          headerChild={<TransferHead {...instantTransfer} />}
          list={transactionInfoFirstList}
        />
      </View>
      <ComponentContainerList
        list={paymentDetailsList}
        footerChild={<TotalLine value={headline('', transactionInfo)} />}
      />
    </>
  )
}
