import { parseIsoUtc } from "#core/time";
import type { JournalEntry, PortOfCall, VoyagePosition, VoyageRecord } from "#state/types/ship";

const getStartYear = (voyage?: VoyageRecord) => voyage?.data.dateStart?.slice(0, 4);

/** Groups successive voyages that start in the same year. */
export function groupVoyagesByYear(voyages: readonly VoyageRecord[]) {
  const groups: VoyageRecord[][] = [];
  for (const voyage of voyages) {
    const lastGroup = groups.at(-1);
    if (lastGroup && getStartYear(lastGroup[0]) === getStartYear(voyage)) lastGroup.push(voyage);
    else groups.push([voyage]);
  }
  return groups;
}

/**
 * Adds the ship's position to a journal entry. Uses the position that is closest in time or, if two are equally close,
 * the first.
 */
export function addEntryPosition(
  entry: Omit<JournalEntry, "lat" | "long">,
  track: readonly VoyagePosition[],
): JournalEntry {
  // Both times are in ship time.
  const timeStamp = parseIsoUtc(`${entry.data.date}T${entry.data.time}`).toMillis();
  const getTimeDifference = ({ timestamp, offset }: VoyagePosition) => Math.abs(timestamp + offset - timeStamp);
  const nearestPosition = track.reduce<VoyagePosition | undefined>(
    (best, position) =>
      getTimeDifference(position) < (best ? getTimeDifference(best) : Number.POSITIVE_INFINITY) ? position : best,
    undefined,
  );
  const { lat = 0, long = 0 } = nearestPosition ?? {};
  return { ...entry, data: { ...entry.data, timeStamp }, lat, long };
}

/** Returns the ports that have coordinates. The others can't be shown on the map. */
export const toPortsWithPosition = (ports: readonly Omit<PortOfCall, "lat" | "long" | "images">[]): PortOfCall[] =>
  ports.flatMap((port) => {
    const { images = [] } = port.data;
    const lat = Number.parseFloat(port.data.lat ?? "");
    const long = Number.parseFloat(port.data.long ?? "");
    if (Number.isNaN(lat) || Number.isNaN(long)) return [];
    return [{ ...port, lat, long, images: images.map(({ image }) => image) }];
  });
