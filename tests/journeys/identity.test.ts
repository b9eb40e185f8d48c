import type { Page } from "@playwright/test";
import { type App, expect, type Guest, test } from "./app";
import { clickButton, enterBirthDate, selectOption } from "./formControls";

const REGISTRATION = "/registration/v2.0.0/companyCode/QMR";

const field = (page: Page, name: string) => page.getByRole("textbox", { name });
async function answerQuestions(page: Page, first: string, second: string) {
  await selectOption(page, "Security question 1", { index: 2 });
  await field(page, "Security answer 1").fill(first);
  await selectOption(page, "Security question 2", { index: 3 });
  await field(page, "Security answer 2").fill(second);
}

test("a new guest can register in two steps and is then signed in", async ({ app, page }) => {
  await app.open({ scenario: "nocruise" }, "/login");
  const email = field(page, "Email Address");
  // When the email field loses focus, its error appears. The error must not move the button away before the click.
  await email.click();
  await page.getByRole("button", { name: /Create one/ }).click();
  await expect(email).toBeFocused();
  await clickButton(page, "next");
  await expect(page.getByText("Enter a legal last name").last()).toBeVisible();
  await expect(email).toBeFocused();
  await email.fill(app.guests[0]?.login ?? "");
  await app.pass(600);
  await expect(page.getByTestId("REGISTRATION")).toContainText("This email address is already registered");
  await app.checkAccess();
  await email.fill("nella+sea@example.com");
  await field(page, "Password").fill("Kelp-9wren");
  await field(page, "Legal first name").fill("Nella");
  await field(page, "Legal last name").fill("Brask");
  await enterBirthDate(page, "March", "11", "2013");
  await clickButton(page, "next");
  await expect(page.getByTestId("error")).toContainText("Only guests age thirteen or older");
  await selectOption(page, "Day", "10");
  await clickButton(page, "next");
  await app.pass(600);
  await expect(page).toHaveURL("/registration/step/1");
  await expect(page.getByRole("heading", { name: "Final Step" })).toBeInViewport();

  await field(page, "Postal/Zip code").fill("98101");
  for (const leave of [() => page.goBack(), () => page.getByRole("link", { name: "Back to Registration" }).click()]) {
    await page.getByRole("link", { name: "Terms of Use" }).click();
    await expect(page).toHaveURL("/termsOfUse");
    await leave();
    await expect(field(page, "Postal/Zip code")).toHaveValue("98101");
  }
  await answerQuestions(page, "Pip", " pip ");
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await clickButton(page, "Register");
  await expect(page.getByTestId("error")).toContainText("must be different");
  await clickButton(page, "Register");
  await expect(page.getByTestId("error")).toBeInViewport();
  await app.checkAccess();
  await field(page, "Security answer 2").fill("Mole");
  await app.answer({ method: "POST", path: REGISTRATION, status: 500, times: 1 });
  await clickButton(page, "Register");
  await expect(page.getByTestId("error")).toContainText("There was an error");
  await clickButton(page, "Register");
  await expect(page.getByRole("heading", { name: /Nella/ })).toBeVisible();
  const [refused, registered] = (await app.requests(REGISTRATION)).filter(({ method }) => method === "POST");
  expect(refused?.body).toEqual(registered?.body);

  // The next guest finds no data from this registration, and can't open its last step directly.
  await page.goto("/logout");
  await expect(page).toHaveURL("/landing");
  await page.goto("/registration/step/1");
  await expect(page).toHaveURL("/registration/step/0");
  await expect(email).toHaveValue("");
});

