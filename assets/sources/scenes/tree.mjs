const bins = 12;
const empty = () => [Infinity, Infinity, Infinity, -Infinity, -Infinity, -Infinity];

function widen(box, low, high, at) {
  for (let axis = 0; axis < 3; axis++) {
    if (low[at + axis] < box[axis]) box[axis] = low[at + axis];
    if (high[at + axis] > box[axis + 3]) box[axis + 3] = high[at + axis];
  }
}

function area([x, y, z, X, Y, Z]) {
  const [width, height, depth] = [X - x, Y - y, Z - z];
  return width < 0 ? 0 : width * height + height * depth + depth * width;
}

/**
 * Sorts triangles into boxes within boxes, so that a ray tests few of them. Each node has six bounds in `boxes` and
 * two numbers in `links`: the first triangle and their count, or the second child and -1 less the axis of the cut.
 * The first child follows its parent.
 */
export function sortTriangles(corners) {
  const count = corners.length / 9;
  const [low, high, middle] = [0, 0, 0].map(() => new Float32Array(count * 3));
  for (let i = 0; i < count * 3; i++) {
    const at = Math.floor(i / 3) * 9 + (i % 3);
    const values = [corners[at], corners[at + 3], corners[at + 6]];
    low[i] = Math.min(...values);
    high[i] = Math.max(...values);
    middle[i] = (low[i] + high[i]) / 2;
  }
  const order = Uint32Array.from({ length: count }, (_, index) => index);
  const boxes = [];
  const links = [];

  /** The cut that leaves rays the least to test, or none when a leaf is cheaper. */
  function bestCut(from, to, bounds, centres) {
    let best = { cost: to - from };
    for (let axis = 0; axis < 3; axis++) {
      const width = centres[axis + 3] - centres[axis];
      if (width < 1e-6) continue;
      const binOf = triangle =>
        Math.min(bins - 1, Math.floor(((middle[triangle * 3 + axis] - centres[axis]) / width) * bins));
      const parts = Array.from({ length: bins }, () => ({ count: 0, box: empty() }));
      for (let i = from; i < to; i++) {
        const part = parts[binOf(order[i])];
        part.count++;
        widen(part.box, low, high, order[i] * 3);
      }
      const costs = list => {
        const box = empty();
        let sum = 0;
        return list.map(part => {
          widen(box, part.box.slice(0, 3), part.box.slice(3), 0);
          sum += part.count;
          return sum ? area(box) * sum : Infinity;
        });
      };
      const [before, after] = [costs(parts), costs(parts.toReversed()).reverse()];
      for (let bin = 0; bin < bins - 1; bin++) {
        const cost = 0.5 + (before[bin] + after[bin + 1]) / area(bounds);
        if (cost < best.cost) best = { cost, axis, isFirst: triangle => binOf(triangle) <= bin };
      }
    }
    return best;
  }

  function add(from, to) {
    const node = links.length / 2;
    const [bounds, centres] = [empty(), empty()];
    for (let i = from; i < to; i++) {
      widen(bounds, low, high, order[i] * 3);
      widen(centres, middle, middle, order[i] * 3);
    }
    boxes.push(...bounds);
    links.push(from, to - from);
    const { axis, isFirst } = to - from > 3 ? bestCut(from, to, bounds, centres) : {};
    if (axis === undefined) return node;
    const part = order.slice(from, to);
    const first = part.filter(isFirst);
    order.set(first, from);
    order.set(
      part.filter(triangle => !isFirst(triangle)),
      from + first.length,
    );
    add(from, from + first.length);
    links[node * 2] = add(from + first.length, to);
    links[node * 2 + 1] = -1 - axis;
    return node;
  }

  add(0, count);
  return { order, boxes: Float32Array.from(boxes), links: Int32Array.from(links) };
}
