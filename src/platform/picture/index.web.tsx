import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CachedPicture } from './CachedPicture'
import type { PictureProps } from './contract'

/**
 * The library for phones renders each image three times in a browser, which slows down long lists. So a remote image is
 * an `img` element here.
 */
export const Picture = (props: PictureProps) =>
  typeof props.source === 'number' || props.tintColor ? (
    <CachedPicture {...props} />
  ) : (
    <RemotePicture {...props} uri={props.source?.uri} />
  )

function RemotePicture({
  uri,
  contentFit = 'cover',
  style,
  onError,
  testID,
  'aria-label': label = '',
}: PictureProps & { uri?: string | null }) {
  const [brokenUri, setBrokenUri] = useState<string>()
  function fail() {
    setBrokenUri(uri!)
    onError?.()
  }
  return (
    <View style={[styles.box, style]} testID={testID}>
      {!!uri && uri !== brokenUri && (
        <img src={uri} alt={label} loading="lazy" onError={fail} style={fits[contentFit]} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })

const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const
const fits = {
  contain: { ...fill, objectFit: 'contain' },
  cover: { ...fill, objectFit: 'cover' },
} as const
