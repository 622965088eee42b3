/*
 * Holds the pictures for lists and places that have nothing to show. The simpler ones name glyphs
 * of the shared table and leave placing and line weight to the drawing; the others paint their own
 * paths, from back to front. Where those paths have fixed colours, a caller's `fill` doesn't
 * replace them.
 */
import { Path } from 'react-native-svg';
import { KivoColors } from '@/core/theme/palette';
import { icon } from './Drawing';

/**
 * `primary` has to be a six-digit hex colour, because one picture below appends `dd` to it for an
 * opacity of 221 / 255, about 0.87.
 */
const {
  kivo_primary_main: primary,
  kivo_primary_darker,
  kivo_primary_84,
  kivo_primary_52,
  kivo_primary_20,
} = KivoColors;

export const SearchMarkWithPaper = icon({ size: [66, 70], ink: '#E3E3E3', draw: 'searched-page' });
export const EmptyStateIcon = icon({ size: [66, 70], ink: '#E3E3E3', draw: 'searched-page' });
/**
 * The outer list is needed: with a single pair of brackets, the name and the area would be read as
 * two parts. The page keeps its 66 by 70 units and ends 4 short of the right and lower edges.
 */
export const FileWithSearchIcon = icon({
  size: [80, 80],
  ink: '#E3E3E3',
  draw: [['searched-page', [10, 6, 66, 70]]],
});
export const ServiceProviderNoData = icon({
  size: [40, 40],
  ink: '#B6B6B6',
  draw: ['half-gear', 'spanner'],
});
/**
 * The sign's centre, 10 + 8.5 and 11.5 + 8.5, is that of the frame. Its lines are as heavy as the
 * hexagon's, since the weight comes from the whole drawing.
 */
export const ServiceProviderOffersNoData = icon({
  size: [37, 40],
  ink: '#CACACA',
  draw: ['hexagon', ['percent', [10, 11.5, 17, 17]]],
});
/**
 * The tighter view enlarges the glyph: its height now sets the scale, 60 / 216 instead of 60 /
 * 240.
 */
export const CommunityIcon = icon({
  size: [68, 60],
  ink: '#969798',
  draw: 'community',
  view: [16, 20, 224, 216],
});
export const NoImgIcon = icon({ size: [88, 89], ink: '#CACACA', draw: 'struck-image' });

/** Stacked sheets under a magnifying glass. */
export const NoTypesIcon = icon({
  size: [77, 67],
  takes: [],
  // An empty `takes` isn't the same as none: it drops every property, so size, style and `onPress`
  // from a caller have no effect.
  draw: () => (
    <>
      <Path
        d="M12 12.5 41.5 4.6a4 4 0 0 1 5 2.8l10.3 38.7-38.6 10.3L9.2 17.4a4 4 0 0 1 2.8-4.9z"
        fill={`${primary}dd`}
      />
      <Path d="M22 12h32a4 4 0 0 1 4 4v41a4 4 0 0 1-4 4H22a4 4 0 0 1-4-4V16a4 4 0 0 1 4-4z" fill="#f4f4f4" />
      <Path
        d="M25 22h26M25 30h16M25 38h10M25 46h8"
        stroke={primary}
        strokeWidth={2.4}
        strokeLinecap="round"
      />
      <Path d="M61 50l10 10" stroke={kivo_primary_darker} strokeWidth={5} strokeLinecap="round" />
      <Path
        d="M65.5 41a13 13 0 1 1-26 0 13 13 0 0 1 26 0z"
        fill="white"
        stroke={kivo_primary_darker}
        strokeWidth={3}
      />
    </>
  ),
});
/**
 * Since `onPress` isn't among the properties taken, this stays a picture and can't become a
 * button.
 */
export const FacilityDefaultIcon = icon({
  size: [161, 144],
  fill: primary,
  takes: ['width', 'height', 'fill'],
  draw: 'facility',
  view: [4, 18, 248, 212],
  weight: 4,
});

/**
 * Too short a form for an alpha suffix, so the pale disc uses `fillOpacity` instead.
 */
const alarm = '#c33';

