import { settings } from '@/platform/settings'

/** Address of a country's flag, by its code of two letters. */
export const getFlagUrl = (a2Code: string) =>
  `${settings.ASSETS_BUCKET_BASE}app-icons/flags/${a2Code}_flag.png`
