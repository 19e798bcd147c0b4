/** The points where the line changes its direction, from left to right. */
const points = [
  [-42, 8],
  [-32, -20],
  [-22, 16],
  [-11, -26],
  [0, 20],
  [11, -18],
  [21, 12],
  [31, -8],
  [42, 4],
]
/** Horizontal curve handles at every point make the line look handwritten. */
const handles = (reach: number) => points.map(() => [reach, 0])

const still = (k: number | number[]) => ({ a: 0, k })

/** A blue line that draws itself within two seconds. The app repeats it while something is being processed. */
export const processingAnimation = {
  v: '5.7.0',
  nm: 'Main Scene',
  fr: 60,
  ip: 0,
  op: 160,
  w: 108,
  h: 106,
  ddd: 0,
  assets: [],
  layers: [
    {
      ty: 4,
      nm: 'Line',
      ind: 1,
      ddd: 0,
      sr: 1,
      st: 0,
      ip: 0,
      op: 160,
      bm: 0,
      ao: 0,
      ks: {
        o: still(100),
        r: still(0),
        p: still([54, 53, 0]),
        a: still([0, 0, 0]),
        s: still([133.33, 133.33, 100]),
      },
      shapes: [
        {
          ty: 'gr',
          nm: 'Path',
          it: [
            {
              ty: 'sh',
              nm: 'Squiggle',
              ks: { a: 0, k: { c: false, v: points, i: handles(-5), o: handles(5) } },
            },
            {
              ty: 'st',
              nm: 'Stroke',
              c: still([0.1569, 0.302, 0.9961, 1]),
              o: still(100),
              w: still(6),
              lc: 2,
              lj: 2,
              ml: 4,
            },
            {
              ty: 'tr',
              p: still([0, 0]),
              a: still([0, 0]),
              s: still([75, 75]),
              r: still(0),
              o: still(100),
              sk: still(0),
              sa: still(0),
            },
          ],
        },
        {
          ty: 'tm',
          nm: 'Trim',
          m: 1,
          s: still(0),
          o: still(0),
          e: {
            a: 1,
            k: [
              { t: 0, s: [0], o: { x: [0.5], y: [0] }, i: { x: [0.27], y: [1] } },
              { t: 121, s: [100] },
            ],
          },
        },
      ],
    },
  ],
}
