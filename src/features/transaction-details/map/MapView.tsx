import { useEffect, useState } from 'react'
import { StyleSheet, View, type DimensionValue } from 'react-native'
import { WebPage } from '@/platform/webPage/WebPage'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useWindowSize } from '@/ui/useWindowSize'
import type { mapFiles } from './mapFiles'
import { mapPage } from './mapPage'

interface MapViewProps {
  latitude: number
  longitude: number
  height?: DimensionValue
  width?: DimensionValue
  zoom?: number
}

const loadFiles = () => import('./mapFiles').then(module => module.mapFiles)

/** A map with a marker on one place. */
export function MapView({
  latitude,
  longitude,
  height = calcDesignSize(220),
  width = '100%',
  zoom = 10,
}: MapViewProps) {
  const [files, setFiles] = useState<typeof mapFiles>()
  const [isCovered, setIsCovered] = useState(true)
  const window = useWindowSize()

  useEffect(() => {
    loadFiles().then(
      setFiles,
      // If the files fail to load, the map stays empty.
      () => setIsCovered(false),
    )
  }, [])

  return (
    <View style={[styles.box, { width, height }]}>
      {files && (
        <WebPage
          title="Map"
          html={mapPage(files, { latitude, longitude, zoom })}
          width={width}
          height={height}
          onLoadEnd={() => setIsCovered(false)}
        />
      )}
      {isCovered && (
        <View style={styles.cover}>
          <SkeletonPlaceholder styleProps={[styles.shimmer, { width: window.width, height }]} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { marginTop: 8, borderRadius: 8, overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: `${colors['primary-white']}CC` },
  shimmer: { borderRadius: 10 },
})
