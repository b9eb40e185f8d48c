import { getPlugin } from "./bridge";

interface HourFormatPlugin {
  is24Hour(): Promise<{ is24Hour?: boolean }>;
}

export const hourFormatPlugin = {
  isAvailable: () => !!getPlugin("HourFormat"),
  /** Whether the phone uses the 24-hour format. */
  is24Hour: async () => (await getPlugin<HourFormatPlugin>("HourFormat")?.is24Hour())?.is24Hour === true,
};
