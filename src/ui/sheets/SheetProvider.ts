/** Holds the stack of sheets. Mounted once, around all components that open sheets. */
export { BottomSheetModalProvider as SheetProvider } from '@gorhom/bottom-sheet'
