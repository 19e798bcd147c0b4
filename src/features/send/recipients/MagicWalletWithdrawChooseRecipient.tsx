import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ListItem } from '@/ui/lists/ListItem'
import { LoadingList } from '@/ui/lists/LoadingList'
import { Icon } from '@/ui/primitives/Icon'
import { IconCircle } from '@/ui/primitives/IconCircle'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { AllowAccessContainer } from './AllowAccessContainer'
import { RecipientRow } from './RecipientRow'
import { keysOf } from './recipients'
import { useMagicWalletWithdrawChooseRecipient } from './useMagicWalletWithdrawChooseRecipient'
import { WidgetStateLabel } from './WidgetStateLabel'

/** The page with all recipients whose address the customer doesn't have to type. */
export function MagicWalletWithdrawChooseRecipient() {
  const screen = useMagicWalletWithdrawChooseRecipient()
  const { filteredRecipients, hasPartialAccess } = screen
  const keys = keysOf(filteredRecipients)

  return (
    <PageLayout
      headerTitle={screen.headerTitle}
      leftButtonProps={screen.leftButtonProps}
      searchProps={screen.searchProps}
      scrollEnabled
      hideFooterBackground
    >
      {screen.showTopContainer && (
        <>
          {screen.showEmptyContainer && <NothingFound />}
          <NewWallet onPress={screen.navigateToCryptoWalletFlow} />
        </>
      )}
      {screen.showLoadingList ? (
        <View style={styles.section}>
          <LoadingList />
        </View>
      ) : (
        <>
          {screen.showAllowAccessContainer && (
            <AllowAccessContainer
              isLoadingAllowAccess={screen.isLoadingAllowAccess}
              hasPartialAccess={hasPartialAccess}
              onAllowAccessPress={() =>
                void screen.requestContactsPermission({ fullAccess: hasPartialAccess })
              }
            />
          )}
          {screen.showRecipientsList && (
            <ComponentContainer customStyle={styles.list}>
              {filteredRecipients.map((recipient, index) => (
                <RecipientRow
                  key={keys[index]}
                  recipient={recipient}
                  isLast={index === filteredRecipients.length - 1}
                  onPress={() => screen.onRecipientPressHandler(recipient)}
                />
              ))}
            </ComponentContainer>
          )}
        </>
      )}
      <View style={styles.end} />
    </PageLayout>
  )
}

const NothingFound = () => (
  <View style={styles.nothing}>
    <Icon name="search" size={calcDesignSize(32)} color={colors['grey-60']} />
    <Text size={17} color={colors['grey-60']} textAlign="center">
      No results found in your contacts
    </Text>
  </View>
)

const NewWallet = ({ onPress }: { onPress: () => void }) => (
  <ComponentContainer>
    <ListItem
      title="Crypto wallet"
      subtitle="Send tokens and stable coins"
      leftChild={
        <IconCircle>
          <Icon name="wallet" size={calcDesignSize(20)} color={colors['blue-50']} />
        </IconCircle>
      }
      rightChild={<WidgetStateLabel state="processing" label="Add new" />}
      onPress={onPress}
    />
  </ComponentContainer>
)

const styles = StyleSheet.create({
  section: { marginTop: space('spacing_16') },
  list: { gap: space('spacing_16'), marginTop: space('spacing_16') },
  nothing: { alignItems: 'center', gap: space('spacing_8'), paddingVertical: space('spacing_24') },
  // Space below the last row, so that the search field doesn't cover it.
  end: { height: calcDesignSize(70) },
})
