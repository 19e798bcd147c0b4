import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { formatDate } from '@/ui/format/dates'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space, type ColorKey } from '@/ui/tokens'
import { CollapseCard } from '../common/CollapseCard'
import { openInExplorer } from '../common/explorer'

interface RevertedCollapseCardProps extends Pick<
  ComponentProps<typeof CollapseCard>,
  'leftChild' | 'rightChild' | 'disableCollapse' | 'onExpand'
> {
  transactionInfoDetails: TransactionGroup
}

/** For a card payment that the merchant never claimed: when the money left the wallet, and when it came back. */
export const RevertedCollapseCard = ({
  transactionInfoDetails: group,
  ...card
}: RevertedCollapseCardProps) => (
  <CollapseCard {...card}>
    <View style={styles.movements}>
      <Movement
        icon="credit-card"
        color="grey-60"
        title="Payment"
        time={group.createdAt}
        hash={group.onchainTransactionHash}
      />
      <Movement
        icon="undo-2"
        color="primary-black"
        title="Reversal"
        time={group.updatedAt}
        hash={group.reversalOnchainTransactionHash}
      />
    </View>
  </CollapseCard>
)

interface MovementProps {
  icon: IconName
  color: ColorKey
  title: string
  time?: string
  hash?: string
}

const Movement = ({ icon, color, title, time, hash }: MovementProps) => (
  <View style={styles.movement}>
    <Icon name={icon} size={calcDesignSize(24)} color={colors[color]} />
    <View style={styles.texts}>
      <Text size={17} weight="semi-bold" color={colors['grey-60']}>
        {title}
      </Text>
      <Text size={15} color={colors['grey-60']}>
        {time ? formatDate(time, 'MMM DD, hh:mmA') : ''}
      </Text>
    </View>
    {!!hash && (
      <Touchable role="link" hitSlop={10} onPress={() => openInExplorer(hash)} style={styles.link}>
        <Icon name="external-link" size={calcDesignSize(14)} color={colors['blue-50']} />
        <Text size={15} color={colors['blue-50']}>
          Arbiscan
        </Text>
      </Touchable>
    )}
  </View>
)

const styles = StyleSheet.create({
  movements: { gap: calcDesignSize(12) },
  movement: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  texts: { flex: 1, gap: calcDesignSize(4) },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_4'),
    paddingHorizontal: calcDesignSize(10),
    paddingVertical: calcDesignSize(2),
    borderRadius: calcDesignSize(14),
    backgroundColor: colors['blue-5'],
  },
})
