import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  banner: { marginTop: calcDesignSize(8), marginBottom: calcDesignSize(16) },
  placeholder: { width: '100%', height: calcDesignSize(150), borderRadius: calcDesignSize(20) },
})
