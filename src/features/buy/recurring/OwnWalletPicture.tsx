import { Image } from '@/ui/primitives/Image'
import { calcDesignSize } from '@/ui/tokens'
import { providerMapping } from '../quoteProviders'

export const OwnWalletPicture = ({ size = 50 }: { size?: number }) => (
  <Image
    source={{ uri: providerMapping.ZORVI?.logoUrl }}
    width={size}
    height={size}
    style={{ borderRadius: calcDesignSize(size / 2) }}
  />
)
