import { StyleSheet } from 'react-native'
import { calcDesignSize, space } from '../tokens'

const box = { width: '100%', borderRadius: calcDesignSize(13) } as const

export const styles = StyleSheet.create({
  box: { ...box, height: calcDesignSize(200), overflow: 'hidden' },
  gradient: { ...box, height: calcDesignSize(300) },
  row: {
    width: '72%',
    height: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  texts: { flexShrink: 1, marginLeft: space('spacing_16'), paddingBottom: space('spacing_16'), zIndex: 1 },
  textsWithTitle: { paddingBottom: 0 },
  picture: { position: 'absolute', left: calcDesignSize(180), right: 0, top: 0, bottom: 0 },
  image: { marginTop: space('spacing_16') },
})
