import { CountryCodes } from '@/ui/format/countryNames'

/** The European Economic Area, Switzerland and the United Kingdom. */
const EEA_CH_UK = new Set(
  'AT BE BG HR CY CZ DK EE FI FR DE GR HU IE IT LV LT LU MT NL PL PT RO SK SI ES SE IS LI NO CH GB'.split(
    ' ',
  ),
)

export const countries = CountryCodes.map(({ name, cca2, cca3, dial_code }, index) => ({
  id: index + 1,
  country_name: name,
  a2_code: cca2,
  a3_code: cca3,
  country_phone_code: dial_code.slice(1),
  is_eea_ch_uk: EEA_CH_UK.has(cca2),
}))
