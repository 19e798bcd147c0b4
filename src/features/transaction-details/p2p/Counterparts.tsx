import { View } from 'react-native'
import { OwnWallet } from '@/features/send/recipients/OwnWallet'
import { PhoneBookRecipientListItem } from '@/features/send/recipients/PhoneBookRecipientListItem'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { calcDesignSize, colors } from '@/ui/tokens'
import { amountWithSymbol, formatOf } from '../common/detailTexts'
import { TotalLine } from '@/ui/rows/TotalLine'
import { CellInfo } from './CellInfo'
import type { Counterpart } from './counterparts'
import { styles } from './MagicP2PDetails.styles'
import { NoContactInfoListItem } from './NoContactInfoListItem'
import type { useMagicP2PDetails } from './useMagicP2PDetails'

type Details = ReturnType<typeof useMagicP2PDetails>

/** The sender and the recipient, by their names in the customer's contacts. */
export function Counterparts(details: Details) {
  const { transactionInfo, hasPartialAccess, requestContactsPermission } = details
  const code = transactionInfo.digitalAssetEquivalent?.symbol
  return (
    <View style={styles.section}>
      <Text size={20} weight="semi-bold" role="heading">
        Payment details
      </Text>
      {details.showAllowAccessBanner && (
        <CellInfo
          title={hasPartialAccess ? 'Partial contacts access' : 'No contacts access'}
          actionText="Allow access"
          leftChild={<Icon name="users" size={calcDesignSize(24)} color={colors['grey-70']} />}
          onPress={() => void requestContactsPermission({ fullAccess: hasPartialAccess })}
        />
      )}
      <Side label="From" side={details.from} {...details} />
      <Side label="To" side={details.to} {...details} />
      <ComponentContainerList
        list={details.p2pTransactionDetailsList}
        footerChild={
          <TotalLine
            label={`Total ${details.totalSummaryPostfix}`}
            value={amountWithSymbol(transactionInfo.mainAmount, code, formatOf(transactionInfo))}
          />
        }
      />
    </View>
  )
}

interface SideProps extends Pick<Details, 'accessRequired' | 'loadingRecipient'> {
  label: string
  side: Counterpart
}

const Side = ({ label, side, accessRequired, loadingRecipient }: SideProps) => (
  <ComponentContainer customStyle={styles.side}>
    <Text size={17} color={colors['grey-60']}>
      {label}
    </Text>
    <View style={styles.sideView}>
      {side.isOwnWallet ? (
        <OwnWallet />
      ) : side.contact ? (
        <PhoneBookRecipientListItem phoneBookRecipient={side.contact} disabled loading={loadingRecipient} />
      ) : (
        <NoContactInfoListItem isBlurred={accessRequired} loading={loadingRecipient} />
      )}
    </View>
  </ComponentContainer>
)
