import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { HostedPageBody } from './HostedPageBody'
import type { useHostedPage } from './useHostedPage'

interface HostedPageScreenProps extends Pick<
  ReturnType<typeof useHostedPage>,
  'hostedPage' | 'triggerSubmitButton'
> {
  headerTitle: string
  subtitle: string
}

/** The provider's page between the app's own title and buttons. */
export const HostedPageScreen = ({
  headerTitle,
  subtitle,
  hostedPage,
  triggerSubmitButton,
}: HostedPageScreenProps) => (
  <PageLayout
    nonAnimatedHeaderTitle={headerTitle}
    subtitle={subtitle}
    disableInputAccessoryView
    leftButtonProps={namedBackButton}
    rightButtonProps={{ text: 'Completed', rightIcon: buttonIcon('check'), onPress: triggerSubmitButton }}
  >
    <HostedPageBody {...hostedPage} title={headerTitle} />
  </PageLayout>
)
