import PhoneSlider from '@react-native-community/slider'
import type { SliderProps } from './contract'

export const Slider = ({ minimum, maximum, onChange, color, 'aria-label': label, ...props }: SliderProps) => (
  <PhoneSlider
    {...props}
    minimumValue={minimum}
    maximumValue={maximum}
    onValueChange={onChange}
    minimumTrackTintColor={color}
    thumbTintColor={color}
    tapToSeek
    accessibilityLabel={label}
  />
)
