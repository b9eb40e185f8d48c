// Tests the app in the browser engine that iPhones use. On a simulated phone, a guest signs in, pays, chats, restarts
// the app, and opens a page of each feature. The feature flags have the operator's current values.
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
  console.error(`Some packages are missing. Install them: apt-get install ${missingPackages.join(" ")}`);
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

/** Sends a WebDriver command and returns its result. */
async function sendCommand<Value>(method: string, path: string, body?: object): Promise<Value> {
  const response = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: body && JSON.stringify(body) });
  const { value } = (await response.json()) as { value: Value & { error?: string; message?: string } };
  if (!response.ok) throw new Error(value.message || value.error);
  return value;
}

/** Calls a function until it returns something truthy. */
async function waitFor<Value>(description: string, poll: () => Promise<Value>) {
  const deadline = Date.now() + TIMEOUT_MS;
  for (;;) {
    const result = await poll().catch(() => undefined);
    if (result) return result;
    if (Date.now() > deadline) throw new Error(`Timed out while waiting for ${description}`);
    await sleep(100);
  }
}

/**
 * Runs in the page. Finds a control by name if the guest can use it now, and scrolls it to the middle of the screen,
 * where no bar covers it.
 */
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

/** Runs in the page. Returns what is wrong with the page, or an empty string. */
function findPageProblem() {
  // The online check-in is a dialog that covers the page.
  const main = document.querySelector("[role=dialog]") ?? document.querySelector("main");
  const areImagesLoading = [...document.images].some((image) => !image.complete && image.loading !== "lazy");
  if (areImagesLoading || document.querySelector("[data-busy], [aria-busy=true]")) return "is still loading";
  if (!main || (`${main.textContent}`.trim().length < 3 && !main.querySelector("canvas"))) return "is blank";
  const { scrollWidth, clientWidth } = document.documentElement;
  return scrollWidth > clientWidth + 1 ? "is wider than the screen" : "";
}

/** Simulated phone that runs the app. The app's storage survives a restart. */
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

  /** Kills the app without warning, as the OS does. */
  end = () => sendCommand("DELETE", this.session);

  open = (path: string) => sendCommand("POST", `${this.session}/url`, { url: url + path });

  /** Runs a function in the page. tsx wraps nested functions in calls to `__name`, so the script must define it. */
  private runInPage = <Value>(work: (...args: string[]) => unknown, ...args: string[]) => {
    const script = `const __name = (marked) => marked; return (${work})(...arguments)`;
    return sendCommand<Value>("POST", `${this.session}/execute/sync`, { script, args });
  };

  private async sendToControl(name: string, command: string, body = {}) {
    await waitFor(name, async () => {
      const found = await this.runInPage<Record<string, string> | null>(findControl, name);
      if (!found) return false;
      await sendCommand("POST", `${this.session}/element/${Object.values(found)[0]}/${command}`, body);
      return true;
    });
  }

  click = (name: string) => this.sendToControl(name, "click");

  fill = (name: string, text: string) => this.sendToControl(name, "value", { text });

  waitForText = (text: string) =>
    waitFor(text, () => this.runInPage<boolean>((wanted) => document.body.textContent?.includes(`${wanted}`), text));

  /** Fills in a payment card field. Each of these fields is an iframe from the card gateway. */
  async fillCardField(kind: string, text: string) {
    const frameSelector = { using: "css selector", value: `iframe[data-gateway=${kind}]` };
    const id = await waitFor(kind, () => sendCommand("POST", `${this.session}/element`, frameSelector));
    await sendCommand("POST", `${this.session}/frame`, { id });
    await this.sendToControl("", "value", { text });
    await sendCommand("POST", `${this.session}/frame`, { id: null });
  }

  async checkPage(name: string) {
    const findProblem = () => this.runInPage<string>(findPageProblem);
    const isReady = async () => {
      if (await findProblem()) return false;
      // A redirect may replace the page immediately, so check it again.
      await sleep(500);
      return !(await findProblem());
    };
    const problem = await waitFor("the page", isReady).then(() => "", findProblem);
    if (problem) failures++;
    await this.saveScreenshot(name);
    console.log(`${problem ? "✗" : "✓"} ${this.scenario.padEnd(9)} ${name} ${problem}`.trimEnd());
  }

  async saveScreenshot(name: string) {
    const screenshotData = await sendCommand<string>("GET", `${this.session}/screenshot`);
    writeFileSync(
      `${SCREENSHOT_FOLDER}/${this.scenario}${name.replaceAll(/\W+/g, "-")}.png`,
      Buffer.from(screenshotData, "base64"),
    );
  }
}

async function bookExcursion(phone: Phone) {
  await phone.open("/shorex");
  await phone.click("Sitka");
  await phone.click("Book Now");
  await phone.click("Confirm Booking");
  await phone.fillCardField("number", "5123450000000008");
  await phone.fillCardField("securityCode", "123");
  await phone.fillCardField("expiryMonth", "May");
  await phone.fillCardField("expiryYear", String(new Date().getFullYear() + 1));
  await phone.click("Copy from Home Address");
  await phone.click("I agree");
  await phone.click("Complete Transaction");
  await phone.waitForText("Booking Confirmed!");
}

async function sendChatMessage(phone: Phone) {
  await phone.click("Messages");
  await phone.click("from Maris");
  await phone.fill("Chat Input Label", "Where are you?");
  await phone.click("Send");
  await phone.waitForText("Where are you?");
}

interface Journey {
  scenario: WorldFields["scenario"];
  /** Steps that the guest takes after signing in. */
  task: (phone: Phone) => Promise<void>;
  /** Pages to check afterwards. */
  paths: string[];
}

const JOURNEYS: Journey[] = [
  {
    scenario: "precruise",
    task: bookExcursion,
    paths: ["/account/bookings", "/account/boardingPass", "/shorex", "/dining"],
  },
  {
    scenario: "onboard",
    task: sendChatMessage,
    paths: [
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
  },
];

async function runJourney({ scenario, task, paths }: Journey) {
  const worldFields: Partial<WorldFields> = { scenario, phone: "ios", flags: "built-in" };
  const response = await fetch(`${url}/simulator/world`, { method: "POST", body: JSON.stringify(worldFields) });
  const { id, guests } = (await response.json()) as { id: string; guests: { login: string; password: string }[] };
  const phone = new Phone(scenario);
  await phone.start(id);
  try {
    await phone.click("Log in to your account");
    await phone.fill("Email Address", guests[0]?.login ?? "");
    await phone.fill("Password", `${guests[0]?.password}${ENTER_KEY}`);
    await phone.waitForText("Log out");
    await phone.checkPage(" signed in");
    await task(phone);
    await phone.checkPage(` ${task.name}`);
    await phone.end();
    await phone.start(id);
    await phone.waitForText("Log out");
    await phone.checkPage(" restarted");
    for (const path of paths) {
      await phone.open(path);
      await phone.checkPage(path);
    }
  } catch (error) {
    failures++;
    console.error(`✗ ${scenario.padEnd(9)}`, error);
    await phone.saveScreenshot(" failed");
  }
  await phone.end();
  rmSync(phone.storage, { recursive: true });
}

try {
  for (const journey of JOURNEYS) await runJourney(journey);
} catch (error) {
  failures++;
  console.error(error);
}
for (const tool of helperProcesses) tool.kill();
console.log(`\nScreenshots: ${SCREENSHOT_FOLDER}`);
process.exit(failures ? 1 : 0);
