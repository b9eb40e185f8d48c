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
  fields: object;
  picture?: string;
}

const renderChoice = (group: string, { id, title, note, isChosen, fields, picture }: Choice) => `
  <label class="choice${picture ? " pictured" : ""}">
    <input type="radio" name="${group}" id="${group}-${id}"${isChosen ? " checked" : ""} data-fields="${escapeHtml(JSON.stringify(fields))}">
    ${picture ? `<img src="/simulator/pictures/${picture}.svg" alt="" width="240" height="160" loading="lazy">` : ""}
    <span class="title">${title}</span>
    <span class="note">${note}</span>
  </label>`;

const NETWORKS: [World["network"], title: string, note: string][] = [
  ["ship", "Ship's Wi‑Fi", "The ship answers"],
  ["cloud", "Mobile network", "The cloud answers"],
  ["offline", "No connection", "Nobody answers"],
];

const PHONES: [World["phone"], title: string, note: string][] = [
  ["ios", "iPhone", "With its plugins"],
  ["android", "Android", "With its plugins"],
  [null, "Browser", "Without a phone"],
];

/** Notes about the situation of each guest. */
const GUEST_NOTES: Record<string, string> = {
  Orvan: "On board this week with his family of four",
  Lisenne: "Sails next month, has sailed before",
  Jorrin: "Has an account, but no booking in it",
  Hesta: "Crew, guest services",
  Maris: "On board with Orvan: let them chat from two browsers",
};

const renderGuest = ({ firstName, login, password }: ReturnType<typeof getLogins>[number], index: number) => `
  <li${index === 0 ? ' class="first"' : ""}>
    <span class="initial" aria-hidden="true">${escapeHtml(firstName.charAt(0))}</span>
    <div>
      <strong>${escapeHtml(firstName)}</strong>${index === 0 ? '<span class="badge">for this moment</span>' : ""}
      <p>${GUEST_NOTES[firstName] ?? "Signed up here"}</p>
      <button type="button" data-copy="${escapeHtml(login)}">${escapeHtml(login)}</button>
      <button type="button" data-copy="${escapeHtml(password)}">${escapeHtml(password)}</button>
    </div>
  </li>`;

const SKIES: [until: number, picture: string][] = [
  [5, "ship-night"],
  [9, "ship-dawn"],
  [17, "ship-side"],
  [21, "ship-dusk"],
  [24, "ship-night"],
];

/**
 * Renders the page /simulator, where a person chooses the moment of the voyage, the time, the network and the phone.
 */
export function renderSimulatorPage(world: World): string {
  const now = new Date(getShipTime(world));
  const minutesOfDay = now.getUTCHours() * 60 + now.getUTCMinutes();
  const moment = findCurrentMoment(world);
  const sky = SKIES.find(([until]) => now.getUTCHours() < until)?.[1];
  const day = now.toLocaleDateString("en-US", { weekday: "long", month: "long", day: "numeric", timeZone: "UTC" });
  return `<!doctype html>
<html lang="en">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>Ship and clock</title>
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
  <p class="lead">This ship is simulated, and yours alone. Choose a moment of the voyage, go on in the app and sign in as one of the guests below.</p>
  <fieldset class="moments">
    <legend>The moment</legend>
    ${MOMENTS.map((candidate) => renderChoice("moment", { ...candidate, isChosen: candidate === moment, fields: getWorldFields(candidate, world) })).join("")}
  </fieldset>
  <fieldset class="clock">
    <legend>The ship's clock</legend>
    <label for="time"><output id="shown">${now.toISOString().slice(11, 16)}</output><span>${day}</span></label>
    <input type="range" id="time" min="0" max="1439" step="5" value="${minutesOfDay}" data-day="${now.toISOString().slice(0, 10)}">
  </fieldset>
  <fieldset>
    <legend>The network</legend>
    ${NETWORKS.map(([id, title, note]) => renderChoice("network", { id, title, note, isChosen: world.network === id, fields: { network: id } })).join("")}
  </fieldset>
  <fieldset>
    <legend>The phone</legend>
    ${PHONES.map(([phone, title, note]) => renderChoice("phone", { id: String(phone), title, note, isChosen: world.phone === phone, fields: { phone } })).join("")}
  </fieldset>
  <section>
    <h2>Sign in as</h2>
    <p class="note">Tap an address or a password to copy it.</p>
    <ul class="people">${getLogins(world).map(renderGuest).join("")}</ul>
    <details>
      <summary>More to try</summary>
      <dl>
        <dt>Key card</dt><dd>QP7044W, suite 7044, born November 9, 1954</dd>
        <dt>Forgotten password</dt><dd>Every security answer is “${SECRET_ANSWER}”, every code in an e-mail ${PASSWORD_RESET_CODE}</dd>
        <dt>Payment cards</dt><dd>${TEST_CARD_NUMBERS.pays} pays, ${TEST_CARD_NUMBERS.isRefused} is refused, ${TEST_CARD_NUMBERS.endsSession} ends the session. Any code and any date to come will do.</dd>
        <dt>A booking to add</dt><dd>QPX777, born March 5, 1980</dd>
        <dt>A second guest on this ship</dt><dd>Open <a href="/simulator/join/${world.id}">this address</a> in another browser or a private window: both then share clock, voyage and chat</dd>
      </dl>
    </details>
  </section>
</main>
<footer>
  <p id="somebody-else" hidden></p>
  <a href="/" class="first">Go on in the app</a>
  <a href="/" id="afresh" title="The app forgets what it has stored on this device">Start afresh, signed out</a>
</footer>
</body>
</html>`;
}
