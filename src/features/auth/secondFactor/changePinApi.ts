import { postChangePin } from '../authApi'
import { createGuardedMutationUnit } from './createGuardedMutationUnit'

export const useChangePinApi = createGuardedMutationUnit('changePin', postChangePin)
