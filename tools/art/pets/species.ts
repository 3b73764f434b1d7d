// The pets themselves: what each looks like and how it grows. What they wear and where they live is in the cards.
import { blob, box, dot, fill, form, INK, line, oval, put, soft, type Tone, tones } from '../kit.ts';
import { pulse, swing } from './motion.ts';
import { cheeks, ears, eyes, head, type Limbs, type Mouth, mouth, nose, pair } from './parts.ts';

/**
 * Egg, child and grown, in that order. The numbers are also used in sums, such as the size of the
 * dragon's and the unicorn's horns, so renumbering them changes drawings as well as lookups.
 */
export type Stage = 1 | 2 | 3;

/** What a drawing depends on. */
export interface Look {
  /**
   * Runs from 0 to 1 and starts over. Movements here use whole numbers of swings or pulses, so the
   * last frame meets the first.
   */
  moment: number;
  stage: Stage;
}

/**
 * The parts are kept apart because they belong to different layers and origins: the head is drawn
 * around its own centre, while behind and marks use the coordinates of a body standing on (0, 0).
 */
export interface Species {
  /**
   * Missing colours fall back in a chain in arm: hand takes paw, and paw takes fur. A pet with
   * coloured feet gets hands of that colour unless it sets hand.
   */
  limbs: Limbs;
  /** Ears, face and all, around (0, 0). */
  head(look: Look): string;
  /** Tail and wings, seen behind a body that stands on (0, 0). */
  behind?(look: Look): string;
  /** Painted on the body. */
  marks?: string;
}

/**
 * The satisfies clause checks that every stage has a known mouth and still keeps the exact words
 * as types.
 */
const MOUTHS = { 1: 'smile', 2: 'laugh', 3: 'proud' } as const satisfies Record<Stage, Mouth>;

/**
 * The light shade equals the main one, so just the bluish second colour can show form on white
 * fur.
 */
const WHITE: Tone = ['#FFFFFF', '#DCE3F2', '#FFFFFF'];

/** Eyes, nose, mouth and cheeks of most furry faces. */
const face = ({ moment, stage }: Look, iris: string, tip = INK, y = 24) =>
  cheeks() + eyes(moment, { iris }) + mouth(MOUTHS[stage], y + 4) + nose(y, tip);

/** A tail that wags around its root. */
const wagging = (tail: string, { moment }: Look, reach = 10) =>
  put(tail, { x: 30, y: -34, turn: swing(moment, 2) * reach });

const FOX: Tone = ['#FF8F2B', '#E86F12', '#FFB566'];
const fox: Species = {
  limbs: { fur: FOX, paw: ['#7A4526', '#5E331B', '#8F5634'], belly: '#FFF4E2' },
  // This skull is widest low down, ±108 at y 34 against ±90 on the shared one, which gives the
  // broad cheeks. The cream mask goes out to x ±120 and y 90, past the skull, and relies on being
  // trimmed to it. The ears lean by 4 degrees, both to the same side on screen.
  head: (look) =>
    head(FOX, {
      skull: '0 -70 56 -62 88 -20 108 34 54 62 0 74 -54 62 -108 34 -88 -20 -56 -62',
      ears: ears(
        form('M-30 8C-30 -40 -8 -84 8 -84C24 -80 40 -30 34 16Z', FOX, { shade: 5, light: 3 }) +
          fill('M-12 4C-12 -28 0 -58 9 -60C18 -54 26 -24 22 10Z', '#5E331B'),
        54,
        -42,
        14,
        swing(look.moment, 2) * 4,
      ),
      marks: fill('M0 2C24 -14 60 0 120 20V90H-120V20C-60 0 -24 -14 0 2Z', '#FFF4E2'),
    }) + face(look, '#A85A14'),
  // The cream tip is a patch over the upper end of the tail, trimmed by its outline, so reshaping
  // the tail means checking where the patch falls.
  behind: (look) =>
    wagging(
      form('M-6 6C40 22 84 -4 92 -58C96 -96 132 -112 140 -84C152 -36 116 36 44 38C14 40 -10 24 -6 6Z', FOX, {
        shade: 9,
        light: 5,
        inner: fill('M80 -60C96 -52 110 -66 126 -50C140 -40 160 -60 160 -120H80Z', '#FFF4E2'),
      }),
      look,
    ),
};

