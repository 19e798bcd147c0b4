import { links } from '@/platform/links'

/** Rejects if no app on the phone can open the address. */
export const openApp = (address: string): Promise<void> => links.open(address)
