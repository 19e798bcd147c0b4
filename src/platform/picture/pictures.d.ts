declare module '*.jpg' {
  /** For the `source` of a `Picture`. */
  const picture: number
  export default picture
}
