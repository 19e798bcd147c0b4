import { createController } from './createController'

const record = createController({ isDataLoaded: false })

export const OptionsCtrl = Object.assign(record, {
  /** The wallet apps are listed. */
  setIsDataLoaded: (isDataLoaded: boolean) => record.set({ isDataLoaded }),
})
