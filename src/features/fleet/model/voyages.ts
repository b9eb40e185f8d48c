import { parseIsoUtc } from "#core/time";
import type { JournalEntry, PortOfCall, VoyagePosition, VoyageRecord } from "#state/shapes/ship";

const yearOf = (voyage?: VoyageRecord) => voyage?.data.dateStart?.slice(0, 4);

/** Voyages that follow each other in the same year stand together. */
export function groupByYear(voyages: readonly VoyageRecord[]) {
  const runs: VoyageRecord[][] = [];
  for (const voyage of voyages) {
    const run = runs.at(-1);
    if (run && yearOf(run[0]) === yearOf(voyage)) run.push(voyage);
    else runs.push([voyage]);
  }
  return runs;
}

/** Puts an entry of the journal where the ship was at its time. Of two places as near in time it takes the first. */
export function placeEntry(entry: Omit<JournalEntry, "lat" | "long">, track: readonly VoyagePosition[]): JournalEntry {
  // Both are the ship's wall clock.
  const timeStamp = parseIsoUtc(`${entry.data.date}T${entry.data.time}`).toMillis();
  const distance = ({ timestamp, offset }: VoyagePosition) => Math.abs(timestamp + offset - timeStamp);
  const nearest = track.reduce<VoyagePosition | undefined>(
    (best, position) => (distance(position) < (best ? distance(best) : Number.POSITIVE_INFINITY) ? position : best),
    undefined,
  );
  const { lat = 0, long = 0 } = nearest ?? {};
  return { ...entry, data: { ...entry.data, timeStamp }, lat, long };
}

/** Ports whose place isn't known don't show on the map. */
export const placePorts = (ports: readonly Omit<PortOfCall, "lat" | "long" | "images">[]): PortOfCall[] =>
  ports.flatMap((port) => {
    const { images = [] } = port.data;
    const [lat, long] = [Number.parseFloat(port.data.lat ?? ""), Number.parseFloat(port.data.long ?? "")];
    if (Number.isNaN(lat + long)) return [];
    return [{ ...port, lat, long, images: images.map(({ image }) => image) }];
  });
