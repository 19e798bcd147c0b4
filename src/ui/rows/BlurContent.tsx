import { LightBlur } from '../primitives/LightBlur'

/** Makes the content under it unreadable, but only on iOS. Other platforms show that content as it is. */
export const BlurContent = () => <LightBlur amount={25} />
