/** Plastic cards are delivered to the European Economic Area and Switzerland. */
export const eeaCountries: readonly string[] = (
  'AUT BEL BGR HRV CYP CZE CHE DNK EST FIN FRA DEU GRC HUN ISL IRL ' +
  'ITA LVA LIE LTU LUX MLT NLD NOR POL PRT ROU SVK SVN ESP SWE'
).split(' ')

const alpha2Codes: readonly string[] =
  'AT BE BG HR CY CZ CH DK EE FI FR DE GR HU IS IE IT LV LI LT LU MT NL NO PL PT RO SK SI ES SE'.split(' ')

/** Accepts country codes of two or three letters. */
export const isEEACountry = (code?: unknown): boolean =>
  typeof code === 'string' && (code.length === 2 ? alpha2Codes : eeaCountries).includes(code.toUpperCase())
