import { StyleSheet, View } from 'react-native'
import { shownPersonalInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { Badge } from '@/ui/labels/Badge'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { cardStyle } from './cardStyle'
import { PersonalData } from './PersonalData'

/** Shown during the review: the submitted data, and a note that the app will notify the customer of the result. */
export function Almost() {
  const kyc = useKycStore.use.userKycInfo()
  return (
    <View style={styles.body}>
      <View style={cardStyle}>
        <Icon name="bell" size={calcDesignSize(24)} color={colors['blue-50']} />
        <Text size={17} style={styles.text}>
          We will notify you when your identity is verified
        </Text>
      </View>
      <PersonalData
        info={kyc?.stagedData?.fixedInfo ?? shownPersonalInfo(kyc)}
        badge={<Badge text="In review" color={colors['blue-50']} />}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  body: { gap: calcDesignSize(24), marginTop: calcDesignSize(24) },
  text: { flex: 1 },
})