const RABBIT: Tone = ['#FFF7F2', '#F0D9D6', '#FFFFFF'];
const rabbit: Species = {
  limbs: { fur: RABBIT, belly: '#FFE4E6' },
  // A pulse does not go below 0, so the right ear opens from 12 to 21 degrees while the left
  // closes from 12 to 3. The tooth comes after the face to lie over the mouth, and starts at y 36
  // for the laugh, whose upper lip is at 35 to 38, and at 40 for the other mouths.
  head: (look) =>
    head(RABBIT, {
      ears: ears(
        form(oval(0, -52, 22, 66), RABBIT, { shade: 6, light: 0 }) + fill(oval(1, -50, 11, 48), '#FFB3BC'),
        40,
        -50,
        12,
        pulse(look.moment, 2) * 9,
      ),
    }) +
    face(look, '#D0476A', '#FF7E93') +
    fill(box(-8, look.stage === 2 ? 36 : 40, 16, 12, 4), '#FFFFFF'),
  // Centred near the edge of the body, so about half of the ball shows beside it. It does not wag.
  behind: () => form(oval(58, -34, 24), RABBIT, { shade: 6, light: 0 }),
};

const INKY: Tone = ['#3A4157', '#282E40', '#56607A'];
/**
 * The dark band goes over the shoulders, wider than the body, and is trimmed to it. The belly is
 * painted after the marks, so it cuts into the band's lower middle.
 */
const panda: Species = {
  limbs: { fur: WHITE, paw: INKY, belly: '#FFFFFF' },
  marks: fill('M-80 -150H80V-96Q0 -76 -80 -96Z', INKY[0]),
  // The patches are part of the marks and therefore lie under the eyes. They are centred at x ±40,
  // close to the default eye gap of 38, so changing that gap means moving them too.
  head: (look) =>
    head(WHITE, {
      ears: ears(form(oval(0, -12, 27), INKY, { shade: 6, light: 4 }), 62, -50, 0, swing(look.moment, 2) * 4),
      marks: pair((side) => put(fill(oval(0, 0, 25, 32), INKY[0]), { x: side * 40, y: 8, turn: side * 28 })),
    }) +
    cheeks(70, 40) +
    eyes(look.moment, { iris: '#6FA8FF', r: 15 }) +
    mouth(MOUTHS[look.stage], 30) +
    nose(27),
};

const OWL: Tone = ['#A97BD6', '#8557B8', '#C9A5EC'];
/**
 * Paw is gold for the feet, so hand has to name the fur again; without it the wing tips would turn
 * gold as well.
 */
const owl: Species = {
  limbs: { fur: OWL, paw: tones.gold, hand: OWL, belly: '#FFF0D8' },
  // The eyes have radius 22 and sit in pale discs of 46 by 48. A beak takes the place of the
  // mouth, so the face is the same at every stage.
  head: (look) =>
    head(OWL, {
      ears: pair((side) =>
        put(form('M-30 10Q-20 -50 34 -62Q30 -10 22 24Z', OWL, { shade: 5, light: 3 }), {
          x: side * 50,
          y: -44,
          flip: side < 0,
        }),
      ),
      marks: pair((side) => fill(oval(side * 40, 6, 46, 48), '#FFF0D8')) + fill('M-16 -90H16L0 -26Z', OWL[1]),
    }) +
    cheeks(72, 42) +
    eyes(look.moment, { r: 22, gap: 39, y: 4, iris: '#FFB43D' }) +
    form('M-15 20Q0 10 15 20Q12 42 0 50Q-12 42 -15 20Z', tones.gold, { shade: 5, light: 3 }),
  // Four feathers hang from one root and fan out at -96, -72, -48 and -24 degrees, the first a
  // little above level. The root at (±40, -112) is next to the shoulder of the arm, and the whole
  // wing beats between -16 and 8 degrees.
  behind: ({ moment }) =>
    pair((side) =>
      put(
        [0, 1, 2, 3]
          .map((i) => put(form(oval(0, 44, 17, 48), OWL, { shade: 6, light: 3 }), { turn: -96 + i * 24 }))
          .join(''),
        { x: side * 40, y: -112, flip: side < 0, turn: side * (swing(moment, 2) * 12 - 4) },
      ),
    ),
};

