import { useBottomSheet, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet'
import { SheetBackdrop } from './SheetBackdrop'

/** The backdrop of a sheet that closes when the user presses beside it. */
export function ClosingBackdrop(props: BottomSheetBackdropProps) {
  const { close } = useBottomSheet()
  return <SheetBackdrop {...props} onPress={() => close()} />
}
