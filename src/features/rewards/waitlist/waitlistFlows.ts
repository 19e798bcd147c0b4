/** The features that have a waiting list. */
export enum WaitListFlowsEnum {
  CARDS = 'CARDS',
  CASH_OUT = 'CASH_OUT',
  BUY_CRYPTO = 'BUY_CRYPTO',
  BANK_TRANSFER = 'BANK_TRANSFER',
  PAY_ANYONE = 'PAY_ANYONE',
}

/** The status of a product, as shown on the tiles of the home screens. */
export enum WaitListProductStatusEnum {
  LIVE = 'Live',
  SOON = 'Soon',
  ROADMAP = 'Roadmap',
}
