export interface SliderProps {
  value: number
  minimum: number
  maximum: number
  step: number
  disabled?: boolean
  /** Runs for every position on the way. */
  onChange: (value: number) => void
  /** Of the part that is filled and of the knob. */
  color: string
  'aria-label': string
  testID?: string
}
