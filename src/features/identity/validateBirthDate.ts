import { appMessages } from "#brand/messages/appMessages";
import type { ErrorsByField } from "#forms/formState";

/** Returns an error for each missing part of the date of birth. */
export const validateBirthDate = ({ month, day, year }: Partial<Record<"month" | "day" | "year", string>>) =>
  ({
    ...(!month && { month: appMessages.birthMonthValidation }),
    ...(!day && { day: appMessages.birthDateValidation }),
    ...(!year && { year: appMessages.birthYearValidation }),
  }) satisfies ErrorsByField;
