import { StyleSheet } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { openInExplorer } from './explorer'

export const ExplorerLink = ({ hash }: { hash?: string }) => (
  <Touchable role="link" hitSlop={10} onPress={() => openInExplorer(hash)} style={styles.link}>
    <Text size={17} color={colors['blue-50']}>
      Arbiscan
    </Text>
    <Icon name="external-link" size={calcDesignSize(20)} color={colors['blue-50']} />
  </Touchable>
)

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
})
