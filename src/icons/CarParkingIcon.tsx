/*
 * Draws the car in layers from the body up to the roof; the caller's `fill` reaches only the body,
 * while glass, roof and trim keep their colours.
 */
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { icon } from './Drawing';

/**
 * Three colours each, since a stop stands at index / 2: 0, 0.5 and 1. The colour is also the key
 * of its stop, so none may repeat within a list.
 */
const shades = { glass: ['#E8EAE9', '#707072', '#2F3032'], roof: ['#D2D2D2', '#CACACA', '#F6F6F6'] };

/** A car in its own colour, seen from above with its front to the left. */
export const CarParkingIcon = icon({
  size: [50, 21],
  fill: '#FF1E1E',
  // The id goes before each gradient's name because several cars can share one document, where
  // equal ids would clash. The names must match the `url(#…)` references below.
  draw: (ink, id) => (
    <>
      <Defs>
        {Object.entries(shades).map(([name, colors]) => (
          <LinearGradient
            key={name}
            id={`${id}${name}`}
            gradientUnits="userSpaceOnUse"
            x1={14}
            y1={4}
            x2={42}
            y2={17}
          >
            {colors.map((color, index) => (
              <Stop key={color} offset={index / 2} stopColor={color} />
            ))}
          </LinearGradient>
        ))}
      </Defs>
      <Path
        d="M10 2h5.8l1-1.8H19l.6 1.8H40c6 0 9 3 9 8.5S46 19 40 19H19.6l-.6 1.8h-2.2l-1-1.8H10c-5.5 0-9-3-9-8.5S4.5 2 10 2z"
        fill={ink}
      />
      <Path d="M5 7c2.5-.8 5-1 8-1M5 14c2.5.8 5 1 8 1" stroke="#00000030" strokeWidth={0.7} />
      <Path d="M17 4h22c2.5 0 4 2.6 4 6.5S41.5 17 39 17H17c-2.5 0-4-2.6-4-6.5S14.5 4 17 4z" fill="#A7A5A5" />
      <Path
        d="M17.5 4.7C15.2 5.5 14 7.8 14 10.5s1.2 5 3.5 5.8l3-2.3c-.8-2.2-.8-4.8 0-7zM39 5c2 .8 3 2.9 3 5.5S41 15.2 39 16l-2.5-2c.7-2.2.7-4.8 0-7zM19.5 4.7h17.8l-2 1.6H22zM19.5 16.3h17.8l-2-1.6H22z"
        fill={`url(#${id}glass)`}
      />
      <Path d="M22 7.2h13.2c.7 2 .7 4.6 0 6.6H22c-.7-2-.7-4.6 0-6.6z" fill={`url(#${id}roof)`} />
      <Path
        d="M2.8 6.6c.5-1.4 1.5-2.3 3-2.7M2.8 14.4c.5 1.4 1.5 2.3 3 2.7"
        stroke="#fff"
        strokeWidth={1.3}
        strokeLinecap="round"
      />
    </>
  ),
});
