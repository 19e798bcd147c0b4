import { ItemsList } from '@/ui/lists/ItemsList'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { useCollectedKycInfo } from './useCollectedKycInfo'
import { useAddGender, type GenderlessCardInfo } from './useAddGender'

export function AddGender() {
  const collectedKycInfo = useCollectedKycInfo<GenderlessCardInfo>()
  return collectedKycInfo ? <Gender collectedKycInfo={collectedKycInfo} /> : <GoBack />
}

function Gender({ collectedKycInfo }: { collectedKycInfo: GenderlessCardInfo }) {
  const { headerTitle, leftButtonProps, rightButtonProps, genderList } = useAddGender({ collectedKycInfo })
  return (
    <PageLayout
      nonAnimatedHeaderTitle={headerTitle}
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
    >
      <ItemsList list={genderList} />
    </PageLayout>
  )
}