/** A struck-out heart on a bookmark. */
export const NoFavouriteIcon = icon({
  size: [71, 87],
  // The strike is drawn twice: 6 wide in the bookmark's grey, then 2.4 wide in red. This leaves a
  // gap of 1.8 on either side, which parts the line from the heart.
  draw: () => (
    <>
      <Path d="M69.5 43a34 34 0 1 1-68 0 34 34 0 0 1 68 0z" fill={alarm} fillOpacity={0.08} />
      <Path d="M18 12h35a4 4 0 0 1 4 4v60L35.5 62 14 76V16a4 4 0 0 1 4-4z" fill="#ddd" />
      <Path
        d="M35.5 50C25 42.8 20.5 38 20.5 32a8 8 0 0 1 15-4 8 8 0 0 1 15 4c0 6-4.5 10.8-15 18z"
        fill={alarm}
      />
      <Path d="M25 32a4 4 0 0 1 3.5-4" stroke="white" strokeWidth={1.6} strokeLinecap="round" />
      <Path d="M17 54 55 20" stroke="#ddd" strokeWidth={6} />
      <Path d="M17 54 55 20M62 24l4-3M63.5 31h4.5" stroke={alarm} strokeWidth={2.4} strokeLinecap="round" />
      <Path d="M9 25a2 2 0 1 1-4 0 2 2 0 0 1 4 0z" fill={alarm} />
    </>
  ),
});

/** A calendar with three ticked days. */
export const NoVisitIcon = icon({
  size: [97, 69],
  // Cells stand 20.5 apart across and 18 down. Each tick starts 4 right of and 7 below its cell's
  // corner, so moving a cell means moving its tick.
  draw: () => (
    <>
      <Path
        d="M17 9h63a5 5 0 0 1 5 5v47a5 5 0 0 1-5 5H17a5 5 0 0 1-5-5V14a5 5 0 0 1 5-5zM12 23h73M31 3v12M66 3v12"
        stroke="#EBF0F1"
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Path
        d="M20 29h16v13H20zM40.5 29h16v13h-16zM61 29h16v13H61zM20 47h16v13H20zM40.5 47h16v13h-16zM61 47h16v13H61z"
        fill="#EBF6F8"
      />
      <Path
        d="M24 36l3 3 5.5-6M44.5 36l3 3 5.5-6M65 54l3 3 5.5-6"
        stroke="#008EA5"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
});

/** A page among others, searched in vain. */
export const NoResultFoundIcon = icon({
  size: [139, 70],
  // The side sheets have square inner edges at 42 and 97, where the middle page begins and ends.
  // The coloured header follows the page so that it covers the outline at the top.
  draw: () => (
    <>
      <Path
        d="M16 22h26v38H16a4 4 0 0 1-4-4V26a4 4 0 0 1 4-4zM97 22h26a4 4 0 0 1 4 4v30a4 4 0 0 1-4 4H97z"
        fill={kivo_primary_20}
      />
      <Path
        d="M46 6h47a4 4 0 0 1 4 4v50a4 4 0 0 1-4 4H46a4 4 0 0 1-4-4V10a4 4 0 0 1 4-4z"
        fill="white"
        stroke={kivo_primary_84}
        strokeWidth={1.6}
      />
      <Path d="M46 6h47a4 4 0 0 1 4 4v7H42v-7a4 4 0 0 1 4-4z" fill={primary} />
      <Path
        d="M50 27h34M50 35h16M50 43h12M50 51h16M19 32h14M19 40h14M106 32h14M110 40h10"
        stroke={kivo_primary_52}
        strokeWidth={2.4}
        strokeLinecap="round"
      />
      <Path d="M95 53l10 10" stroke="#002A37" strokeWidth={5} strokeLinecap="round" />
      <Path d="M99 44a13 13 0 1 1-26 0 13 13 0 0 1 26 0z" fill="#CCE8ED" stroke="#002A37" strokeWidth={3} />
      <Path d="M82 40l8 8M90 40l-8 8" stroke={primary} strokeWidth={2.4} strokeLinecap="round" />
    </>
  ),
});
/** Stands in for a company's logo: two buildings between two trees. */
export const CompanyPlaceholder = icon({
  size: [56, 56],
  // Windows are dashes 3 long and 3 thick, hence squares; round caps would spoil them. Each
  // treetop is an arc that ends 0.01 beside its start, because an arc between equal points draws
  // nothing.
  draw: () => (
    <>
      <Path d="M17 44V13h14v31zM31 44V26h9v18z" fill={KivoColors.kivo_secondary_light} />
      <Path
        d="M20 18h3m2 0h3m-8 6h3m2 0h3m-8 6h3m2 0h3m-8 6h3m2 0h3m6-5h3m-3 6h3"
        stroke="#008EA5"
        strokeWidth={3}
      />
      <Path d="M11 44v-6m34 6v-6M7 44h42" stroke={KivoColors.kivo_grey_600} />
      <Path d="M11 30a4 5 0 1 0 .01 0M45 30a4 5 0 1 0 .01 0" fill={KivoColors.kivo_system_success_main} />
    </>
  ),
});
