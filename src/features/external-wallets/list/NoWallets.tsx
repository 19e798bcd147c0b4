import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { useWindowSize } from '@/ui/useWindowSize'

export function NoWallets() {
  const { height } = useWindowSize()
  return (
    <View style={[styles.space, { height: height * 0.6 }]}>
      <Text size={17}>No results found</Text>
    </View>
  )
}

const styles = StyleSheet.create({ space: { alignItems: 'center', justifyContent: 'center' } })
