import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { useFlowParams } from '../useFlowParams'
import { NumberPad } from './NumberPad'
import { PinDots } from './PinDots'
import { useChangePin, type ChangePinProps } from './useChangePin'
import { useCreatePin, type CreatePinParams } from './useCreatePin'

/** For the first PIN of a new customer, a PIN after a reset, or the new PIN of a signed-in customer. */
export type SetPinParams = CreatePinParams | { changePinProps: ChangePinProps }

export function SetPin() {
  const {
    changePinProps,
    email,
    otpCode,
    pinToken,
  }: Partial<CreatePinParams & { changePinProps: ChangePinProps }> = useFlowParams<'SetPin'>()
  if (typeof changePinProps?.onPinEntered === 'function') return <ChangePin {...changePinProps} />
  if (email && (otpCode || pinToken)) return <CreatePin email={email} otpCode={otpCode} pinToken={pinToken} />
  return <GoBack />
}

const CreatePin = (params: CreatePinParams) => <NewPin {...useCreatePin(params)} />

const ChangePin = (props: ChangePinProps) => <NewPin {...useChangePin(props)} />

type NewPinProps = ReturnType<typeof useCreatePin>

const NewPin = ({
  headerTitle,
  headerSubtitle,
  leftButtonProps,
  rightButtonProps,
  pin,
  enterPin,
  deletePin,
}: NewPinProps) => (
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

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  entry: {
    flex: 1,
    justifyContent: 'space-evenly',
  },
})