const PENGUIN: Tone = ['#3E6FD9', '#2C52AE', '#6C97F0'];
/**
 * As with the owl, hand repeats the fur so that only the feet are orange.
 */
const penguin: Species = {
  limbs: { fur: PENGUIN, paw: tones.orange, hand: PENGUIN, belly: '#FFFFFF' },
  // The tuft is passed as ears so that it is painted behind the skull; its strokes start at y -70,
  // just under the top at -74, and seem to grow out of it. There is no mouth by stage, just a line
  // across the beak.
  head: (look) =>
    head(PENGUIN, {
      ears: line('M0 -70Q-6 -94 -22 -92M2 -70Q6 -100 18 -98', PENGUIN[0], 9),
      marks: fill(
        'M0 -18C20 -58 82 -44 78 12C76 56 40 82 0 84C-40 82 -76 56 -78 12C-82 -44 -20 -58 0 -18Z',
        '#FFFFFF',
      ),
    }) +
    cheeks(60, 36) +
    eyes(look.moment, { iris: '#2C52AE' }) +
    form('M-20 26Q0 12 20 26Q10 44 0 46Q-10 44 -20 26Z', tones.orange, { shade: 5, light: 3 }) +
    line('M-13 30Q0 35 13 30', '#C26500', 3),
};

const SEAL: Tone = ['#8FC7E8', '#649FC6', '#BFE3F7'];
const seal: Species = {
  limbs: { fur: SEAL, belly: '#EEF9FF' },
  // The pale pads must come before mouth and nose, or they would cover them. Child and egg follow
  // the usual pattern, but the grown seal keeps the smile instead of the proud mouth.
  head: (look) =>
    head(SEAL, {
      marks: [
        [-30, -52, 8],
        [4, -60, 6],
        [34, -48, 9],
      ]
        .map(([x = 0, y = 0, r = 0]) => dot(x, y, r, SEAL[1], 0.6))
        .join(''),
    }) +
    cheeks(70, 34) +
    eyes(look.moment, { r: 18, iris: '#23415C' }) +
    pair((side) => fill(oval(side * 17, 36, 21, 17), '#EEF9FF')) +
    mouth(look.stage === 2 ? 'laugh' : 'smile', 32) +
    nose(24) +
    pair((side) => line(`M${side * 32} 34L${side * 62} 28M${side * 32} 42L${side * 60} 46`, '#4B7C9C', 2.6)),
  behind: (look) =>
    wagging(
      form(
        'M0 0C50 10 70 -10 90 -44C96 -60 122 -66 122 -52C130 -52 146 -44 134 -32C116 4 70 44 10 34Z',
        SEAL,
        {
          shade: 7,
          light: 4,
        },
      ),
      look,
    ),
};

const FROG: Tone = ['#6CCB5F', '#46A544', '#9BE38A'];
const frog: Species = {
  limbs: { fur: FROG, belly: '#F2FBD9' },
  // The eyes sit on top of the head: bumps behind the skull at (±48, -46), white discs over them,
  // then the eyes at gap 47 and y -48. These have to move together, and the frog's hatAt in the
  // cast depends on this shape too. The open mouth belongs to stage 2; the other stages share one
  // closed line.
  head: ({ moment, stage }) =>
    head(FROG, {
      skull: '0 -48 60 -44 98 -4 92 38 54 62 0 68 -54 62 -92 38 -98 -4 -60 -44',
      ears: pair((side) => form(oval(side * 48, -46, 32), FROG, { shade: 6, light: 4 })),
      marks: fill(oval(0, 62, 74, 34), '#F2FBD9'),
    }) +
    pair((side) => dot(side * 48, -48, 23, '#FFFFFF')) +
    eyes(moment, { gap: 47, y: -48, r: 15, iris: '#2E7D3B' }) +
    cheeks(68, 16) +
    pair((side) => dot(side * 8, -6, 2.6, '#2E7D3B')) +
    (stage === 2
      ? fill('M-40 14Q0 30 40 14Q34 50 0 50Q-34 50 -40 14Z', '#8F3B3B') + fill(oval(0, 42, 20, 8), '#FF8684')
      : line('M-42 14Q0 42 42 14', INK, 4.4)),
};

