/** Browsers don't let a page read the address book. Without the test contacts, the permission is always denied. */
export { testContacts as contacts } from './testContacts'
