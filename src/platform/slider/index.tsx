import PhoneSlider from '@react-native-community/slider'
import type { SliderProps } from './contract'

/**
 * Colour of the rest of the track. While the phone is in dark mode, the system's own colour is invisible on a light
 * page.
 */
const TRACK_COLOR = '#CED4DA'

export const Slider = ({ minimum, maximum, onChange, color, 'aria-label': label, ...props }: SliderProps) => (
  <PhoneSlider
    {...props}
    minimumValue={minimum}
    maximumValue={maximum}
    onValueChange={onChange}
    minimumTrackTintColor={color}
    maximumTrackTintColor={TRACK_COLOR}
    thumbTintColor={color}
    tapToSeek={!props.disabled}
    accessibilityLabel={label}
  />
)
