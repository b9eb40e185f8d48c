import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname } from "node:path";
import { constants, deflateSync } from "node:zlib";
import type { FeatureCollection, MultiPolygon, Position } from "geojson";
import { feature, mesh } from "topojson-client";
import type { MapTile } from "../../src/features/fleet/map/getTileImageName.ts";

/** Points as a flat list: x, y, x, y, … Both coordinates go from 0 to 1 across the map. */
type Coordinates = number[];

interface Square {
  left: number;
  top: number;
  size: number;
}

// Draws the tiles of the world map into the folder that is passed as an argument. The files are named
// <zoom>/<x>/<y>.png.
const outputFolder = process.argv[2] ?? "";

const MAX_ZOOM = 7;
/** Twice the size of a tile on the page, for high-resolution phone screens. */
const TILE_PIXELS = 512;

/** Colors of the tiles, ordered from sea to land, and then from land to border line. */
const COLORS = ["c6dde6", "b3ced7", "9dbbc4", "b9c9c9", "f7f3ea", "ebe2d3", "dccfba", "cdbda4"];
const LAND_COLOR = 4;
const BORDER_SHADES = 3;
const BORDER_WIDTH = 1.6;

const toMercatorY = (latitude: number) => {
  const sine = Math.sin((Math.max(latitude, -89) * Math.PI) / 180);
  return 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI);
};

/**
 * Converts longitudes and latitudes to points on the map. If a line crosses the edge of the map, its x values continue
 * below 0 or above 1.
 */
function projectPoints(points: Position[]): Coordinates {
  let turns = 0;
  let last = points[0]?.[0] ?? 0;
  return points.flatMap(([longitude = 0, latitude = 0]) => {
    if (Math.abs(longitude - last) > 180) turns += longitude < last ? 1 : -1;
    last = longitude;
    return [longitude / 360 + 0.5 + turns, toMercatorY(latitude)];
  });
}

/**
 * Converts an area to points on the map. If the area crosses the left or right edge, a copy at the opposite edge shows
 * the rest. Antarctica reaches from edge to edge, so its area is closed below the map.
 */
function projectRing(ring: Position[]): Coordinates[] {
  const area = projectPoints(ring);
  const first = area[0] ?? 0;
  const last = area.at(-2) ?? 0;
  if (Math.abs(last - first) > 0.5) area.push(last, 2, first, 2);
  const shiftArea = (by: number) => area.map((value, index) => (index % 2 ? value : value + by));
  const xs = area.filter((_, index) => index % 2 === 0);
  const west = xs.reduce((a, b) => Math.min(a, b));
  const east = xs.reduce((a, b) => Math.max(a, b));
  return [area, ...(east > 1 ? [shiftArea(-1)] : []), ...(west < 0 ? [shiftArea(1)] : [])];
}

function readWorld() {
  const file = createRequire(import.meta.url).resolve("world-atlas/countries-10m.json");
  const world = JSON.parse(readFileSync(file, "utf8"));
  const land = feature(world, world.objects.land) as unknown as FeatureCollection<MultiPolygon>;
  const borders = mesh(world, world.objects.countries, (one, other) => one !== other);
  return {
    areas: land.features.flatMap(({ geometry }) => geometry.coordinates.flat().flatMap(projectRing)),
    borders: borders.coordinates.map(projectPoints),
  };
}

type Axis = "x" | "y";
type Side = "<" | ">";

/** Returns the part of an area on one side of a line, e.g. where x > 0.5. */
function clipArea(area: Coordinates, axis: Axis, side: Side, limit: number): Coordinates {
  const isInLimit = (x: number, y: number) => {
    const value = axis === "x" ? x : y;
    return side === "<" ? value <= limit : value >= limit;
  };
  const kept: Coordinates = [];
  let lastX = area.at(-2) ?? 0;
  let lastY = area.at(-1) ?? 0;
  let wasInside = isInLimit(lastX, lastY);
  const addPoint = (x: number, y: number) => {
    const { length } = kept;
    // If the last two points and the new one are on the same line, the middle point isn't needed.
    const isLastPointRedundant =
      length >= 4 &&
      (axis === "x"
        ? kept[length - 2] === x && kept[length - 4] === x
        : kept[length - 1] === y && kept[length - 3] === y);
    if (isLastPointRedundant) kept.length -= 2;
    kept.push(x, y);
  };
  for (let index = 0; index < area.length; index += 2) {
    const x = area[index] as number;
    const y = area[index + 1] as number;
    const isInside = isInLimit(x, y);
    if (isInside !== wasInside) {
      if (axis === "x") addPoint(limit, lastY + ((y - lastY) * (limit - lastX)) / (x - lastX));
      else addPoint(lastX + ((x - lastX) * (limit - lastY)) / (y - lastY), limit);
    }
    if (isInside) addPoint(x, y);
    lastX = x;
    lastY = y;
    wasInside = isInside;
  }
  return kept;
}

