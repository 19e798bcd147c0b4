import { StyleSheet } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { storedLogin } from '../login/storedLogin'
import { useFlowParams } from '../useFlowParams'
import { PinScreen } from './PinScreen'
import { useEnterPin } from './useEnterPin'

export function EnterPin() {
  const { loginUserEmail } = useFlowParams<'EnterPin'>()
  const email = storedLogin.email() ?? loginUserEmail
  return email ? <PinLogin /> : <GoBack />
}

function PinLogin() {
  const { forgetLoading, handleForgetPin, ...pinLogin } = useEnterPin()

  return (
    <PinScreen {...pinLogin}>
      <Touchable
        testID="forgetPin"
        disabled={forgetLoading}
        onPress={handleForgetPin}
        activeOpacity={0.6}
        style={[styles.forgetPin, forgetLoading && styles.loading]}
      >
        <Text size={15} weight="medium" color={colors['blue-50']}>
          Forgot my PIN code
        </Text>
      </Touchable>
    </PinScreen>
  )
}

const styles = StyleSheet.create({
  forgetPin: {
    height: calcDesignSize(40),
    justifyContent: 'center',
    paddingHorizontal: space('spacing_20'),
    borderRadius: calcDesignSize(14),
    backgroundColor: colors['blue-5'],
  },
  loading: { opacity: 0.6 },
})
