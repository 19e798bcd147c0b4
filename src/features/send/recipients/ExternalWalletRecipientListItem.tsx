import { StyleSheet, View } from 'react-native'
import { trimWalletAddress } from '@/ui/format/numbers'
import { ListItem } from '@/ui/lists/ListItem'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { RecipientRowProps } from './recipientRow'

interface ExternalWalletRecipientListItemProps extends RecipientRowProps {
  walletName: string
  walletAddress?: string | null
}

/** A wallet outside the app. */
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
      <View style={styles.circle}>
        <Icon name="wallet" size={calcDesignSize(20)} color={colors['green-60']} />
      </View>
    }
  />
)

const styles = StyleSheet.create({
  circle: {
    width: calcDesignSize(40),
    height: calcDesignSize(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['green-10'],
  },
})