test("a guest can register even if some servers don't respond", async ({ app, page }) => {
  await app.open({ scenario: "nocruise" }, "/login");
  await app.answer({ path: "/mycruise/questions", status: 503 });
  await app.answer({ path: "/mycruise/verify", hold: true });
  await page.getByRole("button", { name: /Create one/ }).click();
  await expect(page.getByTestId("error")).toContainText("Something went wrong.");
  await expect(page.getByText("Enter a valid email address")).toBeHidden();
  await field(page, "Email Address").fill("nella@example.com");
  await field(page, "Password").fill("Kelp-9wren");
  await field(page, "Legal first name").fill("Nella");
  await field(page, "Legal last name").fill("Brask");
  await enterBirthDate(page, "March", "10", "1990");
  await clickButton(page, "next");
  await app.pass(6000);
  await expect(page).toHaveURL("/registration/step/1");
  await field(page, "Postal/Zip code").fill("98101");
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await app.release();
  await clickButton(page, "Register");
  await answerQuestions(page, "Pip", "Mole");

  await app.answer({ method: "POST", path: REGISTRATION, drop: "answer" });
  await clickButton(page, "Register");
  await expect(page.getByTestId("error")).toContainText("problem connecting to the network");
  await app.release();
  await clickButton(page, "Register");
  await expect(page).toHaveURL("/login");
  await expect(page.getByTestId("error")).toContainText("Thanks for registering");
  await expect(field(page, "Email Address")).toHaveValue("nella@example.com");
});

/** Opens the page where the guest chooses how to reset the password. */
async function openPasswordReset(page: Page, login: string) {
  await field(page, "Password").click();
  await page.getByRole("link", { name: "Forgot Password" }).click();
  // The sign-in page has a field with the same name, so wait for the next page.
  await expect(page.getByRole("heading", { name: "Forgot your password?" })).toBeVisible();
  await field(page, "Email Address").fill(login);
  await clickButton(page, "next");
}

async function enterNewPassword(app: App, password: string) {
  await field(app.page, "New password").fill(password);
  await clickButton(app.page, "Reset your password");
  await expect(app.page.getByText("We’ve reset your password and signed you in.")).toBeVisible();
}

test("a guest can set a new password with a code from the crew", async ({ app, page }) => {
  await app.open({ scenario: "onboard" }, "/login");
  const [guest] = app.guests as [Guest];
  const crew = app.guests.find(({ role }) => role === "crew");
  await field(page, "Email Address").fill(crew?.login ?? "");
  await field(page, "Password").fill(crew?.password ?? "");
  await clickButton(page, "Log in");
  await page.getByRole("combobox", { name: "Guest" }).fill("Orvan Tessaly (7042)");
  await expect(page.getByText("Orvan Tessaly (Booked:1,Waitlisted:0)")).toBeVisible();
  await app.checkAccess();
  await page.getByRole("link", { name: "guest password reset" }).click();
  // Phones add a space after a suggested word.
  await field(page, "Email Address").fill(`${guest.login} `);
  await clickButton(page, "Reset Password");
  const code = (await page.getByText(/Guest reset code: \d/).textContent())?.replace(/\D/g, "") ?? "";
  const [reset] = await app.requests("/crew/v1.0.0/companyCode");
  expect(reset?.body).toEqual({ email: guest.login });

  await page.goto("/logout");
  await clickButton(page, "Log in to your account");
  await openPasswordReset(page, guest.login);
  await page.getByRole("radio", { name: /reset code/ }).check();
  await clickButton(page, "next");
  await field(page, "Enter Reset Code").fill("000000");
  await clickButton(page, "next");
  await field(page, "New password").fill("Gull-7tide");
  await clickButton(page, "Reset your password");
  await expect(page.getByTestId("error")).toContainText("reset code does not match");
  await page.goBack();
  await field(page, "Enter Reset Code").fill(code);
  await clickButton(page, "next");
  await enterNewPassword(app, "Gull-7tide");
  await page.getByRole("link", { name: "Got it" }).click();
  await expect(page.getByRole("heading", { name: /Orvan/ })).toBeVisible();
});

