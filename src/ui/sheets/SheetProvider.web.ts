// By its own path: the library's index brings all sheets and gestures along, which the first page has none of.
// @ts-expect-error -- the types know only the index
import Provider from '@gorhom/bottom-sheet/lib/module/components/bottomSheetModalProvider'
import type { SheetProvider as OnPhones } from './SheetProvider'

export const SheetProvider: typeof OnPhones = Provider
