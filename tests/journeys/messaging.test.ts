import type { Browser, Page } from "@playwright/test";
import { App, expect, test } from "./app";

const openChat = (page: Page) => page.getByRole("link", { name: "chat", exact: true }).click();

const getConversationLink = (page: Page, name: string) => page.getByRole("link", { name: new RegExp(`from ${name}`) });

async function sendMessage(page: Page, text: string) {
  await page.getByRole("textbox").fill(text);
  await page.getByRole("button", { name: "Send" }).click();
}

const getMessageBubble = (page: Page, text: string) => page.locator("#chat-converation p", { hasText: text });

/** Returns the last `count` messages on the page. */
const getLastMessages = async (page: Page, count: number) => {
  const texts = await page.locator("#chat-converation p:not(:has(time))").allInnerTexts();
  return texts.slice(-count);
};

async function joinAsGuest(browser: Browser, app: App, firstName: string) {
  const joined = new App(await (await browser.newContext()).newPage());
  await joined.join(app);
  await joined.signIn(app.guests.find((guest) => guest.firstName === firstName));
  return joined;
}

// Tests with two browsers need more time on a busy machine.
test.setTimeout(120_000);

test("delivers each chat message once, despite lost connections and responses", async ({ app, page, browser }) => {
  await app.open({ scenario: "onboard", flags: { HOME_PAGE_V2: false } });
  await app.signIn();
  const maris = await joinAsGuest(browser, app, "Maris");
  await openChat(page);
  await getConversationLink(page, "Maris").click();
  await openChat(maris.page);
  await getConversationLink(maris.page, "Orvan").click();

  await sendMessage(page, "Where are you?");
  await expect(getMessageBubble(maris.page, "Where are you?")).toBeInViewport();
  await sendMessage(maris.page, "Deck 10, aft.");
  await expect(getMessageBubble(page, "Deck 10, aft.")).toBeInViewport();

  // While a message is being sent, the guest continues typing.
  await app.answer({ path: "/chat/v1.0.0/send", hold: true });
  await sendMessage(page, "Stay there");
  await page.getByRole("textbox").pressSequentially(", we");
  await app.release();
  await expect(page.getByRole("textbox")).toHaveValue(", we");
  await expect(getMessageBubble(maris.page, "Stay there")).toBeInViewport();

  // The server closes the connection and rejects new ones. Messages that are sent in the meantime arrive after the app
  // has reconnected.
  await maris.answer({ path: "/socket/websocket", status: 503, times: 2 });
  await page.request.post("/simulator/chat", { data: { cut: true } });
  await app.pass(5100);
  await sendMessage(page, "We bring cake");
  await expect(page.getByRole("textbox")).toHaveValue("");
  await maris.pass(20_000);
  await expect(getMessageBubble(maris.page, "We bring cake")).toBeInViewport();

  // The server receives the message, but its response is lost. The app checks whether the message was sent.
  await app.answer({ path: "/chat/v1.0.0/send", drop: "answer", times: 1 });
  await sendMessage(page, "Two pieces");
  await expect(page.getByRole("textbox")).toHaveValue("");

  // If this check also fails, the message appears together with the next message.
  await app.answer({ path: "/chat/v1.0.0/send", drop: "answer", times: 1 });
  await app.answer({ path: `/recipientId/${app.guests[0]?.principal}`, drop: true });
  await sendMessage(page, "And tea");
  await expect(async () => {
    // The error disappears after 5 seconds, so a longer step could miss it.
    await app.pass(2000);
    await expect(page.getByText("Could not send message. Please try again later.")).toBeVisible({ timeout: 500 });
  }).toPass();
  await app.release();
  await sendMessage(page, "Or coffee");
  await expect(page.getByRole("textbox")).toHaveValue("");

  const said = ["Where are you?", "Deck 10, aft.", "Stay there", "We bring cake", "Two pieces", "And tea", "Or coffee"];
  await expect.poll(() => getLastMessages(page, 7)).toEqual(said);
  await expect.poll(() => getLastMessages(maris.page, 7)).toEqual(said);
  await page.getByRole("textbox").fill("And");
  await page.reload();
  await expect.poll(() => getLastMessages(page, 7)).toEqual(said);
  await expect(page.getByRole("textbox")).toHaveValue("And");

  // The conversation that the guest has selected for deletion stays selected when another one moves to the top.
  await page.goto("/chat");
  await getConversationLink(page, "Wenna").click();
  await sendMessage(page, "See you");
  await expect(getMessageBubble(page, "See you")).toBeInViewport();
  await page.goto("/chat");
  await expect(page.getByText("See you")).toBeVisible();
  await page.getByRole("button", { name: /Click to switch to edit mode/ }).click();
  const chosen = page.getByRole("radio", { name: /Wenna/ });
  await expect(chosen).toBeChecked();
  await sendMessage(maris.page, "Hurry");
  await expect(page.getByText("Hurry")).toBeVisible();
  await expect(chosen).toBeChecked();
});

