// Imports only this function, because the whole library would become part of the first page.
// @ts-expect-error -- the types are those of the library for phones, which lacks this function
import { unstable_createElement as createElement } from 'react-native'
import type * as Phone from 'react-native-svg'

const shape = <Name extends keyof typeof Phone>(name: string) => name as unknown as (typeof Phone)[Name]

/** Browsers render SVG without a library. These elements accept the properties and styles of the library for phones. */
export const Svg = (props: Phone.SvgProps) => createElement('svg', props)
export const Circle = shape<'Circle'>('circle')
export const Defs = shape<'Defs'>('defs')
export const G = shape<'G'>('g')
export const Line = shape<'Line'>('line')
export const LinearGradient = shape<'LinearGradient'>('linearGradient')
export const Path = shape<'Path'>('path')
export const RadialGradient = shape<'RadialGradient'>('radialGradient')
export const Rect = shape<'Rect'>('rect')
export const Stop = shape<'Stop'>('stop')
export const Text = shape<'Text'>('text')
