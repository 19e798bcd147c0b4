/** The products that have a waiting list, with their names in the backend. */
export enum ProductsNamesEnum {
  WEB3_CARD = 'WEB3_CARD',
  BUY_CRYPTO = 'BUY_CRYPTO',
  CASH_OUT = 'CASH_OUT',
  BANK_TRANSFER = 'BANK_TRANSFER',
  PAYMENT_LINKS = 'PAYMENT_LINKS',
}
