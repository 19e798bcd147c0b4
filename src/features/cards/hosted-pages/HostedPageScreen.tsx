import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { HostedPageLogic } from './createHostedPage'
import { HostedPageBody } from './HostedPageBody'

interface HostedPageScreenProps extends HostedPageLogic {
  headerTitle: string
  subtitle: string
}

/** The card provider's page with the app's own title and buttons around it. */
export const HostedPageScreen = ({
  headerTitle,
  subtitle,
  hostedPage,
  triggerSubmitButton,
  tryAgain,
}: HostedPageScreenProps) => (
  <PageLayout
    nonAnimatedHeaderTitle={headerTitle}
    subtitle={subtitle}
    disableInputAccessoryView
    leftButtonProps={namedBackButton}
    rightButtonProps={
      tryAgain
        ? { text: 'Try again', onPress: tryAgain }
        : { text: 'Completed', rightIcon: buttonIcon('check'), onPress: triggerSubmitButton }
    }
  >
    <HostedPageBody {...hostedPage} title={headerTitle} />
  </PageLayout>
)