test("a guest can add, block and unblock chat contacts", async ({ app, page }) => {
  await app.open({ scenario: "onboard", flags: "built-in" });
  await app.signIn();
  await page.getByRole("button", { name: "Messages" }).click();
  await expect(page).toHaveURL("/chat");

  // A guest who isn't a contact has sent a message.
  await expect(page.getByText("has sent you a message, please add, delete or block the contact.")).toBeVisible();
  await app.checkAccess();
  await page.getByRole("button", { name: "Add" }).click();
  await expect(page.getByText("Added contact Brenna Hollowick")).toBeVisible();
  await getConversationLink(page, "Brenna").click();
  await expect(getMessageBubble(page, "You left your umbrella at our table!")).toBeInViewport();
  await app.checkAccess();
  await page.getByRole("button", { name: "Go back" }).click();

  await page.getByRole("link", { name: "Contacts" }).click();
  const search = async (text: string) => {
    // Two searches in quick succession count as one.
    await app.pass(300);
    await page.getByRole("searchbox").fill(text);
    await page.getByRole("searchbox").press("Enter");
  };
  await search("nobody");
  await expect(page.getByText(/We can't find a guest by that name/)).toBeVisible();
  await search("hollowick");
  await page.getByRole("button", { name: /Tavish/ }).click();
  await expect(page.getByRole("heading", { name: "My Contacts" })).toBeVisible();
  await page.getByRole("button", { name: /Tavish/ }).click();
  await expect(page).toHaveURL(/conversation/);
  await page.goBack();

  await page.getByRole("button", { name: /Click to switch to edit mode/ }).click();
  await page.getByRole("radio", { name: /Pell/ }).check();
  await app.answer({ path: "/block", status: 500, times: 1 });
  await page.getByRole("button", { name: "Block Pell Tessaly" }).click();
  const dialog = page.getByRole("alertdialog");
  await dialog.getByRole("button", { name: "Block" }).click();
  await expect(dialog).toContainText("Could not block contact. Retry or close window.");
  await app.checkAccess();
  await dialog.getByRole("button", { name: "Block" }).click();
  await expect(page.getByRole("button", { name: "Pell Tessaly (Blocked)" })).toBeVisible();

  // Before the app sends a message to a blocked guest, it asks whether to unblock the guest.
  await page.getByRole("button", { name: "Pell Tessaly (Blocked)" }).click();
  await sendMessage(page, "Peace?");
  await dialog.getByRole("button", { name: "Unblock" }).click();
  await expect(getMessageBubble(page, "Peace?")).toBeInViewport();
  await expect(page.getByRole("textbox")).toHaveValue("");

  // The unsent message is still there when the guest comes back.
  await page.getByRole("textbox").fill("And ice cream");
  await page.goBack();
  await page.goForward();
  await expect(page.getByRole("textbox")).toHaveValue("And ice cream");

  await page.getByRole("button", { name: "Messages" }).click();
  await page.getByRole("button", { name: /Click to switch to edit mode/ }).click();
  await page.getByRole("radio", { name: /Wenna/ }).check();
  await page.getByRole("button", { name: "Delete conversation with Wenna Tessaly" }).click();
  await dialog.getByRole("button", { name: /Delete/ }).click();
  await expect(getConversationLink(page, "Pell")).toBeVisible();
  await expect(getConversationLink(page, "Wenna")).toBeHidden();
});

test("shows inbox messages when they are due", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  await page.evaluate(() => {
    window.phone.answer("Diagnostic", "isRegisteredForRemoteNotifications", { authorizationStatus: "denied" });
  });
  await page.getByRole("button", { name: "Messages" }).click();
  const reminder = page.getByRole("heading", { name: "Push Notifications are Disabled" });
  await expect(reminder).toBeVisible();
  await app.checkAccess();
  await page.getByRole("button", { name: "Go to Settings" }).click();
  expect(await app.phoneCalls("NativeSettings")).toEqual([{ optionAndroid: "application_details", optionIOS: "app" }]);
  // The notice about the ship's Wi-Fi above the page may have a button with the same name.
  await page.locator("#scroll-container").getByRole("button", { name: "Close" }).click();
  await expect(reminder).toBeHidden();

  const badge = page.getByRole("tab", { name: /Inbox/ });
  await expect(badge).toContainText("5");
  await expect(page.getByText("Whales on the port side")).toBeHidden();
  await page.getByRole("button", { name: /Tea with the captain/ }).click();
  await expect(page.getByText("Come as you are")).toBeVisible();
  await page.goBack();
  await app.pass(3_600_000);
  await page.getByRole("tab", { name: /Chat/ }).click();
  await page.getByRole("tab", { name: /Inbox/ }).click();
  await expect(page.getByText("Whales on the port side")).toBeVisible();
  await expect(badge).toContainText("5");

  await app.emit("App", "appUrlOpen", { url: "guest:///logout" });
  await expect(page).toHaveURL("/landing");
  const marketingCalls = (await app.requests("/marketing")).map(({ path }) => path.replace(/.*\//, ""));
  expect(marketingCalls).toContain("registerDeviceToken");
  expect(marketingCalls.at(-1)).toBe("disableDevice");
});