test("a guest can set a new password after answering a security question", async ({ app, page }) => {
  await app.open({ scenario: "precruise" }, "/login");
  await openPasswordReset(page, "nobody@example.com");
  await expect(page.getByTestId("error")).toContainText("If the entered username matches");
  await field(page, "Email Address").fill(app.guests[0]?.login ?? "");
  await clickButton(page, "next");
  await expect(page.getByRole("radio", { name: /Email me/ })).toBeChecked();
  await clickButton(page, "next");
  await expect(page.getByText("An email has been sent to:")).toBeVisible();
  // For a second after a success, the app treats the same request as a double tap and ignores it.
  await app.pass(1000);
  await page.goBack();
  await page.getByRole("radio", { name: /security questions/ }).check();
  await clickButton(page, "next");
  await field(page, "first pet").fill("Rex");
  await clickButton(page, "next");
  await expect(page.getByTestId("error")).toContainText("Your answer does not match");
  await field(page, "first ship").fill("Harbor");
  await clickButton(page, "next");
  await field(page, "New password").fill("Password-1");
  await clickButton(page, "Reset your password");
  await expect(page.getByTestId("error")).toContainText('Password cannot contain "password"');
  await app.checkAccess();
  // The server changes the password, but the response is lost. The code can't be used again, so the app tries to sign
  // in to find out whether the password was changed.
  await app.answer({ path: "/mycruise/resetPassword", drop: "answer" });
  await app.answer({ path: "/authentication/v3.0.0", drop: true });
  await field(page, "New password").fill("Kelp-9wren");
  await clickButton(page, "Reset your password");
  await expect(page.getByTestId("error")).toContainText("problem connecting to the network");
  await app.release();
  await enterNewPassword(app, "Kelp-9wren");
});

test("a guest can set a new password even if email addresses can't be verified", { tag: "@LKQ" }, async ({
  app,
  page,
}) => {
  await app.open({}, "/login");
  await app.answer({ method: "GET", path: "/mycruise/verify", status: 404 });
  await openPasswordReset(page, app.guests[0]?.login ?? "");
  await page.getByRole("radio", { name: /security questions/ }).check();
  await clickButton(page, "next");
  await field(page, "first pet").fill("Harbor");
  await clickButton(page, "next");
  await enterNewPassword(app, "Kelp-9wren");
});

const scan = (page: Page, text: string) =>
  page.evaluate((ScanResult) => window.phone.answer("CapacitorBarcodeScanner", "scanBarcode", { ScanResult }), text);

test("a guest on board can sign in and register with a key card", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await clickButton(page, "Log in with your keycard");
  await scan(page, "");
  await clickButton(page, "scan keycard");
  await expect(page.getByRole("alert").getByText("loading")).toBeHidden();
  await scan(page, "QP/../x?y");
  await clickButton(page, "scan keycard");
  await expect(page.getByTestId("error")).toContainText("Guest not found.");
  await scan(page, "QP7044W");
  await clickButton(page, "scan keycard");
  await expect(page.getByText("Wenna Tessaly")).toBeVisible();
  await app.checkAccess();
  await enterBirthDate(page, "November", "8", "1954");
  // The euro sign in the first value isn't allowed in a request's headers.
  for (const suite of ["7044€", "7044"]) {
    await field(page, "Suite").fill(suite);
    await clickButton(page, "Log in");
    await expect(page.getByTestId("error")).toContainText("do not match our records");
    await page.reload();
  }
  await selectOption(page, "Day", "9");
  await clickButton(page, "Log in");
  await expect(page.getByRole("heading", { name: /Wenna/ })).toBeVisible();

  // The account page needs a password, not only a key card.
  page.once("dialog", (dialog) => dialog.accept());
  await page.goto("/account/profile");
  await expect(page).toHaveURL("/login");
  await page.getByRole("button", { name: /Create one/ }).click();
  await scan(page, "QP7044W");
  await clickButton(page, "Scan my keycard");
  await expect(field(page, "Password")).toBeVisible();
  await expect(field(page, "Legal first name")).toBeHidden();
  // After a failed scan, the app must not register the guest of the card that was scanned before.
  await page.goBack();
  await scan(page, "QP7099X");
  await clickButton(page, "Scan my keycard");
  await expect(page.getByTestId("error")).toContainText("There was a problem scanning your suite keycard.");
  await expect(field(page, "Legal first name")).toBeVisible();
  await page.goBack();
  await scan(page, "QP7044W");
  await clickButton(page, "Scan my keycard");
  await expect(page).toHaveURL("/registration/onboard/step/0");
  await expect(field(page, "Legal first name")).toBeHidden();
  await field(page, "Email Address").fill("wenna@example.com");
  await field(page, "Password").fill("Kelp-9wren");
  await field(page, "Suite").fill("7044");
  await clickButton(page, "next");
  await app.pass(600);
  await answerQuestions(page, "Pip", "Mole");
  // The phone loses its connection while the guest reads the terms of use.
  await page.getByRole("link", { name: "Terms of Use" }).click();
  await app.change({ network: "offline" });
  await app.emit("Network", "networkStatusChange", { connected: false, connectionType: "none" });
  await page.getByRole("link", { name: "Back to Registration" }).click();
  await app.change({ network: "ship" });
  await app.emit("Network", "networkStatusChange", { connected: true, connectionType: "wifi" });
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await clickButton(page, "Register");
  await expect(page.getByRole("heading", { name: /Wenna/ })).toBeVisible();
});

