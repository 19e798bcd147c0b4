import { links } from '@/platform/links'
import type { Phantom } from './contract'

export const phantom: Phantom = {
  open: request =>
    // The system's own error message would show the whole request to the customer.
    links.open(request).catch(() => {
      throw new Error('Unable to open the wallet')
    }),
}

/** Whether the app can receive Phantom's responses. */
export const isPhantomReachable = true
