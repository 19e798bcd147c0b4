import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const TokensCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
)

const styles = StyleSheet.create({
  card: {
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
    overflow: 'hidden',
  },
})
