import type { Browser, Page } from "@playwright/test";
import { App, expect, test } from "./app";

const openChat = (page: Page) => page.getByRole("link", { name: "chat", exact: true }).click();

const conversationWith = (page: Page, name: string) => page.getByRole("link", { name: new RegExp(`from ${name}`) });

async function write(page: Page, text: string) {
  await page.getByRole("textbox").fill(text);
  await page.getByRole("button", { name: "Send" }).click();
}

const bubble = (page: Page, text: string) => page.locator("#chat-converation p", { hasText: text });

/** The last things said, as the page shows them. */
const lastBubbles = async (page: Page, count: number) => {
  const texts = await page.locator("#chat-converation p:not(:has(time))").allInnerTexts();
  return texts.slice(-count);
};

async function joinAs(browser: Browser, app: App, firstName: string) {
  const joined = new App(await (await browser.newContext()).newPage());
  await joined.join(app);
  await joined.signIn(app.guests.find((guest) => guest.firstName === firstName));
  return joined;
}

test("two guests write to each other, through lost lines and lost answers, nothing missing and nothing twice", async ({
  app,
  page,
  browser,
}) => {
  await app.open({ scenario: "onboard", flags: { HOME_PAGE_V2: false } });
  await app.signIn();
  const maris = await joinAs(browser, app, "Maris");
  await openChat(page);
  await conversationWith(page, "Maris").click();
  await openChat(maris.page);
  await conversationWith(maris.page, "Orvan").click();

  await write(page, "Where are you?");
  await expect(bubble(maris.page, "Where are you?")).toBeInViewport();
  await write(maris.page, "Deck 10, aft.");
  await expect(bubble(page, "Deck 10, aft.")).toBeInViewport();

  // A second line within five seconds waits for its turn.
  await write(page, "Stay there");
  await expect(page.getByRole("textbox")).toHaveValue("Stay there");
  await app.pass(5100);
  await expect(page.getByRole("textbox")).toHaveValue("");
  await expect(bubble(maris.page, "Stay there")).toBeInViewport();

  // The server hangs up again and again; what was written meanwhile comes with the next line.
  await maris.answer({ path: "/socket/websocket", status: 503, times: 2 });
  await page.request.post("/simulator/chat", { data: { cut: true } });
  await app.pass(5100);
  await write(page, "We bring cake");
  await expect(page.getByRole("textbox")).toHaveValue("");
  await maris.pass(20_000);
  await expect(bubble(maris.page, "We bring cake")).toBeInViewport();

  // The message arrives, the answer doesn't: the guest sends it once more.
  await app.pass(5100);
  await app.answer({ path: "/chat/v1.0.0/send", drop: "answer", times: 1 });
  await write(page, "Two pieces");
  await expect(page.getByText("Could not send message. Please try again later.")).toBeVisible();
  await expect(page.getByRole("textbox")).toHaveValue("Two pieces");
  await app.pass(5100);
  await page.getByRole("button", { name: "Send" }).click();
  await expect(page.getByRole("textbox")).toHaveValue("");

  const said = ["Where are you?", "Deck 10, aft.", "Stay there", "We bring cake", "Two pieces"];
  await expect.poll(() => lastBubbles(page, 5)).toEqual(said);
  await expect.poll(() => lastBubbles(maris.page, 5)).toEqual(said);
  await page.reload();
  await expect.poll(() => lastBubbles(page, 5)).toEqual(said);
});
