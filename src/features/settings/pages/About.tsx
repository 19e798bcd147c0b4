import { PageLayout } from '@/ui/layout/PageLayout'
import { ItemsList } from '@/ui/lists/ItemsList'
import { useAbout } from './useAbout'

export function About() {
  const { headerTitle, leftButtonProps, secoundList } = useAbout()
  return (
    <PageLayout headerTitle={headerTitle} leftButtonProps={leftButtonProps}>
      <ItemsList list={secoundList} />
    </PageLayout>
  )
}
