import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import { getImageUrl } from '@/ui/primitives/assets'
import { useOrderCardStore, useShowDarkUI } from './orderCardStore'

const PICTURES = {
  VIRTUAL: 'virtual-card',
  METAL: 'metals-card-soon',
}

const FADE = 300

/** The picture of the chosen card, which fills the page. A new picture fades in over the old one. */
export function CardImage() {
  const type = useOrderCardStore.use.selectedCardType()
  const { showDarkUI } = useShowDarkUI()
  const picture = type === 'PLASTIC' ? `plastic-card-${showDarkUI ? 'dark' : 'light'}` : PICTURES[type]
  return (
    <Image
      source={{ uri: getImageUrl(`card-types/${picture}`, 'jpg') }}
      contentFit="cover"
      contentPosition="top"
      cachePolicy="memory-disk"
      transition={FADE}
      accessibilityLabel=""
      style={StyleSheet.absoluteFill}
    />
  )
}
