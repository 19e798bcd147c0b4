// In the browser bundle, this module replaces the list library's measurements (see `metro.config.js`). It runs in the
// app, not during the build.
const library = require('@shopify/flash-list/dist/recyclerview/utils/measureLayout.web')

const isHidden = view => view.getClientRects().length === 0

const sizes = new WeakMap()

/** A hidden view keeps the size that it had when it was last visible. */
const whenShown = measure =>
  function measureShown(view, ...others) {
    if (!isHidden(view) || !sizes.has(view)) sizes.set(view, measure(view, ...others))
    return sizes.get(view)
  }

/**
 * A browser hides a screen that another screen covers, and reports its size as 0. The list library would then take
 * every row for 0 high, and render all rows of the list at once.
 */
module.exports = {
  ...library,
  measureParentSize: whenShown(library.measureParentSize),
  measureFirstChildLayout: whenShown(library.measureFirstChildLayout),
  measureItemLayout: (item, oldLayout) =>
    oldLayout && isHidden(item) ? oldLayout : library.measureItemLayout(item, oldLayout),
}
