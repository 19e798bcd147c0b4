import type { createElement as CreateElement } from 'react'
import * as ReactNative from 'react-native'
import type * as Phone from 'react-native-svg'

/** Takes the properties and styles of the phones. */
const { unstable_createElement: createElement } = ReactNative as unknown as {
  unstable_createElement: typeof CreateElement
}

const shape = <Name extends keyof typeof Phone>(name: string) => name as unknown as (typeof Phone)[Name]

/** A browser draws by itself what phones have a library for. */
export const Svg = (props: Phone.SvgProps) => createElement('svg', props as object)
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
