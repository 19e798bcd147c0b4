/** Where the money of a sale goes. */
export enum SELL_FLOW_ENUM {
  CASH_OUT = 'CASH_OUT',
  SEND_BANK = 'SEND_BANK',
  SEND_LINK = 'SEND_LINK',
}
