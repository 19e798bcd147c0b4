import { StyleSheet, View } from 'react-native'
import { AppBadge } from '@/features/send/recipients/AppBadge'
import { ListItem } from '@/ui/lists/ListItem'
import { getImageUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { calcDesignSize } from '@/ui/tokens'

interface NoContactInfoListItemProps {
  /** The app has no access to the contacts, so it can't know whether this person is one of them. */
  isBlurred: boolean
  loading: boolean
}

/** The other side of a transfer, if it is not one of the customer's contacts. */
export const NoContactInfoListItem = ({ isBlurred, loading }: NoContactInfoListItemProps) => (
  <ListItem
    type="content"
    title="No contact info"
    subtitle={isBlurred || loading ? '+00 000 000 000' : undefined}
    titleWeight={isBlurred ? undefined : 'regular'}
    titleStyle={!isBlurred && styles.italic}
    blurText={isBlurred}
    loading={loading}
    leftChild={
      <View>
        <Image
          source={{ uri: getImageUrl('no-contact-info-avatar') }}
          width={40}
          height={40}
          style={styles.picture}
        />
        <AppBadge />
      </View>
    }
  />
)

const styles = StyleSheet.create({
  picture: { borderRadius: calcDesignSize(20) },
  italic: { fontStyle: 'italic' },
})
