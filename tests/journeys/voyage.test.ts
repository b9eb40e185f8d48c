import type { Page } from "@playwright/test";
import { type App, expect, test } from "./app";
import { enterCard } from "./card";
import { clickButton, enterBirthDate, selectOption } from "./formControls";

// These tests walk through a whole voyage, so they need more time.
test.setTimeout(300_000);
test.use({ actionTimeout: 30_000 });

const fill = (page: Page, name: string | RegExp, text: string) => page.getByRole("textbox", { name }).fill(text);
const SELLA = { login: "sella@example.com", password: "Kelp-9wren", principal: "70018602" };

async function register({ page }: App) {
  await page.getByRole("button", { name: /Create one/ }).click();
  await expect(page.getByRole("textbox", { name: "Email Address" })).toBeFocused();
  await fill(page, "Email Address", SELLA.login);
  await fill(page, "Password", SELLA.password);
  await fill(page, "Legal first name", "Sella");
  await fill(page, "Legal last name", "Vandrel");
  await enterBirthDate(page, "March", "5", "1980");
  await clickButton(page, "next");
  await fill(page, "Postal/Zip code", "98101");
  await selectOption(page, "Security question 1", { index: 2 });
  await fill(page, "Security answer 1", "Pip");
  await selectOption(page, "Security question 2", { index: 3 });
  await fill(page, "Security answer 2", "Mole");
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await clickButton(page, "Register");
}

/** Completes the check-in for a guest who arrives without a flight and pays in cash. */
async function checkIn({ page }: App) {
  await page.goto("/checkin/1/guestInformation");
  await page.getByRole("checkbox", { name: "No middle name" }).check();
  for (const name of ["Citizenship", "Country of Residence", "Country"])
    await selectOption(page, name, "United States");
  await fill(page, "Address Line 1", "7 Foghorn Lane");
  await fill(page, "City", "Seattle");
  await fill(page, "State / Province", "WA");
  await fill(page, "Email Address", SELLA.login);
  await fill(page, "Primary Phone", "2065550100");
  await clickButton(page, /^Next: Verify Travel Document/i);
  await clickButton(page, "Verify Birth Certificate");
  await page.getByRole("checkbox", { name: /I acknowledge/ }).check();
  await clickButton(page, "Next: Flight Details");
  await clickButton(page, "Next: Emergency Contact");
  await fill(page, "Full Name of Emergency Contact", "Ilse Marrowby");
  await fill(page, "Phone Number", "5035550188");
  await clickButton(page, "Next: Payment Method");
  await clickButton(page, "Cash/Pre-paid Card");
  await clickButton(page, "Save And Continue");
  await expect(page.getByText("There are 2 guests in your booking.")).toBeVisible();
}

