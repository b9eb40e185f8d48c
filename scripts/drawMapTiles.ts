import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname } from "node:path";
import { constants, deflateSync } from "node:zlib";
import type { FeatureCollection, MultiPolygon, Position } from "geojson";
import { feature, mesh } from "topojson-client";
import type { Tile } from "../src/features/fleet/model/tilePicture.ts";

/** Points one after the other, x and y in turn; the world as the tiles show it goes from 0 to 1. */
type Line = number[];

interface Square {
  left: number;
  top: number;
  size: number;
}

// Draws the world into the folder that it is given, as <zoom>/<x>/<y>.png.
const folder = process.argv[2] ?? "";

const DEEPEST_ZOOM = 7;
/** Twice what a tile measures on the page, for the fine screens of phones. */
const PIXELS = 512;

/** From the sea over the coast's line to the land, and from there to the line of a border. */
const COLORS = ["c6dde6", "b3ced7", "9dbbc4", "b9c9c9", "f7f3ea", "ebe2d3", "dccfba", "cdbda4"];
const LAND = 4;
const BORDER = 3;
const BORDER_WIDTH = 1.6;

const mercator = (latitude: number) => {
  const sine = Math.sin((Math.max(latitude, -89) * Math.PI) / 180);
  return 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI);
};

/** Goes on beyond the edge of the world where a line does so. */
function projected(points: Position[]): Line {
  let turns = 0;
  let last = points[0]?.[0] ?? 0;
  return points.flatMap(([longitude = 0, latitude = 0]) => {
    if (Math.abs(longitude - last) > 180) turns += longitude < last ? 1 : -1;
    last = longitude;
    return [longitude / 360 + 0.5 + turns, mercator(latitude)];
  });
}

/** What lies beyond one edge of the world comes in again at the other. The coast of the south pole closes below it. */
function areasOf(ring: Position[]): Line[] {
  const area = projected(ring);
  const [first = 0, last = 0] = [area[0], area.at(-2)];
  if (Math.abs(last - first) > 0.5) area.push(last, 2, first, 2);
  const moved = (by: number) => area.map((value, index) => (index % 2 ? value : value + by));
  const xs = area.filter((_, index) => index % 2 === 0);
  const [west, east] = [xs.reduce((a, b) => Math.min(a, b)), xs.reduce((a, b) => Math.max(a, b))];
  return [area, ...(east > 1 ? [moved(-1)] : []), ...(west < 0 ? [moved(1)] : [])];
}

function readWorld() {
  const file = createRequire(import.meta.url).resolve("world-atlas/countries-10m.json");
  const world = JSON.parse(readFileSync(file, "utf8"));
  const land = feature(world, world.objects.land) as unknown as FeatureCollection<MultiPolygon>;
  const borders = mesh(world, world.objects.countries, (one, other) => one !== other);
  return {
    areas: land.features.flatMap(({ geometry }) => geometry.coordinates.flat().flatMap(areasOf)),
    borders: borders.coordinates.map(projected),
  };
}

/** The part of an area on one side of a vertical (axis 0) or horizontal (axis 1) line. */
function cut(area: Line, axis: 0 | 1, limit: number, side: number): Line {
  const kept: Line = [];
  let lastX = area.at(-2) ?? 0;
  let lastY = area.at(-1) ?? 0;
  let wasInside = side * ((axis ? lastY : lastX) - limit) >= 0;
  const add = (x: number, y: number) => {
    const { length } = kept;
    // Of several steps along the line the last one tells all.
    const wasStep =
      length >= 4 &&
      (axis ? kept[length - 1] === y && kept[length - 3] === y : kept[length - 2] === x && kept[length - 4] === x);
    if (wasStep) kept.length -= 2;
    kept.push(x, y);
  };
  for (let index = 0; index < area.length; index += 2) {
    const x = area[index] as number;
    const y = area[index + 1] as number;
    const isInside = side * ((axis ? y : x) - limit) >= 0;
    if (isInside !== wasInside) {
      if (axis) add(lastX + ((x - lastX) * (limit - lastY)) / (y - lastY), limit);
      else add(limit, lastY + ((y - lastY) * (limit - lastX)) / (x - lastX));
    }
    if (isInside) add(x, y);
    lastX = x;
    lastY = y;
    wasInside = isInside;
  }
  return kept;
}

function sizeOf(area: Line) {
  let size = 0;
  for (let index = 0; index < area.length; index += 2) {
    const last = index || area.length;
    size +=
      (area[last - 2] as number) * (area[index + 1] as number) - (area[index] as number) * (area[last - 1] as number);
  }
  return size / 2;
}

/** Smaller than can be seen in the finest picture; cuts leave such. */
const SPECK = 1e-12;

