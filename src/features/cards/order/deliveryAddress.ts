import type { CardShippingAddress } from '@/features/customer/cards/cardModel'
import { getCountryAlpha3 } from '@/ui/format/countryNames'

/** Where a card goes, as the customer typed and picked it. */
export interface DeliveryDetails {
  /** With the house number behind it. */
  street: string
  city: string
  state: string
  postcode: string
  /** A country's name. */
  country: string
  /** The alpha-3 code that came with the name. */
  countryCode?: string
}

/** The table of names and the server's list may spell a country differently: then the code of the list counts. */
export const shippingAddressOf = ({ countryCode, ...address }: DeliveryDetails): CardShippingAddress => ({
  ...address,
  country: getCountryAlpha3(address.country) ?? countryCode,
})

export const addressLines = ({ street, city, state, postcode, country }: DeliveryDetails) =>
  [street, city, state, postcode, country].filter(Boolean).join('\n')
