import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { colors, space } from '@/ui/tokens'
import { OtpInput } from './OtpInput'

interface OtpFormProps {
  code: string
  setCode: (code: string) => void
  /** Called each time the code is complete. */
  confirm: (code: string) => void
  isBusy: boolean
  /** Seconds until the customer can request another code. */
  countDown: number
}

/** The content of the screens on which the customer enters a one-time code. */
export const OtpForm = ({ code, setCode, confirm, isBusy, countDown }: OtpFormProps) => (
  <View style={styles.entry}>
    <OtpInput value={code} onChange={setCode} onFull={confirm} disabled={isBusy} />
    <Text size={15} color={colors['grey-60']} textAlign="center" testID="resend-line">
      {`Didn’t receive a code? Resend ${countDown > 0 ? `in 00:${countDown}` : 'now'}`}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  entry: {
    gap: space('spacing_24'),
    marginTop: space('spacing_24'),
  },
})
