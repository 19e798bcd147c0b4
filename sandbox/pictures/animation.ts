/** Small vector animations in the Lottie format, 96 by 96, one and a half seconds long. */

const FRAMES = 90
const BLUE = [0.2, 0.42, 0.96, 1]
const GREEN = [0.12, 0.72, 0.42, 1]

const still = (k: unknown) => ({ a: 0, k })
const moving = (...points: [frame: number, value: number[]][]) => ({
  a: 1,
  k: points.map(([t, s]) => ({ t, s, i: { x: [0.4], y: [1] }, o: { x: [0.5], y: [0] } })),
})

const layer = (index: number, shapes: object[], transform: object = {}) => ({
  ddd: 0,
  ind: index,
  ty: 4,
  nm: `layer ${index}`,
  sr: 1,
  ip: 0,
  op: FRAMES,
  st: 0,
  bm: 0,
  ks: {
    o: still(100),
    r: still(0),
    p: still([48, 48, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
    ...transform,
  },
  shapes: [
    {
      ty: 'gr',
      it: [
        ...shapes,
        { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
      ],
    },
  ],
})

const stroke = (color: number[], width: number) => ({
  ty: 'st',
  c: still(color),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
})
const circle = (size: number) => ({ ty: 'el', p: still([0, 0]), s: still([size, size]) })
const trim = (end: object) => ({ ty: 'tm', s: still(0), e: end, o: still(0), m: 1 })

const animation = (name: string, layers: object[]) => ({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: FRAMES,
  w: 96,
  h: 96,
  nm: name,
  ddd: 0,
  assets: [],
  layers,
})

const spinner = (name: string) =>
  animation(name, [
    layer(1, [circle(64), trim(still(28)), stroke(BLUE, 7)], { r: moving([0, [0]], [FRAMES, [360]]) }),
    layer(2, [circle(64), stroke([0.88, 0.92, 1, 1], 7)]),
  ])

const tick = {
  ty: 'sh',
  ks: still({
    c: false,
    v: [
      [-15, 1],
      [-4, 12],
      [16, -11],
    ],
    i: [
      [0, 0],
      [0, 0],
      [0, 0],
    ],
    o: [
      [0, 0],
      [0, 0],
      [0, 0],
    ],
  }),
}

const check = (name: string) =>
  animation(name, [
    layer(1, [tick, trim(moving([20, [0]], [45, [100]])), stroke([1, 1, 1, 1], 7)]),
    layer(2, [circle(72), { ty: 'fl', c: still(GREEN), o: still(100), r: 1 }], {
      s: moving([0, [0, 0, 100]], [25, [100, 100, 100]]),
    }),
  ])

/** A tick for keys that mean success, a spinner for all others. */
export const animationOf = (key: string) =>
  /success|done|check|complete|congrat|confetti|verified/i.test(key) ? check(key) : spinner(key)
