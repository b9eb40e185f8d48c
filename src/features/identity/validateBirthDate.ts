import { appMessages } from "#brand/messages/appMessages";
import type { ErrorsByField } from "#forms/formState";

/** Returns an error for each value of `BirthDateFields` that is missing. */
export const validateBirthDate = ({ month, day, year }: Partial<Record<"month" | "day" | "year", string>>) =>
  ({
    ...(!month && { month: appMessages.birthMonthValidation }),
    ...(!day && { day: appMessages.birthDateValidation }),
    ...(!year && { year: appMessages.birthYearValidation }),
  }) satisfies ErrorsByField;