const partsOf = (areas: Line[], axis: 0 | 1, limit: number, side: number) =>
  areas.map((area) => cut(area, axis, limit, side)).filter((area) => Math.abs(sizeOf(area)) > SPECK);

/** The pieces of lines that touch a square or its edge. */
function linesIn({ left, top, size }: Square, lines: Line[]) {
  const margin = (size * BORDER_WIDTH) / PIXELS;
  const pieces: Line[] = [];
  for (const line of lines) {
    let piece: Line | undefined;
    for (let index = 2; index < line.length; index += 2) {
      const fromX = line[index - 2] as number;
      const fromY = line[index - 1] as number;
      const x = line[index] as number;
      const y = line[index + 1] as number;
      const isNear =
        Math.max(fromX, x) > left - margin &&
        Math.min(fromX, x) < left + size + margin &&
        Math.max(fromY, y) > top - margin &&
        Math.min(fromY, y) < top + size + margin;
      if (!isNear) {
        piece = undefined;
        continue;
      }
      if (!piece) {
        piece = [fromX, fromY];
        pieces.push(piece);
      }
      piece.push(x, y);
    }
  }
  return pieces;
}

/** One more for what lies right of the last pixel. */
const WIDTH = PIXELS + 2;
/** For each pixel how much more land it has than its left neighbour. */
const landSteps = new Float32Array(PIXELS * WIDTH);
/** How dark a border is on it. */
const border = new Float32Array(PIXELS * WIDTH);

/** The land begins or ends at an area's side, to the right of it. */
function addSide(fromX: number, fromY: number, toX: number, toY: number) {
  if (fromY === toY) return;
  const direction = fromY < toY ? 1 : -1;
  const slope = (toX - fromX) / (toY - fromY);
  const top = Math.min(fromY, toY);
  const bottom = Math.max(fromY, toY);
  for (let row = Math.floor(top); row < bottom; row += 1) {
    const start = Math.max(row, top);
    const end = Math.min(row + 1, bottom);
    const startX = fromX + (start - fromY) * slope;
    const endX = fromX + (end - fromY) * slope;
    const west = Math.min(startX, endX);
    const east = Math.max(startX, endX);
    for (let column = Math.floor(west); column <= east; column += 1) {
      const from = Math.max(west, column);
      const to = Math.min(east, column + 1);
      const height = direction * (end - start) * (east > west ? (to - from) / (east - west) : 1);
      const right = height * ((from + to) / 2 - column);
      const place = row * WIDTH + column;
      landSteps[place] = (landSteps[place] as number) + height - right;
      landSteps[place + 1] = (landSteps[place + 1] as number) + right;
    }
  }
}

function addBorder(fromX: number, fromY: number, toX: number, toY: number) {
  const [x, y] = [toX - fromX, toY - fromY];
  const length = x * x + y * y;
  const reach = BORDER_WIDTH / 2 + 0.5;
  const lastRow = Math.min(PIXELS - 1, Math.max(fromY, toY) + reach);
  const lastColumn = Math.min(PIXELS - 1, Math.max(fromX, toX) + reach);
  for (let row = Math.max(0, Math.floor(Math.min(fromY, toY) - reach)); row <= lastRow; row += 1) {
    for (let column = Math.max(0, Math.floor(Math.min(fromX, toX) - reach)); column <= lastColumn; column += 1) {
      const pixelX = column + 0.5 - fromX;
      const pixelY = row + 0.5 - fromY;
      const along = length && Math.min(Math.max((pixelX * x + pixelY * y) / length, 0), 1);
      const away = Math.hypot(pixelX - along * x, pixelY - along * y);
      const place = row * WIDTH + column;
      if (away < reach) border[place] = Math.max(border[place] as number, Math.min(reach - away, 1));
    }
  }
}

const CRCS = Int32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit += 1) crc = crc & 1 ? (crc >>> 1) ^ 0xedb88320 : crc >>> 1;
  return crc;
});

function chunk(name: string, data: Buffer) {
  const all = Buffer.alloc(data.length + 12);
  all.writeUInt32BE(data.length);
  all.write(name, 4, "latin1");
  data.copy(all, 8);
  let crc = -1;
  for (const byte of all.subarray(4, -4)) crc = (CRCS[(crc ^ byte) & 255] as number) ^ (crc >>> 8);
  all.writeInt32BE(~crc, data.length + 8);
  return all;
}

const HEADER = Buffer.alloc(13);
HEADER.writeUInt32BE(PIXELS);
HEADER.writeUInt32BE(PIXELS, 4);
// Four bits for each pixel, which name a colour of the list.
HEADER.set([4, 3], 8);
const START = [
  Buffer.from("89504e470d0a1a0a", "hex"),
  chunk("IHDR", HEADER),
  chunk("PLTE", Buffer.from(COLORS.join(""), "hex")),
];
const END = chunk("IEND", Buffer.alloc(0));

