/*
 * Makes the small icons for what a property offers, all through one helper, so that they share a
 * colour and a line weight.
 */
import { KivoColors } from '@/core/theme/palette';
import { type Area, type GlyphName, icon } from './Drawing';

/**
 * With `ink` and neither `fill` nor `color` in the row, a caller can't recolour these glyphs.
 * Without a `view`, the glyph's kind decides which part of the grid is shown.
 */
const amenity = (draw: GlyphName, width = 13, height = 12, view?: Area) =>
  icon({ size: [width, height], ink: KivoColors.kivo_primary_main, weight: 0.8, draw, view });

export const CarIcon = amenity('car');
export const PatioIcon = amenity('patio');
export const HotTubIcon = amenity('hot-tub');
export const PoolIcon = amenity('swimming-pool');
export const PoolTableIcon = amenity('pool-table');
export const OutdoorDiningIcon = amenity('outdoor-dining');
export const FireplaceIcon = amenity('fireplace');
export const BBQGrillIcon = amenity('grill');
export const ShowerIcon = amenity('shower');
export const FurnishedIcon = amenity('couch');
export const KitchenIcon = amenity('kitchen');
export const AirConditioningIcon = amenity('snowflake');
export const PianoIcon = amenity('piano', 9, 8);
export const WashingMachineIcon = amenity('washing-machine');
export const WorkspaceIcon = amenity('workspace');
/**
 * The whole grid is shown here, so the glyph comes out slightly smaller: 12 / 256 instead of 12 /
 * 240 for a line glyph.
 */
export const GymIcon = amenity('barbell', 13, 12, [0, 0, 256, 256]);
export const BeachAreaIcon = amenity('beach');
export const FirstAidKitIcon = amenity('first-aid-kit');
export const WIFIIcon = amenity('wifi-high');
export const FireExtinguisherIcon = amenity('fire-extinguisher', 13, 12, [0, 0, 256, 256]);
export const LakeAreaIcon = amenity('lake');
export const PaidParkingIcon = amenity('parking-meter', 13, 14);
export const TVIcon = amenity('monitor');
export const SmokeAlarmIcon = amenity('smoke-alarm');
