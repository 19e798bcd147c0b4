import { StyleSheet } from 'react-native'

export const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  entry: {
    flex: 1,
    justifyContent: 'space-evenly',
  },
})
