import { Platform, StyleSheet } from 'react-native'
import { calcDesignSize, space, windowWidth } from '../tokens'

const toastGrey = { backgroundColor: '#727272', borderColor: '#727272' }

export const styles = StyleSheet.create({
  toasterContainer: {
    backgroundColor: 'transparent',
    paddingBottom: calcDesignSize(Platform.OS === 'ios' ? 80 : 100),
  },
  messageContainer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: calcDesignSize(22),
    borderWidth: 0.5,
    paddingHorizontal: space('spacing_16'),
    paddingVertical: space('spacing_8'),
    maxWidth: windowWidth - calcDesignSize(32),
  },
  success: toastGrey,
  error: toastGrey,
  info: toastGrey,
  messageView: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1 },
  message: { marginLeft: space('spacing_8'), flexShrink: 1 },
})
