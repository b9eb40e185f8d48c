import type { Page } from "@playwright/test";

/** The gateway's own, which the page can't read. */
const field = (page: Page, kind: string) => page.frameLocator(`iframe[data-gateway=${kind}]`);

/** A card that pays. */
export const CARD = "5123450000000008";

export const enterNumber = (page: Page, number: string) => field(page, "number").getByRole("textbox").fill(number);

export async function enterCard(page: Page, number = CARD) {
  await enterNumber(page, number);
  await field(page, "securityCode").getByLabel("Security code").fill("123");
  await field(page, "expiryMonth").getByRole("combobox").selectOption("05");
  await field(page, "expiryYear").getByRole("combobox").selectOption("2029");
}
