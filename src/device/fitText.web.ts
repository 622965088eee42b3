import type { LayoutChangeEvent } from 'react-native';

const SMALLEST = 12;

/** Shrinks a text of one line until it fits, as `adjustsFontSizeToFit` does on a phone. */
export function fitText({ nativeEvent }: LayoutChangeEvent) {
  const { target: element } = nativeEvent as unknown as { target: HTMLElement };
  let size = Number.parseFloat(getComputedStyle(element).fontSize);
  while (element.scrollWidth > element.clientWidth && size > SMALLEST) {
    size = Math.max(size - 0.5, SMALLEST);
    element.style.fontSize = `${size}px`;
  }
}