function getSignedArea(area: Coordinates) {
  let size = 0;
  for (let index = 0; index < area.length; index += 2) {
    const last = index || area.length;
    size +=
      (area[last - 2] as number) * (area[index + 1] as number) - (area[index] as number) * (area[last - 1] as number);
  }
  return size / 2;
}

/** Clipping can leave tiny areas. Areas below this size are invisible at every zoom level. */
const MIN_AREA = 1e-12;

const clipAreas = (areas: Coordinates[], axis: Axis, side: Side, limit: number) =>
  areas.map((area) => clipArea(area, axis, side, limit)).filter((area) => Math.abs(getSignedArea(area)) > MIN_AREA);

/** Returns the parts of the lines that are visible in a square. */
function clipLines({ left, top, size }: Square, lines: Coordinates[]) {
  const margin = (size * BORDER_WIDTH) / TILE_PIXELS;
  const pieces: Coordinates[] = [];
  for (const line of lines) {
    let piece: Coordinates | undefined;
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

/** An edge on the tile's right side also changes the next two pixels, so each row is two pixels wider than the tile. */
const BUFFER_WIDTH = TILE_PIXELS + 2;
/** For each pixel, how much its share of land differs from that of the pixel to its left. */
const landDeltas = new Float32Array(TILE_PIXELS * BUFFER_WIDTH);
/** For each pixel, how dark the border line is, from 0 to 1. */
const borderDarkness = new Float32Array(TILE_PIXELS * BUFFER_WIDTH);

/** Adds one side of an area to `landDeltas`. The land begins or ends to the right of this side. */
function addAreaEdge(fromX: number, fromY: number, toX: number, toY: number) {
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
      const pixelIndex = row * BUFFER_WIDTH + column;
      landDeltas[pixelIndex] = (landDeltas[pixelIndex] as number) + height - right;
      landDeltas[pixelIndex + 1] = (landDeltas[pixelIndex + 1] as number) + right;
    }
  }
}

function addBorderSegment(fromX: number, fromY: number, toX: number, toY: number) {
  const width = toX - fromX;
  const height = toY - fromY;
  const squaredLength = width * width + height * height;
  const maxDistance = BORDER_WIDTH / 2 + 0.5;
  const lastRow = Math.min(TILE_PIXELS - 1, Math.max(fromY, toY) + maxDistance);
  const lastColumn = Math.min(TILE_PIXELS - 1, Math.max(fromX, toX) + maxDistance);
  for (let row = Math.max(0, Math.floor(Math.min(fromY, toY) - maxDistance)); row <= lastRow; row += 1) {
    for (let column = Math.max(0, Math.floor(Math.min(fromX, toX) - maxDistance)); column <= lastColumn; column += 1) {
      const pixelX = column + 0.5 - fromX;
      const pixelY = row + 0.5 - fromY;
      const partOfSegment =
        squaredLength && Math.min(Math.max((pixelX * width + pixelY * height) / squaredLength, 0), 1);
      const distance = Math.hypot(pixelX - partOfSegment * width, pixelY - partOfSegment * height);
      const pixelIndex = row * BUFFER_WIDTH + column;
      if (distance < maxDistance)
        borderDarkness[pixelIndex] = Math.max(
          borderDarkness[pixelIndex] as number,
          Math.min(maxDistance - distance, 1),
        );
    }
  }
}

const CRC_TABLE = Int32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit += 1) crc = crc & 1 ? (crc >>> 1) ^ 0xedb88320 : crc >>> 1;
  return crc;
});

function createPngChunk(name: string, data: Buffer) {
  const chunk = Buffer.alloc(data.length + 12);
  chunk.writeUInt32BE(data.length);
  chunk.write(name, 4, "latin1");
  data.copy(chunk, 8);
  let crc = -1;
  for (const byte of chunk.subarray(4, -4)) crc = (CRC_TABLE[(crc ^ byte) & 255] as number) ^ (crc >>> 8);
  chunk.writeInt32BE(~crc, data.length + 8);
  return chunk;
}

const PNG_HEADER = Buffer.alloc(13);
PNG_HEADER.writeUInt32BE(TILE_PIXELS);
PNG_HEADER.writeUInt32BE(TILE_PIXELS, 4);
// Each pixel has four bits: the index of its color in the palette.
PNG_HEADER.set([4, 3], 8);
const PNG_START = [
  Buffer.from("89504e470d0a1a0a", "hex"),
  createPngChunk("IHDR", PNG_HEADER),
  createPngChunk("PLTE", Buffer.from(COLORS.join(""), "hex")),
];
const PNG_END = createPngChunk("IEND", Buffer.alloc(0));

/** Each row has one byte for the PNG filter, and one byte for every two pixels. */
const ROW_BYTES = TILE_PIXELS / 2 + 1;
const packedRows = Buffer.alloc(ROW_BYTES * (TILE_PIXELS + 1));
const rowDeltas = Buffer.alloc(ROW_BYTES * TILE_PIXELS);
/** Reads two pixels at a time. The value is 0 if both pixels are 0. */
const landDeltaPairs = new Float64Array(landDeltas.buffer);
const borderPairs = new Float64Array(borderDarkness.buffer);

