import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Picture } from '@/platform/picture'
import { getImageUrl } from '../primitives/assets'
import { calcDesignSize, colors } from '../tokens'

interface TokenLogoWithChainProps {
  tokenLogoUrl: string
  /** Shown in the lower right corner. */
  chainLogoUrl?: string
  /** In design points. */
  size?: number
}

/** The logo of an asset or an account. If it fails to load, a neutral logo takes its place. */
export function TokenLogoWithChain({ tokenLogoUrl, chainLogoUrl, size = 40 }: TokenLogoWithChainProps) {
  const [failedUrl, setFailedUrl] = useState<string>()
  const diameter = calcDesignSize(size)
  const circle = { width: diameter, height: diameter, borderRadius: diameter / 2 }

  return (
    <View style={circle}>
      <Picture
        source={{ uri: failedUrl === tokenLogoUrl ? getImageUrl('FallbackLogo') : tokenLogoUrl }}
        onError={() => setFailedUrl(tokenLogoUrl)}
        style={circle}
      />
      {!!chainLogoUrl && (
        <View style={styles.corner}>
          <Picture source={{ uri: chainLogoUrl }} style={styles.chain} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    right: calcDesignSize(-4),
    bottom: calcDesignSize(-4),
    padding: calcDesignSize(2),
    borderRadius: calcDesignSize(10),
    backgroundColor: colors['primary-white'],
  },
  chain: { width: calcDesignSize(14), height: calcDesignSize(14), borderRadius: calcDesignSize(7) },
})