/**
 * Opens the contact form after the servers have verified the email address. Only then do changes require the password.
 */
async function signInToEditContact(app: App) {
  await app.signIn();
  const emailCheck = app.page.waitForResponse(/mycruise\/verify/);
  await app.page.goto("/account/profile");
  await emailCheck;
  await clickButton(app.page, "Contact Info");
  await clickButton(app.page, "Edit Profile Button");
}

test("a guest can change their contact details and sign-in email address", async ({ app, page }) => {
  await app.open({ scenario: "precruise" });
  const [guest] = app.guests as [Guest];
  // The guest entered the password too long ago, so changes require it again.
  for (const path of ["/authentication/v", "/syncUserData"]) {
    await app.answer({ path, patch: { myCruiseTokenExpiration: "2026-03-10T00:00:00Z" } });
  }
  await signInToEditContact(app);
  await app.release();
  // Cancel the password dialog. Entering the password later, to see the credits, must not open the contact form.
  await clickButton(page, "Cancel");
  await clickButton(page, "Cruise Credits, Deposits & Onboard Credits");
  await page.getByRole("alertdialog").getByRole("textbox").fill(guest.password);
  await clickButton(page, "Submit");
  await expect(page.getByText("USD $550.00")).toBeVisible();
  await clickButton(page, "Edit Profile Button");
  await field(page, "City").fill("");
  await clickButton(page, "Save Changes");
  await expect(field(page, "City")).toBeFocused();
  await app.checkAccess();
  await field(page, "City").fill("Astoria");
  await app.answer({ path: `${REGISTRATION}/contact/token`, status: 409, times: 1 });
  await clickButton(page, "Save Changes");
  await expect(page.getByText("We cannot update your information at this time.")).toBeVisible();
  await expect(page.getByRole("button", { name: "Edit Profile Button" })).toBeFocused();
  await clickButton(page, "Edit Profile Button");
  await expect(field(page, "City")).toHaveValue("Astoria");
  await app.pass(5000);
  await page.getByRole("button", { name: "Save Changes" }).dblclick();
  await expect(page.getByText("Astoria, OR, 97209")).toBeVisible();
  const saved = await app.requests(`${REGISTRATION}/contact/token`);
  expect(saved.map(({ status }) => status)).toEqual([409, 200]);
  expect(saved[1]?.body).toMatchObject({ newEmailAddress: "", city: "Astoria" });

  await clickButton(page, "Edit Profile Button");
  await field(page, "Email Address").fill("Lisenne@Corvane.example");
  // The server saves the change, but the response is lost.
  await app.answer({ path: `${REGISTRATION}/contact/token`, drop: "answer" });
  await clickButton(page, "Save Changes");
  await clickButton(page, "Submit");
  await expect(page).toHaveURL("/login");
  await expect(field(page, "Email Address")).toHaveValue("lisenne@corvane.example");
  await field(page, "Password").fill(guest.password);
  await clickButton(page, "Log in");
  await expect(page.getByRole("heading", { name: /Lisenne/ })).toBeVisible();
});

