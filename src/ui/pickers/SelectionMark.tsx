import { Icon } from '../primitives/Icon'
import { calcDesignSize, colors } from '../tokens'

/** The mark at the end of a picker's row. The selected row has a tick. */
export const SelectionMark = ({ isSelected }: { isSelected: boolean }) => (
  <Icon
    name={isSelected ? 'circle-check' : 'circle'}
    size={calcDesignSize(24)}
    color={colors[isSelected ? 'blue-50' : 'grey-50']}
    strokeWidth={isSelected ? 2 : 1.5}
    testID={isSelected ? 'selected-mark' : 'empty-mark'}
  />
)
