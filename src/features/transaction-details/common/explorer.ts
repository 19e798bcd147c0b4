import { settings } from '@/platform/settings'
import { pathSegment } from '@/services/api/pathSegment'
import { handleOpenLinks } from '@/ui/helpers/openLinks'

/**
 * Opens a transaction in the block explorer. Without a hash, the transaction is not on the chain yet, and nothing
 * happens.
 */
export const openInExplorer = (hash?: string) => {
  if (hash) void handleOpenLinks(`${settings.BLOCK_EXPLORER_ADDRESS}tx/${pathSegment(hash)}`)
}
