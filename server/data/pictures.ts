import type { StoredFile } from './data';

/**
 * Colours of a picture. The sample images are SVGs drawn in this file, so they need no image files or external URLs.
 */
interface Palette {
  wall: string;
  floor: string;
  accent: string;
  warm: string;
  dark: string;
  sky: [string, string];
}

const palettes: Palette[] = [
  {
    wall: '#dde8ee',
    floor: '#c8b49a',
    accent: '#00658f',
    warm: '#e8a95c',
    dark: '#22353f',
    sky: ['#a9d4ec', '#f4efe2'],
  },
  {
    wall: '#e5ebdc',
    floor: '#b99c7c',
    accent: '#4d7c5d',
    warm: '#ecc35f',
    dark: '#2d3d32',
    sky: ['#b8dfe6', '#fdf3d8'],
  },
  {
    wall: '#f4e4da',
    floor: '#ab8167',
    accent: '#b4533b',
    warm: '#f3b77c',
    dark: '#40291f',
    sky: ['#f6c7a0', '#fdeedb'],
  },
  {
    wall: '#3a4664',
    floor: '#272f47',
    accent: '#f0a35a',
    warm: '#f7d488',
    dark: '#141a2c',
    sky: ['#16203d', '#6d6ba0'],
  },
  {
    wall: '#e9e2f0',
    floor: '#a996b8',
    accent: '#6b4f9c',
    warm: '#f2b5a0',
    dark: '#2f2442',
    sky: ['#c4c1ea', '#fce7e6'],
  },
];

const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
const circle = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
const path = (shape: string, fill: string) => `<path d="${shape}" fill="${fill}"/>`;
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

const getPalette = (variant: number) => palettes[variant % palettes.length] as Palette;

