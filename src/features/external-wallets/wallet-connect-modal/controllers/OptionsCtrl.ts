import { createController } from './createController'

const controller = createController({ isDataLoaded: false })

export const OptionsCtrl = Object.assign(controller, {
  /** True once the list of wallet apps has loaded. */
  setIsDataLoaded: (isDataLoaded: boolean) => controller.set({ isDataLoaded }),
})
