import { parseIsoUtc } from "#core/time";
import type { JournalEntry, PortOfCall, VoyagePosition, VoyageRecord } from "#state/types/ship";

const getStartYear = (voyage?: VoyageRecord) => voyage?.data.dateStart?.slice(0, 4);

/** Voyages that follow each other in the same year stand together. */
export function groupVoyagesByYear(voyages: readonly VoyageRecord[]) {
  const groups: VoyageRecord[][] = [];
  for (const voyage of voyages) {
    const lastGroup = groups.at(-1);
    if (lastGroup && getStartYear(lastGroup[0]) === getStartYear(voyage)) lastGroup.push(voyage);
    else groups.push([voyage]);
  }
  return groups;
}

/** Puts an entry of the journal where the ship was at its time. Of two places as near in time it takes the first. */
export function addEntryPosition(
  entry: Omit<JournalEntry, "lat" | "long">,
  track: readonly VoyagePosition[],
): JournalEntry {
  // Both are the ship's wall clock.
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

/** Ports whose place isn't known don't show on the map. */
export const toPortsWithPosition = (ports: readonly Omit<PortOfCall, "lat" | "long" | "images">[]): PortOfCall[] =>
  ports.flatMap((port) => {
    const { images = [] } = port.data;
    const lat = Number.parseFloat(port.data.lat ?? "");
    const long = Number.parseFloat(port.data.long ?? "");
    if (Number.isNaN(lat) || Number.isNaN(long)) return [];
    return [{ ...port, lat, long, images: images.map(({ image }) => image) }];
  });
