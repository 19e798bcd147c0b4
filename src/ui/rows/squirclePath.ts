/** How much further than a plain arc a corner reaches along its sides, as a share of the radius. */
const smoothing = 0.6

/**
 * The SVG path of a rectangle whose corners run smoothly into its sides. Each corner is one curve. It starts earlier
 * than an arc of the same radius would, and passes through the middle of that arc.
 */
export function squirclePath(width: number, height: number, cornerRadius: number) {
  const reach = Math.min(cornerRadius * (1 + smoothing), width / 2, height / 2)
  const radius = reach / (1 + smoothing)
  // Distance from the tip of the corner to the middle of the arc, measured along either side.
  const middle = radius * (1 - Math.SQRT1_2)
  const handle = (4 * reach - 8 * middle) / 3
  const near = reach - handle
  return [
    `M${reach} 0H${width - reach}`,
    `C${width - near} 0 ${width} ${near} ${width} ${reach}V${height - reach}`,
    `C${width} ${height - near} ${width - near} ${height} ${width - reach} ${height}H${reach}`,
    `C${near} ${height} 0 ${height - near} 0 ${height - reach}V${reach}`,
    `C0 ${near} ${near} 0 ${reach} 0Z`,
  ].join('')
}
