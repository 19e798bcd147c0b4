import PhoneSlider from '@react-native-community/slider'
import type { SliderProps } from './contract'

/** The systems' own colour for the rest of the rail can't be seen on a light page while the phone is set to dark. */
const RAIL = '#CED4DA'

export const Slider = ({ minimum, maximum, onChange, color, 'aria-label': label, ...props }: SliderProps) => (
  <PhoneSlider
    {...props}
    minimumValue={minimum}
    maximumValue={maximum}
    onValueChange={onChange}
    minimumTrackTintColor={color}
    maximumTrackTintColor={RAIL}
    thumbTintColor={color}
    tapToSeek
    accessibilityLabel={label}
  />
)
