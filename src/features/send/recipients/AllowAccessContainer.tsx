import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface AllowAccessContainerProps {
  onAllowAccessPress: () => void
  isLoadingAllowAccess: boolean
  hasPartialAccess: boolean
}

/** Asks for access to the contacts that the app can't read yet. */
export const AllowAccessContainer = ({
  onAllowAccessPress,
  isLoadingAllowAccess,
  hasPartialAccess,
}: AllowAccessContainerProps) => (
  <View style={styles.box}>
    <Icon name="users" size={calcDesignSize(32)} color={colors['grey-60']} />
    <Text size={17} weight="semi-bold" textAlign="center">
      {hasPartialAccess ? 'Partial contacts access' : 'No contacts access'}
    </Text>
    <Text size={15} color={colors['grey-60']} textAlign="center">
      Allow access to contacts in your phone Settings
    </Text>
    <Button
      type="primary"
      size="x-small"
      buttonText={hasPartialAccess ? 'Allow full access' : 'Allow access'}
      rightIcon={buttonIcon('arrow-right')}
      loading={isLoadingAllowAccess}
      onPress={onAllowAccessPress}
      buttonCustomStyle={styles.button}
    />
  </View>
)

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: space('spacing_6'), paddingVertical: space('spacing_24') },
  button: { width: 'auto', marginTop: space('spacing_8'), paddingHorizontal: space('spacing_16') },
})
