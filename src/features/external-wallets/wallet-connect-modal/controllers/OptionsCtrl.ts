import { createController } from './createController'

const record = createController({ isDataLoaded: false })

export const OptionsCtrl = Object.assign(record, {
  /** True once the list of wallet apps has loaded. */
  setIsDataLoaded: (isDataLoaded: boolean) => record.set({ isDataLoaded }),
})
