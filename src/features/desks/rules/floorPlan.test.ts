import { createFloorPlanLayout, type FloorPlanFeature } from './floorPlan';

/** Draws a square room on the equator. Lengths are in thousandths of a degree. */
const drawRoom = (name: string, west: number, south: number, size: number): FloorPlanFeature => ({
  properties: { name },
  geometry: {
    type: 'Polygon',
    coordinates: [
      [
        [west, south],
        [west + size, south],
        [west + size, south + size],
        [west, south + size],
      ].map(([x = 0, y = 0]): [number, number] => [x / 1000, y / 1000]),
    ],
  },
});
const desks = [{ title: 'Window Row' }, { title: 'Desk 21' }, { title: 'On Another Floor' }];

test("finds a desk's position on the floor plan by its name or id, and draws north at the top", () => {
  const spaces = [drawRoom('Studio', 0, 0, 8)];
  const assets = [
    drawRoom(' window row', 0, 6, 2),
    { properties: { name: 'Table', customId: 'desk 21' }, geometry: { type: 'Point', coordinates: [0.007, 0.001] } },
  ] satisfies FloorPlanFeature[];
  const plan = createFloorPlanLayout({ spaces, assets }, desks, { width: 400, markWidth: 70 });
  expect(plan.marks.map(({ desk, x, y }) => [desk.title, Math.round(x), Math.round(y)])).toEqual([
    ['Window Row', 50, 50],
    ['Desk 21', 350, 350],
  ]);
  expect(plan.rooms).toBe('M0 400L400 400L400 0L0 0Z');
});

test('places desks with the same name side by side, without enlarging the plan', () => {
  const plan = { spaces: [drawRoom('Studio', 0, 0, 8)], assets: [drawRoom('Window Row', 0, 6, 2)] };
  const { marks, width } = createFloorPlanLayout(plan, [desks[0]!, desks[0]!], { width: 400, markWidth: 70 });
  expect([width, ...marks.map(({ x }) => x)].map(Math.round)).toEqual([400, 50, 120]);
});

test.each([
  ['until its desks are far enough apart', 1, 700],
  ['at most by a factor of 4', 0.1, 1600],
])('enlarges a floor plan %s', (_, distance, width) => {
  const assets = [drawRoom('Window Row', 0, 0, 0), drawRoom('Desk 21', distance, 0, 0)];
  const plan = createFloorPlanLayout({ spaces: [drawRoom('Hall', 0, 0, 10)], assets }, desks, {
    width: 400,
    markWidth: 70,
  });
  expect(Math.round(plan.width)).toBe(width);
});
