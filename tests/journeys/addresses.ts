/** A row of the route table, as plain data. */
export interface Row {
  path?: string;
  children?: Row[];
}

/** What stands for a parameter, by the end of its path. These are known to the simulated ship; the first that fits counts. */
const SAMPLES: Record<string, string> = {
  "/:bookingId": "QPT401",
  "/:conversationId": "C1",
  "/:departureID": "417031",
  "/:eventID": "2026031080",
  "/:guestIndex": "0",
  "/:id": "photos",
  "/:itemId": "latte",
  "/:loungeId": "lantern",
  "/:messageId": "M2",
  "/:restaurantKey": "SELVANTO",
  "/:root": "quillmar",
  "/:serviceGroup": "massagetherapies",
  "/:shorexID": "417031",
  "/simple/:step": "scan",
  "/:step": "0",
  "/:tollardId": "410077201",
  "/:treatmentID": "8101",
  "/:venueId": "MARRIVEL",
  "/:wineId": "wine-1",
};

function addressOf(path: string): string {
  const [start] = /.*?:\w+/.exec(path) ?? [];
  if (!start) return path || "/";
  const sample = Object.entries(SAMPLES).find(([end]) => start.endsWith(end))?.[1];
  if (!sample) throw new Error(`tests/journeys/addresses.ts has no sample for ${start}`);
  return addressOf(start.replace(/:\w+$/, sample) + path.slice(start.length));
}

/** Each row's address, its parameters filled in. */
export function addressesOf(rows: Row[], parent = ""): string[] {
  const addresses = rows.flatMap(({ path = "", children }) => {
    const whole = path.startsWith("/") ? path : `${parent}/${path}`;
    const own = whole.replace(/\/?\*?$/, "");
    return children ? addressesOf(children, own) : addressOf(own);
  });
  return [...new Set(addresses)];
}
