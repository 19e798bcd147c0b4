export interface SliderProps {
  value: number
  minimum: number
  maximum: number
  step: number
  disabled?: boolean
  /** Called for every value while the user drags. */
  onChange: (value: number) => void
  /** Colour of the filled part of the track, and of the thumb. */
  color: string
  'aria-label': string
  testID?: string
}
