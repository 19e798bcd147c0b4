const FOLDER = '.sandbox'

export const STATE_FILE = `${FOLDER}/state.json`
/** Where the running sandbox answers. */
export const ADDRESS_FILE = `${FOLDER}/address`