test("on board, a guest finds the bookings that were made at home", async ({ app, page }) => {
  await app.open({ scenario: "nocruise", phone: "ios" }, "/login");
  await register(app);
  await expect(page.getByRole("heading", { name: /Sella/ })).toBeVisible();
  await page.getByRole("button", { name: "Add a booking", exact: true }).last().click();
  await fill(page, "Booking ID", "QPX777");
  await enterBirthDate(page, "March", "5", "1980");
  await clickButton(page, "Find my booking");
  await page.getByRole("radio", { name: "Sella Vandrel" }).check();
  await clickButton(page, "This is me");
  await expect(page.getByText("Booking number QPX777")).toBeVisible();
  await clickButton(page, "Home");
  await expect(page.getByText("29 Days")).toBeVisible();
  await expect(page.getByText("Check In by Apr 6, 2026")).toBeVisible();
  await checkIn(app);
  await page.goto("/");
  await expect(page.getByText("Checked In. View or update info")).toBeVisible();
  await clickButton(page, "Boarding Pass");
  await expect(page.getByRole("img", { name: "Boarding Pass Barcode" })).toBeVisible();

  // Open a day's excursions from the planner.
  await clickButton(page, "Itinerary");
  await page.getByRole("tab", { name: "Day 5" }).click();
  await clickButton(page, "Go to excursions");
  await page.getByRole("link", { name: /^Whales and the Glacier's Edge/ }).click();
  await page.getByRole("link", { name: /^Book Now: Whales and the Glacier's Edge/ }).click();
  await clickButton(page, "Add to Cart");
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).press("Enter");
  await page.goto("/spa/massagetherapies/8101/book");
  await page.getByRole("button", { name: "Select cruise day 2, " }).click();
  await page
    .getByRole("button", { name: /Best Price/ })
    .first()
    .click();
  await clickButton(page, "Add to Cart");
  await clickButton(page, "Go to Cart");
  await expect(page.getByRole("dialog")).toContainText("Total USD$407.00");
  await page.getByRole("checkbox").check();
  await clickButton(page, "Complete Transaction");
  await enterCard(page);
  await fill(page, "First Name", "Sella");
  await fill(page, "Last Name", "Vandrel");
  await fill(page, "Address Line 1", "7 Foghorn Lane");
  await fill(page, "City", "Seattle");
  await selectOption(page, "State / Province", "Washington");
  await fill(page, "Postal/Zip code", "98101");
  await fill(page, "Phone Number", "2065550100");
  await fill(page, "Email Address", SELLA.login);
  await clickButton(page, "Complete Transaction");
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  await clickButton(page, "Go to My Itinerary");
  await page.getByRole("tab", { name: "Day 3" }).click();
  await expect(page.getByRole("heading", { name: "Warm Stone Massage" })).toBeVisible();
  await page.getByRole("tab", { name: "Day 5" }).click();
  await expect(page.getByRole("heading", { name: "Whales and the Glacier's Edge" })).toBeVisible();

  // A month later, the guest is on board and the session has expired.
  await app.reopen("2026-04-10T09:30:00", { network: "ship" });
  await app.signIn({ ...SELLA, firstName: "Sella", role: "guest" });
  await expect(page.getByRole("heading", { name: "Day 3 - At Sea" })).toBeVisible();
  await expect(page.getByText("Warm Stone Massage")).toBeVisible();
  await page.goto("/account/wallet");
  await page.getByRole("link", { name: /Whales and the Glacier's Edge.*2 Tickets/ }).click();
  await expect(page.getByRole("img", { name: /barcode/i }).first()).toBeVisible();
});

test("onboard reservations and orders appear in the planner and on the bill", { tag: "@VRX" }, async ({
  app,
  page,
}) => {
  await app.open({ phone: "ios" });
  await app.reopen("2026-04-10T09:30:00", { network: "ship" });
  await app.signIn();
  await clickButton(page, "Itinerary");
  await page.getByRole("tab", { name: "Daily Program" }).click();
  await clickButton(page, "Add Bread before Dawn to my itinerary");
  await expect(page.getByText("Added to your itinerary!")).toBeVisible();
  await clickButton(page, "Home");
  await expect(page.getByText("Bread before Dawn")).toBeVisible();
  await expect
    .poll(async () => JSON.stringify(await app.phoneCalls("LocalNotifications")))
    .toContain("Bread before Dawn");

  await page.goto("/dining/SELVANTO");
  await clickButton(page, "Reserve Now: Selvanto");
  await clickButton(page, "next");
  await clickButton(page, "Day 6");
  await clickButton(page, "Confirm Reservation");
  await expect(page.getByRole("heading", { name: "Your booking has been confirmed!" })).toBeVisible();
  await page.goto("/dining/SELVANTO");
  await clickButton(page, "Join waitlist");
  await page.getByRole("checkbox", { name: "Lisenne Corvane" }).check();
  await page.getByRole("button", { name: /^Table preference/ }).click();
  await page.getByRole("option", { name: /^Shared/ }).click();
  await clickButton(page, "Add to waitlist");
  await expect(page.getByRole("dialog").getByText("You are currently 4th in line.")).toBeVisible();
  // The planner also counts the night at the hotel before the voyage, so day 6 of the voyage is day 7 in the planner.
  await page.goto("/itinerary");
  await page.getByRole("tab", { name: "Day 7" }).click();
  await expect(page.getByRole("heading", { name: "Selvanto" })).toBeVisible();

  await page.goto("/atYourService");
  await page.getByRole("link", { name: "Marrivel Café, Ready in five minutes" }).click();
  await page.getByRole("link", { name: "Harbor Latte" }).click();
  await clickButton(page, "Add to Order");
  await clickButton(page, "View Cart (1)");
  await clickButton(page, "Submit Order");
  await expect(page.getByRole("heading", { name: "Order Confirmed!" })).toBeVisible();

  await page.goto("/chat/contacts");
  await clickButton(page, /^Adrel Corvane/);
  await page.getByRole("textbox").fill("Coffee is on the way");
  await clickButton(page, "Send");
  await expect(page.locator("#chat-converation")).toContainText("Coffee is on the way");

  const coffee = page.getByRole("row", { name: /Marrivel Café/ });
  await page.goto("/account/statement");
  await expect(coffee).toContainText("4.50");

  await app.reopen("2026-04-17T08:00:00", { network: "cloud" });
  await expect(page.getByRole("heading", { name: /^Good / })).toBeVisible();
  await page.goto("/account/statement");
  await page.getByRole("button", { name: /^View statement for booking .*QPC402/ }).click();
  await expect(coffee).toContainText("4.50");
});