const LION: Tone = ['#FFC04D', '#EFA024', '#FFDB92'];
/**
 * A tone of its own for the mane, also used for the egg stage's forelock and the tuft of the tail.
 */
const MANE: Tone = ['#D9702B', '#B7551A', '#F08E48'];
const lion: Species = {
  limbs: { fur: LION, belly: '#FFF1D0' },
  // Fourteen tufts stand 360 / 14 degrees apart in two alternating colours; an odd number would
  // put two of the same colour side by side where the ring closes. Each tuft sways by 2 degrees
  // with a delay of i / 14, so a wave runs round the mane.
  head: (look) => {
    const { stage, moment } = look;
    // The mane grows with the cub.
    const tufts = Array.from({ length: 14 }, (_, i) =>
      put(fill(oval(0, -96, 32, 36), i % 2 ? MANE[0] : MANE[1]), {
        turn: i * (360 / 14) + swing(moment, 1, i / 14) * 2,
      }),
    );
    // The tufts reach 132 units from the centre, about 106 at the child's scale of 0.8. All three
    // entries are built on each call and one is picked, so every stage needs its key.
    const mane = {
      1: '',
      2: put(tufts.join(''), { scale: 0.8, y: 2 }),
      3: put(tufts.join(''), { scale: 1, y: 2 }),
    };
    // The mane is painted first and frames the ears and head. The pale pads go before the face,
    // since they would otherwise hide the mouth.
    return (
      mane[stage] +
      head(LION, {
        ears: ears(
          form(oval(0, -10, 25), LION, { shade: 5, light: 3 }) + dot(0, -8, 13, '#FFF1D0'),
          62,
          -48,
          0,
          swing(moment, 2) * 5,
        ),
        marks: stage === 1 ? fill('M-18 -90H18L8 -44L0 -52L-8 -44Z', MANE[0]) : '',
      }) +
      pair((side) => fill(oval(side * 17, 38, 22, 18), '#FFF1D0')) +
      face(look, '#9A5A12', '#8A3F1C')
    );
  },
  // The tuft is centred near the end of the tail line at (90, -60) and covers it, so a new path
  // for the tail needs a new place for the tuft.
  behind: (look) =>
    wagging(
      line('M0 0C50 14 84 -10 90 -60', LION[1], 13) +
        form(oval(92, -74, 19, 24), MANE, { shade: 5, light: 3 }),
      look,
    ),
};

const ELEPHANT: Tone = ['#9AB8E8', '#7394CC', '#C2D6F5'];
const elephant: Species = {
  limbs: { fur: ELEPHANT, belly: '#DCE8FB' },
  // The pink of the ear is the same outline at 0.7 of the size; the points are written twice and
  // must be changed in both places. The trunk comes last, over the face, and turns at its root by
  // up to 7 degrees once a loop while the ears flap twice. With no mouth drawn, the stage is not
  // read.
  head: ({ moment }) =>
    head(ELEPHANT, {
      ears: ears(
        form(blob('-14 -40 34 -62 78 -34 80 16 46 48 0 34'), ELEPHANT, {
          shade: 7,
          light: 4,
          inner: put(fill(blob('-14 -40 34 -62 78 -34 80 16 46 48 0 34'), '#FFC2D0'), {
            x: 10,
            y: -2,
            scale: 0.7,
          }),
        }),
        70,
        -4,
        0,
        swing(moment, 2) * 9,
      ),
    }) +
    cheeks(58, 34) +
    eyes(moment, { gap: 42, y: 0, iris: '#3C5C9A' }) +
    put(
      form(
        'M-19 -12C-20 26 -26 50 -2 60C22 68 44 52 44 34C44 22 26 22 24 34C22 42 12 42 12 30C12 14 18 4 19 -12Q0 -24 -19 -12Z',
        ELEPHANT,
        {
          shade: 5,
          light: 4,
        },
      ) + line('M-15 12Q0 18 14 12M-15 28Q-2 34 11 28', ELEPHANT[1], 3),
      { y: 22, turn: swing(moment) * 7 },
    ),
  behind: (look) => wagging(line('M0 0C30 10 50 0 62 -22', ELEPHANT[1], 9), look),
};

