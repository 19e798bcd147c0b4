import { StyleSheet } from 'react-native'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'

/** A link to an external page. Renders nothing without an address. */
export function Link({ label, url }: { label: string; url: string }) {
  if (!url) return null
  return (
    <Touchable role="link" hitSlop={6} onPress={() => void handleOpenLinks(url)} style={styles.link}>
      <Text size={15} color={colors['blue-50']} style={styles.label}>
        {label}
      </Text>
      <Icon name="arrow-up-right" size={calcDesignSize(16)} color={colors['blue-50']} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: calcDesignSize(4) },
  label: { flexShrink: 1 },
})
