import { getLocales } from 'expo-localization'

export const regionCode = () => getLocales()[0]?.regionCode ?? undefined
