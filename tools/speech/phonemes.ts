interface SpokenPhoneme {
  /** Of its file. */
  name: string;
  /** In the voices' own alphabet. */
  phones: string;
  /** How much slower than in a word. */
  stretch: number;
}

/** By their length; each entry is "name", or "name=phones" when the voice says something else than the name. */
const groups: [stretch: number, entries: string][] = [
  [1.9, 'iy1 er1 uw1 ao1 aa1 ey1 ay1 oy1 ow1 aw1 ia=ih1,ax ea=eh1,ax ua=uh1,ax'],
  [1.2, 'ih1 eh1 ae1 ah1 uh1 oh=ao1 ax err=er1 i=iy1 u=uw1'],
  [2, 'f v th dh s z sh zh m n ng l r hh=hh,ax'],
  // Alone these can hardly be heard: the shortest of vowels carries them.
  [
    1,
    'p=p,ax b=b,ax t=t,ax d=d,ax k=k,ax g=g,ax ch=ch,ax jh=jh,ax tr=t,r,ax dr=d,r,ax ts=t,s dz=d,z y=y,ax w=w,ax',
  ],
];

/** The sounds of the phoneme guide. */
export const phonemes: SpokenPhoneme[] = groups.flatMap(([stretch, entries]) =>
  entries.split(' ').map((entry) => {
    const [name = '', phones = name] = entry.split('=');
    return { name: name.replace(/\d/, ''), phones: phones.replaceAll(',', ' '), stretch };
  }),
);
