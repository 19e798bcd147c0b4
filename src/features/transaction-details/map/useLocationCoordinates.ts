import axios from 'axios'
import { clientHeaders } from '@/platform/runtime/clientHeaders'
import { settings } from '@/platform/settings'
import { createQueryUnit } from '@/services/query/createQueryUnit'

type Place = { lat: string; lon: string }

/** Looks up the coordinates of a place by its name, with a public geocoding service. */
export async function fetchCoordinates(location: string) {
  const { data } = await axios.get<Place[]>(`${settings.GEOCODER_ADDRESS}search`, {
    params: { q: location, format: 'json', limit: 1 },
    headers: clientHeaders,
  })
  const [place] = data
  if (!place) throw new Error('Location not found')
  return { latitude: parseFloat(place.lat), longitude: parseFloat(place.lon) }
}

const useCoordinates = createQueryUnit('coordinates', fetchCoordinates, { retry: 2 })

/** `data` is undefined until the place is found, and stays undefined if there is no such place. */
export const useLocationCoordinates = (location?: string | null) =>
  useCoordinates({ params: location ?? '', enabled: !!location })