const TIGER: Tone = ['#FFA63D', '#EE8418', '#FFC77E'];
/**
 * Shared by the body, the head and the tail so that the stripes match.
 */
const STRIPE = '#4A3326';
/**
 * The stripes start at x ±74, outside the body's ±62, so that no fur shows between them and the
 * edge. The belly is painted later and reaches ±40 at y -66, so it covers the last 2 units of the
 * lower tips, which end at ±38.
 */
const tiger: Species = {
  limbs: { fur: TIGER, belly: '#FFF6E8' },
  marks: pair((side) =>
    fill(
      `M${side * 74} -104L${side * 34} -96L${side * 74} -86ZM${side * 74} -74L${side * 38} -66L${side * 74} -56Z`,
      STRIPE,
    ),
  ),
  // The side stripes begin at x ±100, beyond the skull, and are trimmed by it. The pale muzzle is
  // the last of the marks, and the face goes over all of them.
  head: (look) =>
    head(TIGER, {
      ears: ears(
        form(oval(0, -10, 26), TIGER, { shade: 5, light: 3 }) + dot(0, -8, 14, '#FFF6E8'),
        62,
        -48,
        0,
        swing(look.moment, 2) * 5,
      ),
      marks:
        fill('M-12 -84H12L5 -40H-5ZM-42 -80L-24 -82L-20 -48ZM42 -80L24 -82L20 -48Z', STRIPE) +
        pair((side) =>
          fill(
            `M${side * 100} 2L${side * 64} 12L${side * 100} 20ZM${side * 100} 30L${side * 66} 34L${side * 90} 48Z`,
            STRIPE,
          ),
        ) +
        fill(oval(0, 60, 56, 42), '#FFF6E8'),
    }) + face(look, '#3C8D4F', '#F0605D'),
  // The rings are placed by hand along the curve and do not follow it by themselves, so moving the
  // tail means moving them.
  behind: (look) =>
    wagging(
      line('M0 0C50 16 88 -8 90 -62', TIGER[0], 19) +
        line('M34 8L36 -4M64 -4L58 -14M86 -28L76 -30', STRIPE, 8) +
        dot(90, -64, 10, STRIPE),
      look,
    ),
};

const CAT: Tone = ['#8E9BC4', '#6F7CA8', '#B9C3E0'];
/**
 * White paw also gives white hands, because hand falls back to paw.
 */
const cat: Species = {
  limbs: { fur: CAT, paw: WHITE, belly: '#FFFFFF' },
  // The white mask is the last of the marks and lies under the nose and mouth. The whiskers follow
  // the face and start at x ±66, near the mask's sides.
  head: (look) =>
    head(CAT, {
      ears: ears(
        form(soft('-36 14 6 -66 40 10', 16), CAT, { shade: 5, light: 3 }) +
          fill(soft('-18 8 7 -42 26 6', 10), '#FFB3BC'),
        52,
        -48,
        16,
        swing(look.moment, 2) * 4,
      ),
      marks:
        line('M0 -80V-46M-20 -78L-15 -50M20 -78L15 -50', CAT[1], 9) +
        fill('M0 -6C20 10 66 24 70 50C70 90 -70 90 -70 50C-66 24 -20 10 0 -6Z', '#FFFFFF'),
    }) +
    face(look, '#F2B632', '#FF7E93') +
    pair((side) =>
      line(`M${side * 66} 30L${side * 100} 22M${side * 66} 40L${side * 100} 44`, '#56628C', 2.6),
    ),
  behind: (look) => wagging(line('M0 0C60 16 96 -20 74 -76', CAT[0], 20) + dot(74, -78, 10, '#FFFFFF'), look),
};

