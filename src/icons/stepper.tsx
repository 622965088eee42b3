import { Circle, Rect } from 'react-native-svg';
import { icon } from './Drawing';

const pending = '#CACACA';

// Steps of a request
export const StepperPaperPenIcon = icon({ size: [15, 15], fill: pending, draw: 'note-pencil' });
export const UserIcon = icon({ size: [17, 17], fill: pending, draw: 'person-gear' });
export const AlarmIcon = icon({ size: [14, 16], fill: pending, draw: 'timer' });
export const TickMarkIcon = icon({
  size: [30, 30],
  box: [1024, 1024],
  fill: pending,
  draw: 'check',
  weight: 72,
});
export const TickInCircleIcon = icon({
  size: [31, 31],
  scaled: true,
  ink: '#1EC27B',
  draw: 'check-circle-fill',
});

// Marks of the choices in a form
export const SquareIcon = icon({
  size: [18, 18],
  draw: () => <Rect x={1} y={1} width={16} height={16} rx={3} stroke="#B6B6B6" strokeWidth={2} />,
});
export const CircleIcon = icon({
  size: [18, 18],
  draw: () => <Circle cx={9} cy={9} r={8} stroke="#B6B6B6" strokeWidth={2} />,
});

// Face recognition
export const FaceIDLogo = icon({ size: [21, 21], fill: '#4D6075', draw: 'face-scan' });
export const FaceIDLogoBold = icon({ size: [20, 20], ink: '#525451', draw: 'face-scan', weight: 1.9 });
