import type { CardShippingAddress } from '@/features/customer/cards/cardModel'
import { getCountryAlpha3 } from '@/ui/format/countryNames'

/** The delivery address, as the customer typed and picked it. */
export interface DeliveryDetails {
  /** Street and house number. */
  street: string
  city: string
  state: string
  postcode: string
  /** The country's name. */
  country: string
  /** The alpha-3 code that came with the name in the server's list. */
  countryCode?: string
}

/** The app's table may spell a country differently from the server's list. Then the code from the list is used. */
export const shippingAddressOf = ({ countryCode, ...address }: DeliveryDetails): CardShippingAddress => ({
  ...address,
  country: getCountryAlpha3(address.country) ?? countryCode,
})

export const addressLines = ({ street, city, state, postcode, country }: DeliveryDetails) =>
  [street, city, state, postcode, country].filter(Boolean).join('\n')
