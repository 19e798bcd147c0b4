import { settings } from '@/platform/settings'

/** URL of a country's flag, by the country's two-letter code. */
export const getFlagUrl = (a2Code: string) =>
  `${settings.ASSETS_BUCKET_BASE}app-icons/flags/${a2Code}_flag.png`
