/**
 * Writes the clips of the arcade game and their stills into app/assets/videos/: a pinball table
 * that lights up, a ball that finds a gift, and a ball that is lost. Needs ffmpeg.
 * Run: npx tsx scripts/writeArcadeClips.ts
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { chromium, type Page } from '@playwright/test';

import { browserOptions } from './helpers/chromium';
import { drawPinball, gifts, type PinballState } from './helpers/pinball';
import { svg, type Picture } from './helpers/svg';

const SIZE: Picture['size'] = [360, 640];
const FRAMES_A_SECOND = 20;
const SECONDS = 3;

/** Where the ball is at which second. */
type Way = [second: number, x: number, y: number][];

const start: Way = [[0, 313, 556]];

/** Up the lane and around the arch. */
const launch: Way = [
  ...start,
  [0.2, 313, 552],
  [0.6, 313, 180],
  [0.7, 296, 112],
  [0.8, 250, 66],
  [0.9, 190, 48],
];

/** Over the bumpers to each of the gifts, and out: between the flippers, and at the side. */
const waysToGifts: Way[] = [
  [
    [1.15, 122, 244],
    [1.4, 206, 300],
    [1.65, 166, 322],
    [2, gifts[0][0], gifts[0][1]],
  ],
  [
    [1.2, 226, 236],
    [1.45, 132, 262],
    [1.7, 160, 322],
    [2, gifts[1][0], gifts[1][1]],
  ],
  [
    [1.15, 122, 244],
    [1.4, 160, 322],
    [1.65, 132, 262],
    [2, gifts[2][0], gifts[2][1]],
  ],
];
const waysOut: Way[] = [
  [
    [1.15, 122, 244],
    [1.4, 206, 262],
    [1.65, 174, 322],
    [2.1, 162, 500],
    [2.5, 164, 670],
  ],
  [
    [1.2, 226, 236],
    [1.5, 132, 262],
    [1.8, 44, 330],
    [2.1, 40, 480],
    [2.5, 44, 670],
  ],
];

function placeAt(way: Way, second: number): [x: number, y: number] {
  const next = way.findIndex(([until]) => until > second);
  if (next < 1) return [way[way.length - 1][1], way[way.length - 1][2]];
  const [[from, fromX, fromY], [until, x, y]] = way.slice(next - 1, next + 1);
  const part = (second - from) / (until - from);
  return [fromX + (x - fromX) * part, fromY + (y - fromY) * part];
}

/** How far something has got that lasts from one second to another. */
const progress = (second: number, from: number, until: number) =>
  Math.min(1, Math.max(0, (second - from) / (until - from)));

type Clip = (second: number) => PinballState;

const intro: Clip = (second) => ({
  light: progress(second, 0.2, 2.4),
  ball: second > 2.4 ? placeAt(start, 0) : undefined,
});

const toGift =
  (gift: number): Clip =>
  (second) => ({
    light: 1,
    ball: second < 2 ? placeAt([...launch, ...waysToGifts[gift]], second) : undefined,
    won: { gift, part: progress(second, 2, 2.6) },
  });

const toEnd =
  (way: number): Clip =>
  (second) => ({
    light: 1 - progress(second, 2.2, 2.9),
    ball: placeAt([...launch, ...waysOut[way]], second),
  });

/** By file name; the still of each is its last frame. */
const clips: [clip: string, still: string, Clip][] = [
  ['video1', 'placeholder2', intro],
  ['video2', 'video2image', toGift(0)],
  ['video3', 'video3image', toGift(1)],
  ['video4', 'video4image', toGift(2)],
  ['video5', 'video5image', toEnd(0)],
  ['video6', 'video6image', toEnd(1)],
];

async function photograph(page: Page, state: PinballState, path: string) {
  const picture = svg({ size: SIZE, body: drawPinball(state) });
  await page.setContent(`<body style="margin:0">${picture}`);
  await page.screenshot({ path, ...(path.endsWith('.jpg') && { type: 'jpeg', quality: 60 }) });
}

function joinFrames(frames: string, file: string) {
  const input = ['-framerate', `${FRAMES_A_SECOND}`, '-i', join(frames, '%d.png')];
  const format = ['-c:v', 'libx264', '-profile:v', 'main', '-pix_fmt', 'yuv420p'];
  const size = ['-preset', 'veryslow', '-crf', '27', '-movflags', '+faststart'];
  execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...input, ...format, ...size, file]);
}

async function write() {
  const folder = join(__dirname, '../app/assets/videos');
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const frames = mkdtempSync(join(tmpdir(), 'clip-'));
  const browser = await chromium.launch(browserOptions());
  const page = await browser.newPage({ viewport: { width: SIZE[0], height: SIZE[1] } });

  await photograph(page, intro(0), join(folder, 'placeholder.jpg'));
  for (const [name, still, clip] of clips) {
    const count = SECONDS * FRAMES_A_SECOND;
    for (let frame = 0; frame < count; frame++) {
      await photograph(page, clip(frame / FRAMES_A_SECOND), join(frames, `${frame}.png`));
    }
    await photograph(page, clip((count - 1) / FRAMES_A_SECOND), join(folder, `${still}.jpg`));
    joinFrames(frames, join(folder, `${name}.mp4`));
  }

  await browser.close();
  rmSync(frames, { recursive: true });
}

void write();
