import { trimWalletAddress } from '@/ui/format/numbers'
import { ListItem } from '@/ui/lists/ListItem'
import { Icon } from '@/ui/primitives/Icon'
import { IconCircle } from '@/ui/primitives/IconCircle'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { RecipientRowProps } from './recipientRow'

interface ExternalWalletRecipientListItemProps extends RecipientRowProps {
  walletName: string
  walletAddress?: string | null
}

/** A recipient's wallet outside the app. */
export const ExternalWalletRecipientListItem = ({
  walletName,
  walletAddress,
  ...row
}: ExternalWalletRecipientListItemProps) => (
  <ListItem
    {...row}
    type="content"
    title={walletName}
    subtitle={trimWalletAddress(walletAddress, 6, 4)}
    leftChild={
      <IconCircle background="green-10">
        <Icon name="wallet" size={calcDesignSize(20)} color={colors['green-60']} />
      </IconCircle>
    }
  />
)
