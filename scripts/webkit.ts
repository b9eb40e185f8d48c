// Walks a guest's way in the iPhone's engine, by way of its WebDriver: sign in, pay, chat, start again, and a page of each
// feature. The phone is simulated, and the operator's flags are today's.
import { spawn, spawnSync } from "node:child_process";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer as createSocket } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as sleep } from "node:timers/promises";
import { fileURLToPath } from "node:url";
import { createServer } from "../simulator/server";
import type { WorldFields } from "../simulator/world/World";

const SCREENSHOT_FOLDER = "test-results/webkit";
const REQUIRED_PACKAGES = ["webkit2gtk-driver", "xvfb", "python3-gi", "gir1.2-webkit2-4.1"];
const TIMEOUT_MS = 20_000;
const ENTER_KEY = "\uE007";

function findFreePort() {
  return new Promise<number>((resolve) => {
    const socket = createSocket().listen(0, () => {
      const { port } = socket.address() as { port: number };
      socket.close(() => resolve(port));
    });
  });
}

const missingPackages = REQUIRED_PACKAGES.filter((name) => spawnSync("dpkg", ["--status", name]).status !== 0);
if (missingPackages.length) {
  console.error(`This needs the engine and a screen to draw on: apt-get install ${missingPackages.join(" ")}`);
  process.exit(1);
}
if (spawnSync("npx", ["vite", "build", "--logLevel", "warn"], { stdio: "inherit" }).status !== 0) process.exit(1);
rmSync(SCREENSHOT_FOLDER, { recursive: true, force: true });
mkdirSync(SCREENSHOT_FOLDER, { recursive: true });

let failures = 0;
const app = createServer();
const url = await app.listen({ port: 0, host: "127.0.0.1" });
const port = await findFreePort();
const display = `:${port}`;
const helperProcesses = [
  spawn("Xvfb", [display, "-screen", "0", "400x900x24", "-nolisten", "tcp"], { stdio: "ignore" }),
  spawn("WebKitWebDriver", [`--port=${port}`], { stdio: "ignore", env: { ...process.env, DISPLAY: display } }),
];

/** One command of the WebDriver protocol. */
async function sendCommand<Value>(method: string, path: string, body?: object): Promise<Value> {
  const response = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: body && JSON.stringify(body) });
  const { value } = (await response.json()) as { value: Value & { error?: string; message?: string } };
  if (!response.ok) throw new Error(value.message || value.error);
  return value;
}

async function waitFor<Value>(what: string, ask: () => Promise<Value>) {
  const deadline = Date.now() + TIMEOUT_MS;
  for (;;) {
    const result = await ask().catch(() => undefined);
    if (result) return result;
    if (Date.now() > deadline) throw new Error(`Waited in vain for ${what}`);
    await sleep(100);
  }
}

/** Runs in the page: the control of that name which a guest could use now, moved out from under the bars. */
function findControl(name: string) {
  const getControlName = (control: Element) =>
    control.getAttribute("aria-label") ?? ((control as HTMLInputElement).labels?.[0] ?? control).textContent ?? "";
  const found = [...document.querySelectorAll("button, a, input, textarea, select, option")].find(
    (control) =>
      getControlName(control).includes(name) &&
      !control.closest("[inert], :disabled") &&
      (control.tagName === "OPTION" || control.checkVisibility()),
  );
  found?.scrollIntoView({ block: "center" });
  return found;
}

/** Runs in the page: what is wrong with it as it stands, if anything. */
function findPageProblem() {
  // The check-in lies over the app's frame.
  const main = document.querySelector("[role=dialog]") ?? document.querySelector("main");
  const areImagesLoading = [...document.images].some((image) => !image.complete && image.loading !== "lazy");
  if (areImagesLoading || document.querySelector("[data-busy], [aria-busy=true]")) return "is busy";
  if (!main || (`${main.textContent}`.trim().length < 3 && !main.querySelector("canvas"))) return "is blank";
  const { scrollWidth, clientWidth } = document.documentElement;
  return scrollWidth > clientWidth + 1 ? "is wider than the screen" : "";
}

/** A phone with the app on it. What the app stores there outlives its end. */
class Phone {
  private session = "";
  readonly storage = mkdtempSync(join(tmpdir(), "phone-"));

  constructor(private readonly scenario: WorldFields["scenario"]) {}

  async start(worldId: string) {
    const binary = fileURLToPath(new URL("webView.py", import.meta.url));
    const alwaysMatch = { "webkitgtk:browserOptions": { binary, args: [this.storage] } };
    const { sessionId } = await sendCommand<{ sessionId: string }>("POST", "/session", {
      capabilities: { alwaysMatch },
    });
    this.session = `/session/${sessionId}`;
    await this.open(`/simulator/join/${worldId}`);
  }

  /** Without a word to the app, as a phone does it. */
  end = () => sendCommand("DELETE", this.session);

  open = (path: string) => sendCommand("POST", `${this.session}/url`, { url: url + path });

