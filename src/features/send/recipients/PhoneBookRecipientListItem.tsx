import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import { getNameInitials } from '@/ui/format/nameInitials'
import { ListItem } from '@/ui/lists/ListItem'
import { CellPicture } from '@/ui/rows/CellPicture'
import { colors } from '@/ui/tokens'
import { AppBadge } from './AppBadge'
import type { RecipientRowProps } from './recipientRow'

interface PhoneBookRecipientListItemProps extends RecipientRowProps {
  phoneBookRecipient: PhoneBookRecipient
}

/** A contact who uses the app. Without a name, the phone number is shown. */
export function PhoneBookRecipientListItem({ phoneBookRecipient, ...row }: PhoneBookRecipientListItemProps) {
  const { name, originalPhoneNumber, profilePictureUrl } = phoneBookRecipient
  return (
    <ListItem
      {...row}
      type="content"
      title={name || originalPhoneNumber}
      subtitle={name ? originalPhoneNumber : undefined}
      leftChild={
        <CellPicture
          imageUrl={profilePictureUrl ?? undefined}
          imageInitials={profilePictureUrl ? undefined : getNameInitials(name)}
          circleColor={colors['blue-5']}
          renderIcon={<AppBadge />}
        />
      }
    />
  )
}
