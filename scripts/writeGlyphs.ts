// Writes the glyphs that the app uses out of the open icon sets into one file, so that the sets
// themselves, some 10,000 icons, stay out of the bundle. Run: npx tsx scripts/writeGlyphs.ts
import path from 'node:path';

import { icons as flags } from '@iconify-json/circle-flags';
import { icons as brands } from '@iconify-json/simple-icons';
import * as materialIcons from '@mdi/js';

import { colors } from '../app/ui-kit/theme/theme';
import type { Glyph } from '../app/ui-kit/icons/glyph';
import { writeSource } from './helpers/writeSource';

/**
 * Entries are parted by white space, and line breaks mean no more than a space. On the left of =
 * stand the app's names, with commas between those that share an icon; on the right stands the
 * icon's name in the Material set, in lower case with hyphens. No spaces may stand around = or the
 * commas.
 */
const material = `
  lock=lock search=magnify arrowDirectionUp=arrow-up arrowDirectionDown=arrow-down
  arrowDown=chevron-down arrowLeft=chevron-left arrowRight=chevron-right arrowUp=chevron-up
  artworkOne=shopping-outline artwork=room-service-outline artworkThree=car-outline
  artworkTwo=silverware-fork-knife home=home-outline homeIcon=home offers=label-percent-outline
  orderNow=food recents=history more=dots-horizontal viewMoreArrow=chevron-right
  arcadeRewards=gamepad-variant qrcode,qrcodenew,qrcodewhite=qrcode information=information
  location=map-marker expand=chevron-down collapse=chevron-up express=truck-fast card=credit-card
  bag=shopping back=arrow-left delivery=moped discount=sale driveEta,driveThru=car
  disabledAccess,disabilityAccess=wheelchair-accessibility foodcourt=food-fork-drink kiosk=tablet
  parking=parking restaurant=silverware-fork-knife specialEvent=party-popper vegan=leaf
  trashCanOutline=trash-can-outline contactless=contactless-payment myLocation=crosshairs-gps
  moreArrow=arrow-right payment=credit-card-outline table=table-furniture timeout=timer-off-outline
  swArrow=arrow-bottom-left pdq=point-of-sale wifi=wifi
  babyChanging,babyChangingRoom=human-baby-changing-table halal=food-halal
  clock1=clock-time-one-outline clock2=clock-time-two-outline clock3=clock-time-three-outline
  clock4=clock-time-four-outline clock5=clock-time-five-outline clock6,clock=clock-time-six-outline
  clock7=clock-time-seven-outline clock8=clock-time-eight-outline clock9=clock-time-nine-outline
  clock10=clock-time-ten-outline clock11=clock-time-eleven-outline
  clock12=clock-time-twelve-outline email=email close=close-circle
  ok,optionSelectSelected,checkedInTick,checkedRadioButton=check-circle takeaway=shopping-outline
  qtyMinus=minus-circle-outline qtyPlus=plus-circle-outline dineIn=table-chair directions=directions
  tableService=room-service kerbSide=sign-real-estate optionSelectDisabled=minus-circle
  optionSelectNormal,emptyRadioButton=checkbox-blank-circle-outline
  customise,customiseArrows=tune-variant change=sync changeAlt=swap-horizontal masks=face-mask
  maintenance=wrench dragHandle=drag-horizontal-variant modalClose,modalSmallClose=close
  filter=filter-variant customiseCircle=pencil-circle-outline swap=swap-vertical
  swapCircle=swap-vertical-circle spinner=loading
  checkCircleAlt,checkedRadioButtonOutlined=check-circle-outline alertCircle=alert-circle
  warning=alert rewardsFreeSnack=food-drumstick rewardsFiveOff=sale tick=check
  check,smallerTick=check-bold pinFunky=map-marker-star launch=open-in-new bicycle=bicycle
  errorOutline,newErrorOutline=alert-circle-outline
  transparentBoxes,transparentBoxesOne,transparentBoxesTwo,transparentBoxesThree=checkbox-multiple-blank-outline
  labels=label-multiple-outline labelsOne=label-outline labelsTwo=label
  emptyCheckbox=checkbox-blank-outline checkedCheckbox=checkbox-marked collect=shopping
  placeholder=image-outline newTime=clock-outline newBack=chevron-left
  loyaltyRewards=gift-outline shareAndroid=share-variant shareiOS=export-variant point=map-marker
  phone=phone fullscreen=fullscreen chevronDown=chevron-down chevronRight=chevron-right
  calendar=calendar-today dragVertical=drag-vertical-variant`;

/**
 * The same notation; the right side is the icon's key in Simple Icons.
 */
