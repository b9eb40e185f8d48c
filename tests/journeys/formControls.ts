import type { Page } from "@playwright/test";

export const clickButton = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).click();

export const selectOption = (page: Page, name: string, option: string | { index: number }) =>
  page.getByRole("combobox", { name, exact: true }).selectOption(option);

export async function enterBirthDate(page: Page, month: string, day: string, year: string) {
  await selectOption(page, "Month", month);
  await selectOption(page, "Day", day);
  await selectOption(page, "Year", year);
}
