/** No browser lets a page read the address book, so without the test contacts access is always denied. */
export { testContacts as contacts } from './testContacts'
