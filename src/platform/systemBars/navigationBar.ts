/** Android's own bar at the bottom, which an open keyboard covers. Elsewhere the app has the whole window. */
export const navigationBar = { height: 0 }
