import { StyleSheet } from 'react-native'

export const styles = StyleSheet.create({
  emptyBar: { backgroundColor: '#777777' },
  clip: { overflow: 'hidden' },
  filled: { backgroundColor: 'white' },
  place: { position: 'absolute' },
  emptyDot: { backgroundColor: '#777777' },
  label: { position: 'absolute', bottom: -25 },
})
