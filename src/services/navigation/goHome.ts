import { reset } from './navigate'
import { ROUTES } from './routes'

export const goHome = () => reset({ name: ROUTES.Main })
