import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { NumberPad } from './NumberPad'
import { PinDots } from './PinDots'
import { useSetPin, useSetPinParams } from './useSetPin'
import { useTypedPin } from './useTypedPin'

export function SetPin() {
  const { changePinProps, email, otpCode, pinToken } = useSetPinParams()
  const isComplete = typeof changePinProps?.onPinEntered === 'function' || (email && (otpCode || pinToken))
  return isComplete ? <NewPin /> : <GoBack />
}

function NewPin() {
  const { headerTitle, headerSubtitle, leftButtonProps, rightButtonProps, pin, enterPin, deletePin } =
    useSetPin()
  useTypedPin({ pin, enterPin, deletePin })
  return (
    <PageLayout
      headerTitle={headerTitle}
      subtitle={headerSubtitle}
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
      contentContainerStyle={styles.page}
    >
      <View style={styles.entry}>
        <PinDots count={pin.length} />
        <NumberPad pinValue={pin} onChangeValue={enterPin} deletePin={deletePin} />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  entry: {
    flex: 1,
    justifyContent: 'space-evenly',
  },
})
