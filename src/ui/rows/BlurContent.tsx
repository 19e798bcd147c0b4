import { LightBlur } from '../primitives/LightBlur'

/** Lies over what must not be read, which only iOS can hide so; other systems show it as it is. */
export const BlurContent = () => <LightBlur amount={25} />
