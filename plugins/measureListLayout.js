// Not a build file: in the browser bundle it takes the place of the list library's measurements.
const library = require('@shopify/flash-list/dist/recyclerview/utils/measureLayout.web')

const isHidden = view => view.getClientRects().length === 0

const sizes = new WeakMap()

/** A hidden view keeps the size that it had when it was last shown. */
const whenShown = measure =>
  function measureShown(view, ...others) {
    if (!isHidden(view) || !sizes.has(view)) sizes.set(view, measure(view, ...others))
    return sizes.get(view)
  }

/**
 * A browser gives a page that another one covers no size. The library would take every row for 0 high, and so render
 * all rows of the list at once.
 */
module.exports = {
  ...library,
  measureParentSize: whenShown(library.measureParentSize),
  measureFirstChildLayout: whenShown(library.measureFirstChildLayout),
  measureItemLayout: (item, oldLayout) =>
    oldLayout && isHidden(item) ? oldLayout : library.measureItemLayout(item, oldLayout),
}
