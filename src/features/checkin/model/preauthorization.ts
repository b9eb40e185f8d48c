/** Dollars that are held on a guest's card for a voyage of so many days, or brought in cash. */
export const preauthorizedAmount = (tripDays = 0) => tripDays * (tripDays > 25 ? 30 : 60);
