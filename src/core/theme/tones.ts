import { KivoColors } from './palette';

const toneOf = (name: 'secondary' | `system_${'success' | 'warning' | 'error'}`) => ({
  backgroundColor: KivoColors[`kivo_${name}_lighter`],
  color: KivoColors[`kivo_${name}_darker`],
});

/** The ground and the ink of a status's badge. */
export const tones = {
  grey: { backgroundColor: KivoColors.kivo_grey_100, color: KivoColors.kivo_grey_800 },
  secondary: toneOf('secondary'),
  success: toneOf('system_success'),
  warning: toneOf('system_warning'),
  error: toneOf('system_error'),
};

export type Tone = { backgroundColor: string; color: string };

/** The same for badges that begin with a dot. */
export const dottedTones = {
  grey: { ...tones.grey, dotColor: KivoColors.kivo_grey_200 },
  secondary: { ...tones.secondary, dotColor: KivoColors.kivo_secondary_main },
  success: { ...tones.success, dotColor: KivoColors.kivo_system_success_main },
  warning: { ...tones.warning, dotColor: KivoColors.kivo_system_warning_main },
  error: { ...tones.error, dotColor: KivoColors.kivo_system_error_main },
};
