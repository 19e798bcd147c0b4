import { StyleSheet, View } from 'react-native'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize } from '@/ui/tokens'
import { friendCell } from './Invitees'
import { StepsContainer } from './StepsContainer'
import { useProgressOfReferral } from './useProgressOfReferral'

/** The progress of an invited friend. A link brings only a string, so the page goes back. */
export function ProgressOfReferral() {
  const { item } = useRouteParams<'ProgressOfReferral'>()
  return isRecord(item) ? <FriendsProgress /> : <GoBack />
}

function FriendsProgress() {
  const { headerTitle, mainButtonProps, item } = useProgressOfReferral()
  return (
    <PageLayout modalProps={{ headerTitle }} mainButtonProps={mainButtonProps} hideFooterBackground>
      <View style={styles.spread}>
        <ComponentContainer handleBorderAndSpacing>
          <CellItem index={0} length={1} handleBorderAndSpacing {...friendCell(item)} hideArrow />
        </ComponentContainer>
        <StepsContainer selectedStep={item.stepsDone} />
        <View style={styles.end} />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  spread: { flex: 1, justifyContent: 'space-between' },
  end: { height: calcDesignSize(50) },
})
