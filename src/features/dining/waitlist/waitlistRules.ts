const GUEST_KEY_PREFIX = "guest_";
export const guestKey = (id: string) => GUEST_KEY_PREFIX + id;

/** The ids of those who are ticked. */
export const getSelectedGuestIds = (selected: Record<string, boolean> = {}) =>
  Object.keys(selected)
    .filter((key) => selected[key])
    .map((key) => key.slice(GUEST_KEY_PREFIX.length));

/** The preferences by the form's values, as the server and the stored place in the line name them. */
export const TABLE_PREFERENCES = {
  firstAvailable: { sent: "ANY", stored: "FIRST_AVAILABLE" },
  shared: { sent: "SHARED", stored: "SHARED" },
  private: { sent: "PRIVATE", stored: "PRIVATE" },
} as const;
export const getTablePreference = (value = "") =>
  TABLE_PREFERENCES[value as keyof typeof TABLE_PREFERENCES] ?? TABLE_PREFERENCES.firstAvailable;

/** One group for each cabin, in the order in which they come up. */
export function groupGuestsByCabin<Guest extends { cabin?: string }>(guests: readonly Guest[] = []) {
  const groups = new Map<string, Guest[]>();
  for (const guest of guests) {
    const cabin = guest.cabin || "Unknown";
    groups.set(cabin, [...(groups.get(cabin) ?? []), guest]);
  }
  return [...groups].map(([roomNumber, guests]) => ({ roomNumber, guests }));
}

interface BookingTables {
  tableNumbers?: (string | number)[] | null;
  tableNumbersString?: string;
}
/** The table that is ready; nothing while the party waits. */
export const getReadyTableNumber = ({ tableNumbers, tableNumbersString }: BookingTables) =>
  tableNumbersString || tableNumbers?.[0];