const getLandColor = (covered: number) => Math.round(Math.min(Math.abs(covered), 1) * LAND_COLOR);
const darkenForBorder = (color: number, dark: number) =>
  color === LAND_COLOR ? LAND_COLOR + Math.round(dark * BORDER_SHADES) : color;

/** Encodes `landDeltas` and `borderDarkness` as a PNG file. */
function encodePng() {
  for (let row = 0; row < TILE_PIXELS; row += 1) {
    // PNG filter 2: each row contains the differences from the row above.
    rowDeltas[row * ROW_BYTES] = 2;
    let covered = 0;
    let right = 0;
    for (let pair = 0; pair < TILE_PIXELS / 2; pair += 1) {
      const pairIndex = (row * BUFFER_WIDTH) / 2 + pair;
      let left = right;
      if (landDeltaPairs[pairIndex] !== 0) {
        covered += landDeltas[2 * pairIndex] as number;
        left = getLandColor(covered);
        covered += landDeltas[2 * pairIndex + 1] as number;
        right = getLandColor(covered);
      }
      let byte = (left << 4) | right;
      if (borderPairs[pairIndex] !== 0) {
        byte =
          (darkenForBorder(left, borderDarkness[2 * pairIndex] as number) << 4) |
          darkenForBorder(right, borderDarkness[2 * pairIndex + 1] as number);
      }
      // `packedRows` starts with an empty row, so the same index contains the byte from the row above.
      const byteIndex = row * ROW_BYTES + 1 + pair;
      packedRows[byteIndex + ROW_BYTES] = byte;
      rowDeltas[byteIndex] = byte - (packedRows[byteIndex] as number);
    }
  }
  return Buffer.concat([
    ...PNG_START,
    createPngChunk("IDAT", deflateSync(rowDeltas, { strategy: constants.Z_RLE })),
    PNG_END,
  ]);
}

function drawSquare({ left, top, size }: Square, areas: Coordinates[], lines: Coordinates[]) {
  const scale = TILE_PIXELS / size;
  const toTilePixels = (line: Coordinates) => line.map((value, index) => (value - (index % 2 ? top : left)) * scale);
  landDeltas.fill(0);
  borderDarkness.fill(0);
  for (const area of areas.map(toTilePixels)) {
    for (let index = 0; index < area.length; index += 2) {
      const last = index || area.length;
      addAreaEdge(area[last - 2] as number, area[last - 1] as number, area[index] as number, area[index + 1] as number);
    }
  }
  for (const line of lines.map(toTilePixels)) {
    for (let index = 2; index < line.length; index += 2) {
      addBorderSegment(
        line[index - 2] as number,
        line[index - 1] as number,
        line[index] as number,
        line[index + 1] as number,
      );
    }
  }
  return encodePng();
}

function writeOutputFile(name: string, content: Buffer | string) {
  mkdirSync(dirname(`${outputFolder}/${name}`), { recursive: true });
  writeFileSync(`${outputFolder}/${name}`, content);
}

/** Draws a tile and the more detailed tiles inside it. Tiles that contain only sea or only land aren't drawn. */
function drawTile(zoom: number, x: number, y: number, areas: Coordinates[], lines: Coordinates[]): MapTile {
  if (!areas.length) return "sea";
  const size = 2 ** -zoom;
  const square = { left: x * size, top: y * size, size };
  const covered = Math.abs(areas.reduce((sum, area) => sum + getSignedArea(area), 0));
  if (!lines.length && covered > size * size - MIN_AREA) return "land";
  writeOutputFile(`${zoom}/${x}/${y}.png`, drawSquare(square, areas, lines));
  if (zoom === MAX_ZOOM) return "coast";
  const half = size / 2;
  const west = clipAreas(areas, "x", "<", square.left + half);
  const east = clipAreas(areas, "x", ">", square.left + half);
  const drawQuarter = (right: 0 | 1, below: 0 | 1) => {
    const quarter = { left: square.left + right * half, top: square.top + below * half, size: half };
    const quarterAreas = clipAreas(right ? east : west, "y", below ? ">" : "<", square.top + half);
    return drawTile(zoom + 1, 2 * x + right, 2 * y + below, quarterAreas, clipLines(quarter, lines));
  };
  return [drawQuarter(0, 0), drawQuarter(0, 1), drawQuarter(1, 0), drawQuarter(1, 1)];
}

const WORLD: Square = { left: 0, top: 0, size: 1 };
writeOutputFile("sea.png", drawSquare(WORLD, [], []));
writeOutputFile("land.png", drawSquare(WORLD, [[0, 0, 1, 0, 1, 1, 0, 1]], []));
const { areas, borders } = readWorld();
const areasClippedInX = clipAreas(clipAreas(areas, "x", ">", 0), "x", "<", 1);
const land = clipAreas(clipAreas(areasClippedInX, "y", ">", 0), "y", "<", 1);
// Write this file last. If it exists, all tiles are complete.
writeOutputFile("world.json", JSON.stringify(drawTile(0, 0, 0, land, borders)));
