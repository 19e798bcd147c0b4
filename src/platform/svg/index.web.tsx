// By its name alone: the whole library would become part of the first page.
// @ts-expect-error -- the types are those of the phones
import { unstable_createElement as createElement } from 'react-native'
import type * as Phone from 'react-native-svg'

const shape = <Name extends keyof typeof Phone>(name: string) => name as unknown as (typeof Phone)[Name]

/** A browser draws by itself what phones have a library for. This takes their properties and styles. */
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
