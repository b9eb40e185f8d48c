/*
 * Builds the HTML of the control page from a world's present state. Each choice carries the
 * settings it stands for in a `data-fields` attribute, which `choose.js` sends to the simulator
 * when the choice is picked. The script then fetches the page anew and swaps in its `main`
 * element, so the marking of choices is decided here and not in the browser. Ids, classes and data
 * attributes in the markup are what the script looks for and must be changed together with it.
 */
import { getLogins, PASSWORD_RESET_CODE, SECRET_ANSWER } from "../world/accounts";
import { SHIP } from "../world/brand";
import { TEST_CARD_NUMBERS } from "../world/cards";
import { getShipTime, type World } from "../world/World";
import { escapeHtml } from "./escapeHtml";
import { findCurrentMoment, getWorldFields, MOMENTS } from "./moments";

interface Choice {
  id: string;
  title: string;
  note: string;
  isChosen: boolean;
  /**
   * The body of the PATCH request to `/simulator/world`, so its keys must be names of world
   * settings.
   */
  fields: object;
  picture?: string;
}

/**
 * The JSON is full of double quotes, which would end the attribute early if they weren't escaped.
 * The id joins group and choice, as in `network-ship`, and has to stay the same between
 * renderings: the script uses it to give the focus back after replacing `main`.
 */
const renderChoice = (group: string, { id, title, note, isChosen, fields, picture }: Choice) => `
  <label class="choice${picture ? " pictured" : ""}">
    <input type="radio" name="${group}" id="${group}-${id}"${isChosen ? " checked" : ""} data-fields="${escapeHtml(JSON.stringify(fields))}">
    ${picture ? `<img src="/simulator/pictures/${picture}.svg" alt="" width="240" height="160" loading="lazy">` : ""}
    <span class="title">${title}</span>
    <span class="note">${note}</span>
  </label>`;

const NETWORKS: [World["network"], title: string, note: string][] = [
  ["ship", "Ship's Wi‑Fi", "The ship's servers respond"],
  ["cloud", "Mobile network", "The cloud's servers respond"],
  ["offline", "No connection", "No server responds"],
];

/**
 * The browser is null, not a string. Its element id becomes `phone-null`, while `data-fields`
 * still holds a real null.
 */
const PHONES: [World["phone"], title: string, note: string][] = [
  ["ios", "iPhone", "With simulated plugins"],
  ["android", "Android", "With simulated plugins"],
  [null, "Browser", "Without plugins"],
];

/** Describes each guest's situation, by first name. */
const GUEST_NOTES: Record<string, string> = {
  Orvan: "On board this week with his family of four",
  Lisenne: "Sails next month, has sailed before",
  Jorrin: "Has an account but no booking",
  Hesta: "Crew member in guest services",
  Maris: "On board with Orvan. They can chat from two browsers",
};

/**
 * The order of the guests matters: the first one gets the badge, and `choose.js` reads the first
 * name in the list as the guest expected for this moment.
 */
const renderGuest = ({ firstName, login, password }: ReturnType<typeof getLogins>[number], index: number) => `
  <li${index === 0 ? ' class="first"' : ""}>
    <span class="initial" aria-hidden="true">${escapeHtml(firstName.charAt(0))}</span>
    <div>
      <strong>${escapeHtml(firstName)}</strong>${index === 0 ? '<span class="badge">for this moment</span>' : ""}
      <p>${GUEST_NOTES[firstName] ?? "Registered in the app"}</p>
      <button type="button" data-copy="${escapeHtml(login)}">${escapeHtml(login)}</button>
      <button type="button" data-copy="${escapeHtml(password)}">${escapeHtml(password)}</button>
    </div>
  </li>`;

/**
 * Each picture applies to the hours before `until`, and the first match wins, so the rows must
 * ascend and end with 24. At 16:59 the picture is "ship-side", at 17:00 "ship-dusk". The script
 * receives the same list and applies the same test while the slider moves.
 */
const SKIES: [until: number, picture: string][] = [
  [5, "ship-night"],
  [9, "ship-dawn"],
  [17, "ship-side"],
  [21, "ship-dusk"],
  [24, "ship-night"],
];

