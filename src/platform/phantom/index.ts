import { links } from '@/platform/links'
import type { Phantom } from './contract'

export const phantom: Phantom = { open: request => links.open(request) }
