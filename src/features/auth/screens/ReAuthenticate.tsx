import { PageLayout } from '@/ui/layout/PageLayout'
import { Button } from '@/ui/primitives/Button'
import { PinEntry } from '../components/PinEntry'
import { styles } from './EnterPin.styles'
import { useReAuthenticate } from './useReAuthenticate'

export function ReAuthenticate() {
  const {
    headerTitle,
    headerSubtitle,
    loginLoading,
    isReAuthenticateWithSuccessAction,
    handleBackButtonPress,
    ...pinLogin
  } = useReAuthenticate()

  return (
    <PageLayout
      nonAnimatedHeaderTitle={headerTitle}
      subtitle={headerSubtitle}
      enableSafeSpace
      contentContainerStyle={styles.page}
    >
      <PinEntry isLoading={loginLoading} {...pinLogin}>
        {isReAuthenticateWithSuccessAction && (
          <Button
            type="secondary"
            size="s-m"
            buttonText="Back"
            buttonTextSize={15}
            onPress={handleBackButtonPress}
          />
        )}
      </PinEntry>
    </PageLayout>
  )
}
