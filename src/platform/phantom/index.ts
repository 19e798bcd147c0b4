import { links } from '@/platform/links'
import type { Phantom } from './contract'

export const phantom: Phantom = {
  open: request =>
    // The system's own failure would show the customer the whole request.
    links.open(request).catch(() => {
      throw new Error('Unable to open the wallet')
    }),
}

/** Whether Phantom can answer here at all. */
export const isPhantomReachable = true