const drawPicture = (width: number, height: number, [from, to]: [string, string], content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
${content}</svg>`;

const drawScene = ({ sky, wall, floor }: Palette, content: string) =>
  drawPicture(1600, 800, sky, rect(0, 0, 1600, 800, wall) + rect(0, 640, 1600, 160, floor) + content);

/** A window with a view of houses across the water. */
function drawWindow({ dark, accent, warm }: Palette, x: number, width: number, variant: number) {
  const houses = repeat(Math.ceil(width / 70), (index) => {
    const height = 50 + ((index * 53 + variant * 31) % 110);
    return rect(x + index * 70, 400 - height, Math.min(58, width - index * 70), height, accent);
  });
  return [
    rect(x, 90, width, 400, 'url(#sky)'),
    circle(x + width * (0.25 + (variant % 3) * 0.2), 190, 38, warm),
    `<g opacity=".45">${houses}</g>`,
    `<g opacity=".3">${rect(x, 400, width, 90, accent)}</g>`,
    repeat(Math.round(width / 260) + 1, (index) =>
      rect(x - 6 + (index * width) / Math.round(width / 260), 80, 12, 420, dark),
    ),
    rect(x - 16, 80, width + 32, 14, dark),
    rect(x - 16, 486, width + 32, 18, dark),
  ].join('');
}

const drawPlant = (x: number, y: number, { warm }: Palette) =>
  [-50, -25, 0, 25, 50]
    .map(
      (lean) =>
        `<ellipse cx="${x + lean * 0.8}" cy="${y - 120}" rx="20" ry="80" fill="#5d8f68" transform="rotate(${lean} ${x} ${y - 40})"/>`,
    )
    .join('') + path(`M${x - 42} ${y - 50}h84l-12 90h-60z`, warm);

const drawLamp = (x: number, { dark, warm }: Palette) =>
  rect(x - 2, 0, 4, 150, dark) + path(`M${x - 60} 190q60 -80 120 0z`, dark) + rect(x - 26, 190, 52, 8, warm, 4);

export function drawRoom(variant: number) {
  const palette = getPalette(variant);
  const { accent, dark, warm } = palette;
  const chairs = 3 + (variant % 3);
  const spread = 860 / chairs;
  return drawScene(
    palette,
    [
      drawWindow(palette, 180, 1240, variant),
      repeat(2 + (variant % 2), (index) => drawLamp(520 + index * (variant % 2 ? 280 : 560), palette)),
      repeat(chairs, (index) => rect(370 + spread * (index + 0.5) - 55, 450, 110, 150, accent, 26)),
      rect(330, 570, 940, 34, dark, 17),
      rect(420, 600, 22, 140, dark),
      rect(1158, 600, 22, 140, dark),
      rect(700, 548, 120, 22, warm, 4),
      drawPlant(1450, 700, palette),
    ].join(''),
  );
}

export function drawDesk(variant: number) {
  const palette = getPalette(variant);
  const { accent, dark, warm } = palette;
  return drawScene(
    palette,
    [
      drawWindow(palette, 120, 560, variant),
      rect(820, 230, 420, 16, dark),
      repeat(7, (index) =>
        rect(850 + index * 34, 230 - 70 - ((index * 37) % 40), 26, 70 + ((index * 37) % 40), index % 2 ? accent : warm),
      ),
      rect(760, 370, 320, 190, dark, 12),
      rect(774, 384, 292, 162, 'url(#sky)', 4),
      rect(908, 560, 24, 40, dark),
      rect(420, 596, 920, 28, warm, 8),
      rect(480, 624, 20, 130, dark),
      rect(1260, 624, 20, 130, dark),
      rect(1140, 548, 44, 48, accent, 8),
      rect(560, 560, 120, 36, accent, 6),
      drawPlant(1450, 700, palette),
    ].join(''),
  );
}

export function drawEvent(variant: number) {
  const palette = getPalette(variant + 3);
  const { accent, warm, dark } = palette;
  const flags = repeat(16, (index) =>
    path(`M${index * 104} ${70 + Math.abs(index - 7.5) * -4}h70l-35 80z`, [accent, warm, '#fff'][index % 3] as string),
  );
  return drawScene(
    palette,
    [
      rect(430, 190, 740, 330, 'url(#sky)', 14),
      circle(800, 330, 90, warm),
      `<g opacity=".5">${path('M430 520l200 -160l140 90l170 -150l230 220z', accent)}</g>`,
      flags,
      repeat(11, (index) => {
        const x = 80 + index * 145;
        const y = 620 + ((index * 47 + variant * 20) % 60);
        return circle(x, y, 46, dark) + rect(x - 74, y + 50, 148, 200, dark, 60);
      }),
    ].join(''),
  );
}

/** A mug, a box, a badge, a wheel or a star on a shelf. */
export function drawProduct(variant: number) {
  const palette = getPalette(variant);
  const { accent, warm, dark } = palette;
  const things = [
    rect(650, 330, 260, 270, accent, 30) +
      `<circle cx="930" cy="450" r="64" fill="none" stroke="${accent}" stroke-width="30"/>`,
    rect(620, 320, 360, 280, warm, 10) + rect(770, 320, 60, 280, accent) + rect(600, 290, 400, 50, accent, 8),
    rect(640, 250, 320, 350, accent, 28) +
      circle(800, 380, 60, warm) +
      rect(700, 470, 200, 20, '#fff', 10) +
      rect(730, 510, 140, 16, '#fff', 8),
    circle(800, 430, 170, dark) +
      circle(800, 430, 140, palette.wall) +
      repeat(
        6,
        (index) =>
          `<rect x="796" y="290" width="8" height="280" fill="${dark}" transform="rotate(${index * 30} 800 430)"/>`,
      ) +
      circle(800, 430, 26, accent),
    path('M800 250l56 116l128 18l-92 90l22 126l-114 -60l-114 60l22 -126l-92 -90l128 -18z', warm),
  ];
  return drawScene(
    palette,
    circle(800, 420, 300, 'url(#sky)') +
      things[variant % things.length] +
      rect(420, 600, 760, 24, dark, 12) +
      drawPlant(1120, 565, palette),
  );
}

export function drawHouse(variant: number) {
  const { accent, warm, dark, wall, floor, sky } = getPalette(variant);
  return drawPicture(
    1600,
    800,
    sky,
    [
      rect(0, 0, 1600, 800, 'url(#sky)'),
      circle(1280, 180, 70, warm),
      `<g opacity=".35">${repeat(14, (index) =>
        rect(index * 118, 520 - ((index * 67 + variant * 40) % 200), 106, 400, accent),
      )}</g>`,
      rect(420, 230, 760, 450, wall),
      rect(400, 200, 800, 40, dark),
      repeat(18, (index) =>
        rect(
          470 + (index % 6) * 116,
          280 + Math.floor(index / 6) * 112,
          80,
          74,
          index % 5 === variant % 5 ? warm : accent,
          4,
        ),
      ),
      rect(730, 592, 140, 88, dark, 4),
      rect(0, 680, 1600, 120, floor),
    ].join(''),
  );
}

export function drawInitials(initials: string, variant: number) {
  const { accent, dark } = getPalette(variant);
  return drawPicture(
    256,
    256,
    [accent, dark],
    `${rect(0, 0, 256, 256, 'url(#sky)')}<text x="128" y="162" text-anchor="middle" font-family="system-ui, sans-serif" font-size="96" font-weight="600" fill="#fff">${initials}</text>`,
  );
}

/** Crops a picture horizontally, like a photo of a part of the scene. */
export const crop = (picture: string, x: number, width: number) =>
  picture.replace(
    /viewBox="[^"]*" width="\d+" height="\d+"/,
    `viewBox="${x} 0 ${width} 800" width="${width}" height="800"`,
  );

export function createStoredPicture(picture: string): StoredFile {
  const [, width, height] = /width="(\d+)" height="(\d+)"/.exec(picture) ?? [];
  return { type: 'image/svg+xml', width: Number(width), height: Number(height), content: Buffer.from(picture) };
}
