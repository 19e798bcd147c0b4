const FRAMES = 90

const still = (k: number | number[]) => ({ a: 0, k })

const moving = (from: [number, number[]], to: [number, number[]]) => ({
  a: 1,
  k: [
    { t: from[0], s: from[1], o: { x: [0.2], y: [0] }, i: { x: [0.4], y: [1] } },
    { t: to[0], s: to[1] },
  ],
})

/** A ring that grows from the touched point and fades out. */
const ring = (index: number, start: number) => ({
  ty: 4,
  nm: `Ring ${index}`,
  ind: index,
  ddd: 0,
  sr: 1,
  st: 0,
  ip: start,
  op: FRAMES,
  bm: 0,
  ao: 0,
  ks: {
    o: moving([start, [90]], [start + 55, [0]]),
    r: still(0),
    p: still([75, 75, 0]),
    a: still([0, 0, 0]),
    s: moving([start, [15, 15, 100]], [start + 55, [100, 100, 100]]),
  },
  shapes: [
    {
      ty: 'gr',
      nm: 'Circle',
      it: [
        { ty: 'el', nm: 'Path', p: still([0, 0]), s: still([136, 136]) },
        { ty: 'st', nm: 'Stroke', c: still([1, 1, 1, 1]), o: still(100), w: still(5), lc: 2, lj: 2 },
        {
          ty: 'tr',
          p: still([0, 0]),
          a: still([0, 0]),
          s: still([100, 100]),
          r: still(0),
          o: still(100),
          sk: still(0),
          sa: still(0),
        },
      ],
    },
  ],
})

/** Two rings, one after the other. Nothing is visible after the last frame. */
export const rippleAnimation = {
  v: '5.7.0',
  nm: 'Ripple',
  fr: 60,
  ip: 0,
  op: FRAMES,
  w: 150,
  h: 150,
  ddd: 0,
  assets: [],
  layers: [ring(1, 0), ring(2, 25)],
}
