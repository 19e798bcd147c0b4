import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: calcDesignSize(8), paddingHorizontal: calcDesignSize(16) },
  alone: { paddingTop: calcDesignSize(93) },
})
