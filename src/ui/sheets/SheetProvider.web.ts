// Imported by its own path: the library's index loads all sheets and gestures, and the first page needs none.
// @ts-expect-error -- the types know only the index
import Provider from '@gorhom/bottom-sheet/lib/module/components/bottomSheetModalProvider'
import type { SheetProvider as OnPhones } from './SheetProvider'

export const SheetProvider: typeof OnPhones = Provider
