import { View } from 'react-native'
import { getImageUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { colors } from '@/ui/tokens'
import { styles } from './restrictions.styles'
import { RestrictionSheet } from './RestrictionSheet'
import { useEeaRestrictionModal } from './useEeaRestrictionModal'

const explanation =
  'You’ve been added to your country’s waitlist and will be notified as soon as we launch this feature there\n\n' +
  'You can still explore the app, use other features and register interest in our upcoming launches'

export function EeaRestrictionModal() {
  const { headerTitle, mainButtonProps } = useEeaRestrictionModal()
  return (
    <RestrictionSheet mainButtonProps={mainButtonProps}>
      <Text size={28} weight="semi-bold" role="heading">
        {headerTitle}
      </Text>
      <View style={styles.earth}>
        <Image source={{ uri: getImageUrl('EeaRestrictionEarth') }} width={380} height={240} />
      </View>
      <Text size={20} weight="semi-bold" textAlign="center" style={styles.centred}>
        This feature is not available for you
      </Text>
      <Text size={17} textAlign="center" color={colors['grey-70']}>
        {explanation}
      </Text>
    </RestrictionSheet>
  )
}
