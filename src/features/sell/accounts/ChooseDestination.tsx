import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ListItem } from '@/ui/lists/ListItem'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { saleOf } from '../sale'
import { BankCards } from './BankCard'
import { useChooseDestination } from './useChooseDestination'

/** Here the customer chooses the bank account that gets the money of the sale. */
export function ChooseDestination() {
  return saleOf(useRouteParams<'ChooseDestination'>()) ? <Destinations /> : <GoBack />
}

function Destinations() {
  const { bottom } = useSafeAreaInsets()
  const { listData, externalBanksIsLoading, ...screen } = useChooseDestination()
  return (
    <PageLayout
      headerTitle={screen.headerTitle}
      leftButtonProps={screen.leftButtonProps}
      rightButtonProps={screen.rightButtonProps}
      searchProps={screen.searchProps}
      scrollEnabled
    >
      <View style={styles.body}>
        <Text size={20} weight="semi-bold" role="heading">
          Linked bank accounts
        </Text>
        {externalBanksIsLoading ? (
          <View style={styles.skeletons}>
            <SkeletonPlaceholder styleProps={styles.skeleton} />
            <SkeletonPlaceholder styleProps={styles.skeleton} />
          </View>
        ) : (
          listData.length > 0 && (
            <BankCards
              accounts={listData}
              selectedId={screen.selectedBank?.id}
              onPress={screen.setSelectedBank}
            />
          )
        )}
        <View>
          <ComponentContainer>
            <ListItem
              type="content"
              title="Send to a new bank account"
              subtitle="Create a new bank recipient, with your bank account details"
              leftChild={<Icon name="plus" size={calcDesignSize(24)} color={colors['blue-50']} />}
              showArrow
              onPress={screen.handleHandleAddBank}
            />
          </ComponentContainer>
        </View>
        <View style={{ height: bottom + calcDesignSize(108) }} />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  body: { gap: space('spacing_16'), marginTop: space('spacing_20') },
  skeletons: { gap: space('spacing_8') },
  skeleton: { width: '100%', height: calcDesignSize(84), borderRadius: calcDesignSize(20) },
})