  /** In the page. The runner of this script marks the functions within a function with `__name`. */
  private run = <Value>(work: (...args: string[]) => unknown, ...args: string[]) => {
    const script = `const __name = (marked) => marked; return (${work})(...arguments)`;
    return sendCommand<Value>("POST", `${this.session}/execute/sync`, { script, args });
  };

  private async control(name: string, act: string, body = {}) {
    await waitFor(name, async () => {
      const found = await this.run<Record<string, string> | null>(findControl, name);
      if (!found) return false;
      await sendCommand("POST", `${this.session}/element/${Object.values(found)[0]}/${act}`, body);
      return true;
    });
  }

  press = (name: string) => this.control(name, "click");

  type = (name: string, text: string) => this.control(name, "value", { text });

  see = (text: string) =>
    waitFor(text, () => this.run<boolean>((wanted) => document.body.textContent?.includes(`${wanted}`), text));

  /** One of the card's fields, each of which is a page of the gateway's. */
  async typeCard(kind: string, text: string) {
    const frameSelector = { using: "css selector", value: `iframe[data-gateway=${kind}]` };
    const id = await waitFor(kind, () => sendCommand("POST", `${this.session}/element`, frameSelector));
    await sendCommand("POST", `${this.session}/frame`, { id });
    await this.control("", "value", { text });
    await sendCommand("POST", `${this.session}/frame`, { id: null });
  }

  async look(name: string) {
    const findProblem = () => this.run<string>(findPageProblem);
    const isReady = async () => {
      if (await findProblem()) return false;
      // A page may show something else at once, e.g. after a redirect.
      await sleep(500);
      return !(await findProblem());
    };
    const problem = await waitFor("the page", isReady).then(() => "", findProblem);
    if (problem) failures++;
    await this.keepPicture(name);
    console.log(`${problem ? "✗" : "✓"} ${this.scenario.padEnd(9)} ${name} ${problem}`.trimEnd());
  }

  async keepPicture(name: string) {
    const screenshotData = await sendCommand<string>("GET", `${this.session}/screenshot`);
    writeFileSync(
      `${SCREENSHOT_FOLDER}/${this.scenario}${name.replaceAll(/\W+/g, "-")}.png`,
      Buffer.from(screenshotData, "base64"),
    );
  }
}

async function bookExcursion(phone: Phone) {
  await phone.open("/shorex");
  await phone.press("Sitka");
  await phone.press("Book Now");
  await phone.press("Confirm Booking");
  await phone.typeCard("number", "5123450000000008");
  await phone.typeCard("securityCode", "123");
  await phone.typeCard("expiryMonth", "May");
  await phone.typeCard("expiryYear", String(new Date().getFullYear() + 1));
  await phone.press("Copy from Home Address");
  await phone.press("I agree");
  await phone.press("Complete Transaction");
  await phone.see("Booking Confirmed!");
}

async function sendChatMessage(phone: Phone) {
  await phone.press("Messages");
  await phone.press("from Maris");
  await phone.type("Chat Input Label", "Where are you?");
  await phone.press("Send");
  await phone.see("Where are you?");
}

/** What a guest does, then opens, before the voyage and on board. */
const JOURNEYS: [scenario: WorldFields["scenario"], deed: (phone: Phone) => Promise<void>, paths: string[]][] = [
  ["precruise", bookExcursion, ["/account/bookings", "/account/boardingPass", "/shorex", "/dining"]],
  [
    "onboard",
    sendChatMessage,
    [
      "/events",
      "/itinerary",
      "/spa",
      "/chat",
      "/account/statement",
      "/atYourService",
      "/map",
      "/deckplans",
      "/feedback",
    ],
  ],
];

async function runJourney([scenario, action, paths]: (typeof JOURNEYS)[number]) {
  const worldFields: Partial<WorldFields> = { scenario, phone: "ios", flags: "built-in" };
  const response = await fetch(`${url}/simulator/world`, { method: "POST", body: JSON.stringify(worldFields) });
  const { id, guests } = (await response.json()) as { id: string; guests: { login: string; password: string }[] };
  const phone = new Phone(scenario);
  await phone.start(id);
  try {
    await phone.press("Log in to your account");
    await phone.type("Email Address", guests[0]?.login ?? "");
    await phone.type("Password", `${guests[0]?.password}${ENTER_KEY}`);
    await phone.see("Log out");
    await phone.look(" signed in");
    await action(phone);
    await phone.look(` ${action.name}`);
    await phone.end();
    await phone.start(id);
    await phone.see("Log out");
    await phone.look(" started again");
    for (const path of paths) {
      await phone.open(path);
      await phone.look(path);
    }
  } catch (error) {
    failures++;
    console.error(`✗ ${scenario.padEnd(9)}`, error);
    await phone.keepPicture(" failed");
  }
  await phone.end();
  rmSync(phone.storage, { recursive: true });
}

try {
  for (const way of JOURNEYS) await runJourney(way);
} catch (error) {
  failures++;
  console.error(error);
}
for (const tool of helperProcesses) tool.kill();
console.log(`\nPictures in ${SCREENSHOT_FOLDER}`);
process.exit(failures ? 1 : 0);
