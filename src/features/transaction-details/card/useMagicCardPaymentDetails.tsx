import { useState } from 'react'
import { Badge } from '@/ui/labels/Badge'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { getIconUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { colors, space } from '@/ui/tokens'
import { purchase } from './cardPaymentContent'
import { useCardPayment } from './useCardPayment'

const Timeline = () => (
  <Badge
    type="large"
    text="Timeline"
    textSize={15}
    color={colors['grey-60']}
    backgroundColor={colors['grey-20']}
    leftChild={
      <Image
        source={{ uri: getIconUrl('transactions-status-icons/Calendar') }}
        width={18}
        height={18}
        style={{ marginRight: space('spacing_4') }}
      />
    }
  />
)

export function useMagicCardPaymentDetails() {
  const payment = useCardPayment(purchase)
  const { transactionInfo } = payment
  const [showInfromationModal, setShowInfromationModal] = useState<InfromationModalContent>()
  return {
    ...payment,
    headerTitle: transactionInfo.direction === 'CREDIT' ? 'Refund' : 'Purchase',
    revertedCollapseCardProps:
      transactionInfo.transactionStepsStatus === 'REVERTED'
        ? { leftChild: <Timeline />, disableCollapse: false, transactionInfoDetails: transactionInfo }
        : undefined,
    showInfromationModal,
    setShowInfromationModal,
  }
}
