import { useState } from 'react';

type Seen = { viewableItems: { index: number | null }[] };

/** Ties the dots under a strip of cards to the first card that is half in view. `following` is for the list. */
export function usePlaceInView(length: number) {
  const [place, setPlace] = useState(0);
  // A list can't be given other ones once it is drawn.
  const [following] = useState({
    viewabilityConfig: { itemVisiblePercentThreshold: 50 },
    onViewableItemsChanged: ({ viewableItems: [first] }: Seen) => first && setPlace(first.index ?? 0),
  });
  return { following, dots: { length, active: Math.min(place, length - 1) } };
}
