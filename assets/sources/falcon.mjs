// The falcon is a screen of small triangles, larger where its drawing is darker.
const pitch = 5.26;
const turn = (18 * Math.PI) / 180;
const count = 992;
const [smallest, largest] = [0.19, 2.33];
const frame = [274.85, 241];
/** Width of a mark of height 1. */
const width = 0.935;

/** `x`, `y` and height of each mark; `darkness` tells how dark the drawing is at a place, from 0 to 1. */
export function falconMarks(darkness) {
  const steps = Array.from({ length: 121 }, (_, index) => (index - 60) * pitch);
  const marks = steps
    .flatMap(along =>
      steps.map(across => {
        const x = frame[0] / 2 + along * Math.cos(turn) - across * Math.sin(turn);
        const y = frame[1] / 2 + along * Math.sin(turn) + across * Math.cos(turn);
        return { x, y, tone: darkness(x, y) };
      }),
    )
    .sort((a, b) => b.tone - a.tone)
    .slice(0, count);
  if (marks.at(-1).tone < 0.02) throw new Error(`The falcon is too small for ${count} marks.`);

  const height = mark => smallest + (largest - smallest) * mark.tone;
  // The outermost marks touch the frame.
  const stretch = (axis, length, size) => {
    const low = Math.min(...marks.map(mark => mark[axis] - (height(mark) * size) / 2));
    const high = Math.max(...marks.map(mark => mark[axis] + (height(mark) * size) / 2));
    return value => ((value - low) / (high - low)) * length;
  };
  const [toX, toY] = [stretch('x', frame[0], width), stretch('y', frame[1], 1)];
  return marks
    .sort((a, b) => a.y - b.y || a.x - b.x)
    .map(mark => [toX(mark.x), toY(mark.y), height(mark)].map(value => Number(value.toFixed(2))));
}