/** A byte for two pixels, and one before each row. */
const ROW = PIXELS / 2 + 1;
const rows = Buffer.alloc(ROW * (PIXELS + 1));
const changes = Buffer.alloc(ROW * PIXELS);
/** Two pixels at a time: zero if both are. */
const landPairs = new Float64Array(landSteps.buffer);
const borderPairs = new Float64Array(border.buffer);

const landColor = (covered: number) => Math.round(Math.min(Math.abs(covered), 1) * LAND);
const withBorder = (color: number, dark: number) => (color === LAND ? LAND + Math.round(dark * BORDER) : color);

/** The picture of `landSteps` and `border`. */
function picture() {
  for (let row = 0; row < PIXELS; row += 1) {
    // Each row is written as what differs from the one above it.
    changes[row * ROW] = 2;
    let covered = 0;
    let right = 0;
    for (let pair = 0; pair < PIXELS / 2; pair += 1) {
      const place = (row * WIDTH) / 2 + pair;
      let left = right;
      if (landPairs[place] !== 0) {
        covered += landSteps[2 * place] as number;
        left = landColor(covered);
        covered += landSteps[2 * place + 1] as number;
        right = landColor(covered);
      }
      let byte = (left << 4) | right;
      if (borderPairs[place] !== 0) {
        byte =
          (withBorder(left, border[2 * place] as number) << 4) | withBorder(right, border[2 * place + 1] as number);
      }
      const above = row * ROW + 1 + pair;
      rows[above + ROW] = byte;
      changes[above] = byte - (rows[above] as number);
    }
  }
  return Buffer.concat([...START, chunk("IDAT", deflateSync(changes, { strategy: constants.Z_RLE })), END]);
}

function draw({ left, top, size }: Square, areas: Line[], lines: Line[]) {
  const scale = PIXELS / size;
  const onTile = (line: Line) => line.map((value, index) => (value - (index % 2 ? top : left)) * scale);
  landSteps.fill(0);
  border.fill(0);
  for (const area of areas.map(onTile)) {
    for (let index = 0; index < area.length; index += 2) {
      const last = index || area.length;
      addSide(area[last - 2] as number, area[last - 1] as number, area[index] as number, area[index + 1] as number);
    }
  }
  for (const line of lines.map(onTile)) {
    for (let index = 2; index < line.length; index += 2) {
      addBorder(line[index - 2] as number, line[index - 1] as number, line[index] as number, line[index + 1] as number);
    }
  }
  return picture();
}

function write(name: string, content: Buffer | string) {
  mkdirSync(dirname(`${folder}/${name}`), { recursive: true });
  writeFileSync(`${folder}/${name}`, content);
}

/** Draws a tile and those within it, if it shows more than sea or land. */
function drawTile(zoom: number, x: number, y: number, areas: Line[], lines: Line[]): Tile {
  if (!areas.length) return "sea";
  const size = 2 ** -zoom;
  const square = { left: x * size, top: y * size, size };
  const covered = Math.abs(areas.reduce((sum, area) => sum + sizeOf(area), 0));
  if (!lines.length && covered > size * size - SPECK) return "land";
  write(`${zoom}/${x}/${y}.png`, draw(square, areas, lines));
  if (zoom === DEEPEST_ZOOM) return "coast";
  const half = size / 2;
  const [west, east] = [-1, 1].map((side) => partsOf(areas, 0, square.left + half, side)) as [Line[], Line[]];
  const part = (right: 0 | 1, below: 0 | 1) => {
    const within = { left: square.left + right * half, top: square.top + below * half, size: half };
    const parts = partsOf(right ? east : west, 1, square.top + half, below ? 1 : -1);
    return drawTile(zoom + 1, 2 * x + right, 2 * y + below, parts, linesIn(within, lines));
  };
  return [part(0, 0), part(0, 1), part(1, 0), part(1, 1)];
}

const WORLD: Square = { left: 0, top: 0, size: 1 };
write("sea.png", draw(WORLD, [], []));
write("land.png", draw(WORLD, [[0, 0, 1, 0, 1, 1, 0, 1]], []));
const { areas, borders } = readWorld();
const columns = partsOf(partsOf(areas, 0, 0, 1), 0, 1, -1);
const land = partsOf(partsOf(columns, 1, 0, 1), 1, 1, -1);
// Written last: where it is, all are.
write("world.json", JSON.stringify(drawTile(0, 0, 0, land, borders)));