/**
 * Renders the page /simulator, where developers choose the moment of the voyage, the time, the network and the phone.
 */
export function renderSimulatorPage(world: World): string {
  // The ship's wall clock is held in the date's UTC fields. All readings below therefore use UTC;
  // local getters would shift the time by the server's time zone.
  const now = new Date(getShipTime(world));
  // The slider's unit is minutes since midnight: 14:35 becomes 14 * 60 + 35 = 875.
  const minutesOfDay = now.getUTCHours() * 60 + now.getUTCMinutes();
  // This is an element of `MOMENTS` itself, so comparing by identity is enough to mark it. If it's
  // undefined, no moment is checked.
  const moment = findCurrentMoment(world);
  const sky = SKIES.find(([until]) => now.getUTCHours() < until)?.[1];
  const day = now.toLocaleDateString("en-US", { weekday: "long", month: "long", day: "numeric", timeZone: "UTC" });
  // The header and footer stay in place when the script replaces `main`. That keeps the click
  // listener on `clear-data`, which is attached once at loading, and it's why the script updates
  // the sky's picture separately.
  return `<!doctype html>
<html lang="en">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>Simulator settings</title>
  <link rel="stylesheet" href="/simulator/style.css">
  <script src="/simulator/choose.js" defer></script>
</head>
<body>
<header>
  <img id="sky" src="/simulator/pictures/${sky}.svg" alt="" data-skies="${escapeHtml(JSON.stringify(SKIES))}">
  <div>
    <p>${SHIP.name}</p>
    <h1>Where and when are you?</h1>
  </div>
</header>
<main>
  <p class="lead">Your browser has its own simulated ship. Choose a moment of the voyage, open the app and sign in as one of the guests below.</p>
  <fieldset class="moments">
    <legend>Moment of the voyage</legend>
    ${MOMENTS.map((candidate) => renderChoice("moment", { ...candidate, isChosen: candidate === moment, fields: getWorldFields(candidate, world) })).join("")}
  </fieldset>
  <fieldset class="clock">
    <legend>Time on the ship</legend>
    <label for="time"><output id="shown">${now.toISOString().slice(11, 16)}</output><span>${day}</span></label>
    <input type="range" id="time" min="0" max="1439" step="5" value="${minutesOfDay}" data-day="${now.toISOString().slice(0, 10)}">
  </fieldset>
  <fieldset>
    <legend>Network</legend>
    ${NETWORKS.map(([id, title, note]) => renderChoice("network", { id, title, note, isChosen: world.network === id, fields: { network: id } })).join("")}
  </fieldset>
  <fieldset>
    <legend>Phone</legend>
    ${PHONES.map(([phone, title, note]) => renderChoice("phone", { id: String(phone), title, note, isChosen: world.phone === phone, fields: { phone } })).join("")}
  </fieldset>
  <section>
    <h2>Sign in as</h2>
    <p class="note">Tap an address or a password to copy it.</p>
    <ul class="people">${getLogins(world).map(renderGuest).join("")}</ul>
    <details>
      <summary>More test data</summary>
      <dl>
        <dt>Key card</dt><dd>QP7044W, suite 7044, born November 9, 1954</dd>
        <dt>Forgotten password</dt><dd>The answer to every security question is “${SECRET_ANSWER}”. The code in every e-mail is ${PASSWORD_RESET_CODE}</dd>
        <dt>Payment cards</dt><dd>${TEST_CARD_NUMBERS.pays} is accepted, ${TEST_CARD_NUMBERS.isDeclined} is declined, ${TEST_CARD_NUMBERS.endsSession} ends the session. Use any security code and any future date.</dd>
        <dt>Booking to add</dt><dd>QPX777, born March 5, 1980</dd>
        <dt>Second guest on this ship</dt><dd>Open <a href="/simulator/join/${world.id}">this link</a> in another browser or a private window. Both browsers then share the clock, the voyage and the chat</dd>
      </dl>
    </details>
  </section>
</main>
<footer>
  <p id="signed-in-notice" hidden></p>
  <a href="/" class="first">Open the app</a>
  <a href="/" id="clear-data" title="Deletes everything that the app has stored in this browser">Sign out and clear the app's data</a>
</footer>
</body>
</html>`;
}
