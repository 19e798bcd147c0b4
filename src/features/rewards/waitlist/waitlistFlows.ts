/** What the customer can wait for. */
export enum WaitListFlowsEnum {
  CARDS = 'CARDS',
  CASH_OUT = 'CASH_OUT',
  BUY_CRYPTO = 'BUY_CRYPTO',
  BANK_TRANSFER = 'BANK_TRANSFER',
  PAY_ANYONE = 'PAY_ANYONE',
}

/** How far a product is, as the tiles of the homes say. */
export enum WaitListProductStatusEnum {
  LIVE = 'Live',
  SOON = 'Soon',
  ROADMAP = 'Roadmap',
}
