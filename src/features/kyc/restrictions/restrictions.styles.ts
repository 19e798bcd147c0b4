import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  banner: { marginVertical: calcDesignSize(16) },
  // The picture is wider than the space that the banner has for it.
  bannerPicture: { left: calcDesignSize(132) },
  passcodeTitle: { width: '70%', alignSelf: 'center' },
  wide: { width: '100%', marginVertical: calcDesignSize(16) },
  reasons: { marginBottom: calcDesignSize(12) },
  earth: { alignItems: 'center', marginVertical: calcDesignSize(24) },
  centred: { marginBottom: calcDesignSize(12) },
})