test("keeps unsaved contact details while the guest re-enters their password", async ({ app, page }) => {
  await app.open({ scenario: "precruise" });
  await signInToEditContact(app);
  await field(page, "City").fill("Astoria");
  for (const path of ["/authentication/v2", "/syncUserData"]) await app.answer({ path, status: 500 });
  await app.pass(3_600_000);
  await app.pass(60_000);
  await expect(field(page, "City")).toBeHidden();
  await app.release();
  const phoneNumber = "5035550177";
  await app.answer({ path: `${REGISTRATION}/contact`, method: "GET", patch: { userInformation: { phoneNumber } } });
  await clickButton(page, "Edit Profile Button");
  await page
    .getByRole("alertdialog")
    .getByRole("textbox")
    .fill(app.guests[0]?.password ?? "");
  await clickButton(page, "Submit");
  await expect(field(page, "City")).toHaveValue("Astoria");
  await clickButton(page, "Save Changes");
  await expect(page.getByText("(503) 555-0177")).toBeVisible();
  const [saved] = await app.requests(`${REGISTRATION}/contact/token`);
  expect(saved?.body).toMatchObject({ city: "Astoria", phoneNumber, newEmailAddress: "" });

  await clickButton(page, "Edit Profile Button");
  await field(page, "City").fill("Sitka");
  await clickButton(page, "Toggle Profile Edit Button");
  await clickButton(page, "Edit Profile Button");
  await expect(field(page, "City")).toHaveValue("Astoria");
});

test("a guest can store their password on the phone and sign in with Face ID", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "ios" });
  await app.signIn();
  await app.answer({ path: "/fcc/", status: 500 });
  await page.goto("/account/profile");
  await clickButton(page, "Cruise Credits, Deposits & Onboard Credits");
  await expect(page.getByText("Sorry, we're unable to load this content")).toBeVisible();
  await app.release();
  await app.pass(5000);
  for (const _ of ["close", "open"]) await clickButton(page, "Cruise Credits, Deposits & Onboard Credits");
  await expect(page.getByText("USD $550.00")).toBeVisible();
  await app.checkAccess();
  const toggle = page.getByRole("switch", { name: "Enable Face/Touch ID" });
  const password = field(page, "Enter your password");
  await clickButton(page, "Security");
  await toggle.check();
  await password.fill(app.guests[0]?.password ?? "");
  // The guest doesn't confirm the phone's dialog, so the password isn't stored.
  await clickButton(page, "Confirm");
  await expect(page.getByTestId("error")).toBeVisible();
  page.once("dialog", (dialog) => dialog.accept());
  await clickButton(page, "Confirm");
  await expect(password).toBeHidden();
  await expect(toggle).toBeChecked();

  await clickButton(page, "Log out");
  await clickButton(page, "Log in to your account");
  await expect(page.getByTestId("error")).toBeVisible();
  page.once("dialog", (dialog) => dialog.accept());
  await clickButton(page, "Log in with Face/Touch ID");
  await expect(page.getByRole("heading", { name: /Lisenne/ })).toBeVisible();

  // The password was changed on another device. The phone may store the new one.
  const refusal = { status: 401, body: { secondaryStatusCode: "ZOVID-5004" } };
  await app.answer({ path: "/authentication/v3.0.0", ...refusal, times: 1 });
  await page.goto("/logout");
  page.on("dialog", (dialog) => dialog.accept());
  await clickButton(page, "Log in to your account");
  await expect(page.getByTestId("error")).toContainText("does not match our records");
  await page.getByRole("checkbox", { name: "Enable Face/Touch ID" }).check();
  await app.signIn();
  await page.goto("/logout");
  await clickButton(page, "Log in to your account");
  await expect(page.getByRole("heading", { name: /Lisenne/ })).toBeVisible();
});

test("offers a passkey only once to a guest who signs in with a password", async ({ app, page }) => {
  await page.route(/passwordless/, (route) => route.abort());
  await app.open({ scenario: "precruise", flags: { OWNID: true } }, "/login");
  await app.signIn();
  const offers: string[] = [];
  page.on("dialog", (dialog) => {
    offers.push(dialog.message());
    return dialog.dismiss();
  });
  await page.unroute(/passwordless/);
  await page.reload();
  await expect.poll(() => offers).toEqual([expect.stringContaining("without a password")]);
  await app.pass(2000);
  await page.reload();
  await expect(page.getByRole("heading", { name: /Lisenne/ })).toBeVisible();
  await app.pass(6000);
  expect(offers).toHaveLength(1);
});
