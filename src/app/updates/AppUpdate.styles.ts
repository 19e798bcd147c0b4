import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  title: { width: '60%', alignSelf: 'center' },
  picture: { marginVertical: calcDesignSize(48), alignItems: 'center' },
  reasons: { marginTop: calcDesignSize(16) },
  question: { marginBottom: calcDesignSize(16) },
})
