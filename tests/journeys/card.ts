import type { Page } from "@playwright/test";

/** Returns a card field, which is in an iframe from the card gateway. */
const getCardField = (page: Page, kind: string) => page.frameLocator(`iframe[data-gateway=${kind}]`);

/** Number of a test card that is accepted. */
export const CARD = "5123450000000008";

export const enterNumber = (page: Page, number: string) =>
  getCardField(page, "number").getByRole("textbox").fill(number);

export async function enterCard(page: Page, number = CARD) {
  await enterNumber(page, number);
  await getCardField(page, "securityCode").getByLabel("Security code").fill("123");
  await getCardField(page, "expiryMonth").getByRole("combobox").selectOption("05");
  await getCardField(page, "expiryYear").getByRole("combobox").selectOption("2029");
}