const brandMarks = `
  appleLogo,apple=apple deliveroo=deliveroo visa=visa googlePay=googlepay applePay=applepay
  mastercard=mastercard justeat=justeat ubereats=ubereats facebook=facebook
  appStoreBadge=appstore googlePlayBadge=googleplay`;

/**
 * Here the right side is the flag's key in Circle Flags. The three lists end up in one record, so
 * a name that stood in two of them would keep only the later glyph.
 */
const countryFlags = `
  china=cn france=fr germany=de italy=it poland=pl spain=es romania=ro unitedKingdom=gb
  wales=gb-wls`;

/** Shown in boxes of their own proportions, so cut to the drawing. */
const viewBoxes: Record<string, string> = { newBack: '8 6 7.41 12', point: '5 2 14 20' };

/** Drawn without a colour by those who place them. */
const ownColors: Record<string, string> = {
  point: colors.secondary,
  qrcodewhite: colors.white,
  facebook: '#1877F2',
};

/**
 * Turns a list into pairs, one for each app name: "driveEta,driveThru=car" gives ["driveEta",
 * "car"] and ["driveThru", "car"].
 */
function namesOf(list: string): [name: string, source: string][] {
  // Each list opens with a line break; without trim() the split would begin with an empty entry,
  // and looking up its icon would fail.
  return list
    .trim()
    .split(/\s+/)
    .flatMap((entry) => {
      const [names = '', source = ''] = entry.split('=');
      return names.split(',').map((name): [string, string] => [name, source]);
    });
}

function materialPath(name: string): string {
  // The package exports each icon under a name in camel case: "clock-time-one-outline" becomes
  // mdiClockTimeOneOutline.
  const exported = `mdi-${name}`.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase());
  const found = Object.entries(materialIcons).find(([key]) => key === exported);
  // The glyphs are built while the module loads, before write() is called, so a misspelt name
  // stops the run and leaves the written file as it was.
  if (!found) throw new Error(`No Material icon "${name}"`);
  return found[1];
}

/**
 * Serves both sets, as the flags come in the same structure as the brands. The paths keep their
 * order, which is the order of painting.
 */
function pathsOf(set: typeof brands, name: string): { d: string; fill: string }[] {
  const body = set.icons[name]?.body;
  if (!body) throw new Error(`No icon "${name}" in ${set.prefix}`);
  // Picks up only paths that have fill as their first attribute and d right after it. Other
  // elements, such as masks and groups, are left behind, and a path written in another way would
  // be missing without an error.
  return [...body.matchAll(/<path fill="([^"]+)" d="([^"]+)"/g)].map(([, fill = '', d = '']) => ({
    d,
    fill,
  }));
}

/**
 * A path without a colour of its own is stored as a bare string, one with a colour as an object
 * with its fill.
 */
function singleColour(name: string, d: string): Glyph {
  // Looked up by the app's name, not the icon's: qrcode and qrcodewhite share a path, but only the
  // second carries a colour. The view box works alike, so newBack is cut to its drawing while
  // arrowLeft, from the same chevron, keeps the full 24 by 24.
  const fill = ownColors[name];
  return { viewBox: viewBoxes[name] ?? '0 0 24 24', paths: [fill ? { d, fill } : d] };
}

/**
 * A brand's paths are joined into one and lose their fill, since a single-colour glyph holds one
 * path. Flags keep each path with its fill, on a grid of 512, and are marked round because the
 * shape around them isn't among the paths taken over.
 */
const glyphs: Record<string, Glyph> = Object.fromEntries([
  ...namesOf(material).map(([name, source]) => [name, singleColour(name, materialPath(source))]),
  ...namesOf(brandMarks).map(([name, source]) => [
    name,
    singleColour(
      name,
      pathsOf(brands, source)
        .map(({ d }) => d)
        .join(''),
    ),
  ]),
  ...namesOf(countryFlags).map(([name, source]) => [
    name,
    { viewBox: '0 0 512 512', paths: pathsOf(flags, source), round: true },
  ]),
]);

async function write() {
  const target = path.join(__dirname, '../app/ui-kit/icons/glyphs.ts');
  // In the written file, satisfies has the compiler check each glyph but keeps the exact names as
  // the type's keys, which an annotation with Record<string, Glyph> would widen to any string.
  const source = `// Written by scripts/writeGlyphs.ts from Material Design Icons (Apache-2.0), Simple Icons (CC0) and
// Circle Flags (MIT).
import type { Glyph } from '#/ui-kit/icons/glyph';

export const glyphs = ${JSON.stringify(glyphs)} satisfies Record<string, Glyph>;
`;
  await writeSource(target, source);
}

void write();
