import { PageLayout } from '@/ui/layout/PageLayout'
import { ItemsList } from '@/ui/lists/ItemsList'
import { useSocialMedia } from './useSocialMedia'

export function SocialMedia() {
  const { headerTitle, leftButtonProps, secoundList } = useSocialMedia()
  return (
    <PageLayout headerTitle={headerTitle} leftButtonProps={leftButtonProps}>
      <ItemsList list={secoundList} />
    </PageLayout>
  )
}
