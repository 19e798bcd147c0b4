import { links } from '@/platform/links'

/** Rejects when no app on the phone takes the address. */
export const openApp = (address: string): Promise<void> => links.open(address)
