import type { IntlShape } from "#brand/intl";
import { appMessages } from "./messages/appMessages";

interface DateOption {
  label: string;
  value: string;
  selected?: true;
  disabled?: true;
  hidden?: true;
}

/**
 * Creates options for `count` numbers, starting with `first`. The first option is disabled and shows the field's name.
 */
const buildNumberOptions = (
  name: string,
  first: number,
  count: number,
  formatLabel: (number: number) => string = String,
) => [
  { label: name, value: "", selected: true, disabled: true, hidden: true } satisfies DateOption,
  ...Array.from({ length: count }, (_, index): DateOption => {
    const number = first + index;
    return { label: formatLabel(number), value: String(number).padStart(2, "0") };
  }),
];

export const monthOptions = ({ formatMessage, locale }: IntlShape) =>
  buildNumberOptions(formatMessage(appMessages.month), 1, 12, (month) =>
    new Date(Date.UTC(2000, month - 1)).toLocaleDateString(locale, { month: "long", timeZone: "UTC" }),
  );

export const dayOptions = ({ formatMessage }: IntlShape) => buildNumberOptions(formatMessage(appMessages.day), 1, 31);

export const birthYearOptions = ({ formatMessage }: IntlShape, thisYear = new Date().getFullYear()) =>
  buildNumberOptions(formatMessage(appMessages.year), thisYear - 110, 111);

export const futureYearOptions = ({ formatMessage }: IntlShape, thisYear = new Date().getFullYear()) =>
  buildNumberOptions(formatMessage(appMessages.year), thisYear, 11);