const DOG: Tone = ['#F6C68D', '#E0A05C', '#FFE2BD'];
/**
 * For the ears and the patch round one eye, apart from the main fur.
 */
const BROWN: Tone = ['#A9683A', '#865027', '#C78855'];
const dog: Species = {
  limbs: { fur: DOG, paw: WHITE, belly: '#FFFFFF' },
  // Unlike other pets, the ears are not handed to head, which would put them behind the skull;
  // they are painted after it and hang over its sides. The patch is centred at (44, 2), around the
  // right eye at (38, 6). The ears swing up to 10 degrees from rest, both to the same side.
  head: (look) =>
    head(DOG, {
      marks:
        fill('M0 -80C14 -40 18 -4 60 30V90H-60V30C-18 -4 -14 -40 0 -80Z', '#FFFFFF') +
        fill(oval(44, 2, 32, 36), BROWN[0]),
    }) +
    ears(
      form(blob('-10 -12 22 -18 44 14 40 62 20 76 2 54'), BROWN, { shade: 7, light: 4 }),
      62,
      -44,
      0,
      pulse(look.moment, 2) * -10,
    ) +
    face(look, '#6B3F1C'),
  // Wags by 18 degrees each way instead of the usual 10.
  behind: (look) => wagging(line('M0 0C40 8 70 -14 72 -52', DOG[0], 19), look, 18),
};

const DRAGON: Tone = ['#3CC7A4', '#219C80', '#7FE6CB'];
const dragon: Species = {
  limbs: { fur: DRAGON, belly: '#FFF0C2' },
  // The horns grow with the stage: 0.6 + stage * 0.2 gives 0.8, 1 and 1.2. They are passed with
  // the ears and so stand behind the skull. The two fangs are placed for the closed mouths and
  // left out at stage 2, when the mouth is open.
  head: (look) =>
    head(DRAGON, {
      ears:
        pair((side) =>
          put(form('M-14 8Q-10 -40 22 -58Q24 -20 14 12Z', tones.gold, { shade: 4, light: 3 }), {
            x: side * 42,
            y: -54,
            flip: side < 0,
            scale: 0.6 + look.stage * 0.2,
          }),
        ) +
        ears(
          form('M-12 -14L50 -26L36 0L52 18L-6 20Z', tones.coral, { shade: 4, light: 2 }),
          80,
          -4,
          0,
          swing(look.moment, 2) * 6,
        ),
      marks: fill(oval(0, 56, 62, 36), '#FFF0C2') + fill(soft('-12 -84 12 -84 0 -40', 6), tones.coral[0]),
    }) +
    cheeks(68, 28) +
    eyes(look.moment, { iris: '#F08A24' }) +
    pair((side) => dot(side * 10, 30, 3.4, '#219C80')) +
    mouth(MOUTHS[look.stage], 34) +
    (look.stage === 2
      ? ''
      : pair((side) =>
          fill(
            soft(
              [
                [side * 9, 43],
                [side * 17, 41],
                [side * 14, 52],
              ],
              2,
            ),
            '#FFFFFF',
          ),
        )),
  behind: (look) => {
    // One wing is drawn for the right side and used for both, mirrored on the left by flip. Its
    // root is near (0, 0), the point it turns around.
    const wing = form(
      'M0 0C20 -64 70 -88 122 -84C112 -66 116 -50 126 -34C104 -36 96 -26 94 -8C76 -18 62 -10 54 8C38 -4 16 0 0 18Z',
      tones.coral,
      {
        shade: 8,
        light: 5,
        inner: line('M6 2Q50 -50 118 -82M8 6Q54 -30 122 -36M10 10Q50 -10 92 -8', tones.coral[1], 4),
      },
    );
    // Full wings wait for stage 3: the tip is about 156 units from the root at 1.24 and about 91
    // at 0.72.
    const size = look.stage === 3 ? 1.24 : 0.72;
    // The wings follow the tail and so cover it where they meet. They beat twice a loop between
    // -19 and 7 degrees, and the tail wags by 7, less than the default.
    return (
      wagging(
        form('M0 -8C46 14 80 -4 96 -44L82 -52L112 -84L128 -42L112 -46C100 14 50 44 0 28Z', DRAGON, {
          shade: 7,
          light: 4,
        }),
        look,
        7,
      ) +
      pair((side) =>
        put(wing, {
          x: side * 36,
          y: -104,
          flip: side < 0,
          scale: size,
          turn: side * (swing(look.moment, 2) * 13 - 6),
        }),
      )
    );
  },
};

