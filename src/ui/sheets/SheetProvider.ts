/** Holds the stack of sheets. Mounted once, around everything that opens some. */
export { BottomSheetModalProvider as SheetProvider } from '@gorhom/bottom-sheet'
