import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  actions: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: calcDesignSize(24) },
  tiles: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { height: calcDesignSize(86) },
})