/**
 * The order is used for positions as well as colours, and the mane divides its delay by a fixed 6,
 * so a longer or shorter list needs that number changed too.
 */
const RAINBOW = ['#FF7E93', '#FFB566', '#FFE08A', '#8BE0B4', '#7FC4FF', '#B79BFF'];
const UNICORN: Tone = ['#FFFFFF', '#E4DAF5', '#FFFFFF'];
const unicorn: Species = {
  limbs: { fur: UNICORN, paw: ['#C9A5EC', '#A97BD6', '#E0CBF6'], belly: '#F8F1FF' },
  head: (look) => {
    // The mane falls down the left side: from (-66, -58) with radius 27 to (-82, 72) with radius
    // 19.5, stepping in and out by 16. Each curl sways by 3 units, a sixth of a loop after the one
    // before.
    const curls = RAINBOW.map((color, i) =>
      dot(-66 - (i % 2) * 16 + swing(look.moment, 1, i / 6) * 3, -58 + i * 26, 27 - i * 1.5, color),
    );
    // Drawn with its base at y 0, so scaling it leaves the base in place. The length of 78 becomes
    // about 56, 73 and 90 at the three stages.
    const horn = form('M-15 0L0 -78L15 0Z', tones.gold, {
      shade: 5,
      light: 3,
      inner: line('M-16 -14L14 -26M-12 -36L10 -46', '#FFF3CF', 5),
    });
    // The layers matter: the mane lies behind the head, the horn goes on top of it, and the fringe
    // of four colours then covers the horn's base. The fringe dots shrink from radius 17 to 14,
    // and the abs bends them into a shallow arch with its top between the second and third.
    return (
      curls.join('') +
      head(UNICORN, {
        ears: ears(
          form(soft('-20 12 4 -52 26 8', 12), UNICORN, { shade: 4, light: 0 }) +
            fill(soft('-8 6 5 -32 16 4', 7), '#FFC2D0'),
          56,
          -52,
          18,
          swing(look.moment, 2) * 5,
        ),
        marks: fill(oval(0, 62, 54, 38), '#FFE4EC'),
      }) +
      put(horn, { y: -62, scale: 0.5 + look.stage * 0.22 }) +
      RAINBOW.slice(0, 4)
        .map((color, i) => dot(-34 + i * 19, -64 + Math.abs(i - 1.6) * 5, 17 - i, color))
        .join('') +
      cheeks() +
      eyes(look.moment, { iris: '#9A6BE0' }) +
      pair((side) => dot(side * 10, 34, 3.2, '#E08AA4')) +
      mouth(MOUTHS[look.stage], 36)
    );
  },
  // The six strands start 3 units apart and end 11 higher each time, so the tail fans out. At 15
  // wide they overlap and leave no gaps, with each colour painted over the one before.
  behind: (look) =>
    wagging(
      RAINBOW.map((color, i) =>
        line(`M0 ${-i * 3}C40 ${18 - i * 7} 70 ${10 - i * 9} ${96 - i * 3} ${-34 - i * 11}`, color, 15),
      ).join(''),
      look,
    ),
};

/**
 * Written with satisfies and not as an annotated Record, because the annotation would widen the
 * keys to string and Kind would accept any word.
 */
export const species = {
  fox,
  rabbit,
  panda,
  owl,
  penguin,
  seal,
  frog,
  lion,
  elephant,
  tiger,
  cat,
  dog,
  dragon,
  unicorn,
} satisfies Record<string, Species>;

/**
 * The cast is a Record over this type, so a pet added to the table above does not compile until it
 * has an entry there.
 */
export type Kind = keyof typeof species;
