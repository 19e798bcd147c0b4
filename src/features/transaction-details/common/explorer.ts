import { settings } from '@/platform/settings'
import { pathSegment } from '@/services/api/pathSegment'
import { handleOpenLinks } from '@/ui/helpers/openLinks'

/** Shows a transaction on its chain. Until it is there, nothing happens. */
export const openInExplorer = (hash?: string) => {
  if (hash) void handleOpenLinks(`${settings.BLOCK_EXPLORER_ADDRESS}tx/${pathSegment(hash)}`)
}
