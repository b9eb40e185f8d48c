// Walks a guest's sign-in and a page of each feature in the iPhone's engine, by way of its WebDriver.
import { spawn, spawnSync } from "node:child_process";
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { createServer as createSocket } from "node:net";
import { setTimeout as sleep } from "node:timers/promises";
import { createServer } from "../simulator/server";
import type { WorldFields } from "../simulator/world/World";

const PICTURES = "test-results/webkit";
const BROWSER_FOLDERS = ["webkit2gtk-4.1", "webkit2gtk-4.0", "webkitgtk-6.0"];
const PATIENCE_MS = 20_000;
const ENTER = "\uE007";

/** What a guest opens before the voyage and on board. */
const PAGES: [scenario: WorldFields["scenario"], paths: string[]][] = [
  ["precruise", ["/", "/account/bookings", "/account/boardingPass", "/checkin/0/flightDetails", "/shorex", "/dining"]],
  [
    "onboard",
    [
      "/",
      "/events",
      "/itinerary",
      "/spa",
      "/inbox",
      "/chat",
      "/account/statement",
      "/atYourService",
      "/map",
      "/deckplans",
      "/feedback",
    ],
  ],
];

function freePort() {
  return new Promise<number>((resolve) => {
    const socket = createSocket().listen(0, () => {
      const { port } = socket.address() as { port: number };
      socket.close(() => resolve(port));
    });
  });
}

function findBrowser() {
  const { stdout } = spawnSync("find", ["/usr/lib", "-name", "MiniBrowser"], { encoding: "utf8" });
  const found = stdout.split("\n");
  return BROWSER_FOLDERS.flatMap((folder) => found.filter((path) => path.includes(folder)))[0];
}

const browser = findBrowser();
if (!browser || spawnSync("which", ["WebKitWebDriver", "Xvfb"]).status !== 0) {
  console.error("This needs the engine and a screen to draw on: apt-get install webkit2gtk-driver xvfb");
  process.exit(1);
}
if (spawnSync("npx", ["vite", "build", "--logLevel", "warn"], { stdio: "inherit" }).status !== 0) process.exit(1);
rmSync(PICTURES, { recursive: true, force: true });
mkdirSync(PICTURES, { recursive: true });

let faults = 0;
const app = createServer();
const url = await app.listen({ port: 0, host: "127.0.0.1" });
const port = await freePort();
const display = `:${port}`;
const tools = [
  spawn("Xvfb", [display, "-screen", "0", "1400x1000x24", "-nolisten", "tcp"], { stdio: "ignore" }),
  spawn("WebKitWebDriver", [`--port=${port}`], { stdio: "ignore", env: { ...process.env, DISPLAY: display } }),
];

/** One command of the WebDriver protocol. */
async function command<Value>(method: string, path: string, body?: object): Promise<Value> {
  const response = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: body && JSON.stringify(body) });
  const { value } = (await response.json()) as { value: Value & { message?: string } };
  if (!response.ok) throw new Error(value.message);
  return value;
}

async function until<Value>(what: string, ask: () => Promise<Value>) {
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    const answer = await ask().catch(() => undefined);
    if (answer) return answer;
    if (Date.now() > end) throw new Error(`Waited in vain for ${what}`);
    await sleep(100);
  }
}

await until("the driver", () => command("GET", "/status"));
const capabilities = { "webkitgtk:browserOptions": { binary: browser, args: ["--automation"] } };

/** Opens a fresh browser on board of a world, signs the guest in and looks at the pages. */
async function walk(scenario: string, paths: string[]) {
  const { sessionId } = await command<{ sessionId: string }>("POST", "/session", {
    capabilities: { alwaysMatch: capabilities },
  });
  const session = `/session/${sessionId}`;
  const open = (path: string) => command("POST", `${session}/url`, { url: url + path });
  const evaluate = <Value>(script: string) =>
    command<Value>("POST", `${session}/execute/sync`, { script: `return ${script}`, args: [] });
  const type = async (selector: string, text: string) => {
    const field = await until(selector, () =>
      command<Record<string, string>>("POST", `${session}/element`, { using: "css selector", value: selector }),
    );
    await command("POST", `${session}/element/${Object.values(field)[0]}/value`, { text });
  };

  await command("POST", `${session}/window/rect`, { width: 390, height: 844 });
  const response = await fetch(`${url}/simulator/world`, { method: "POST", body: JSON.stringify({ scenario }) });
  const { id, guests } = (await response.json()) as { id: string; guests: { login: string; password: string }[] };
  await open(`/simulator/join/${id}`);
  await open("/login");
  await type("#LOGIN input", guests[0]?.login ?? "");
  await type("#LOGIN [type=password]", `${guests[0]?.password}${ENTER}`);
  await until("the greeting", () => evaluate(`/^Good /.test(document.querySelector("main h1")?.textContent)`));
  for (const path of paths) {
    if (path !== "/") await open(path);
    const findIt = () => evaluate<string>(`(${findFault})()`);
    const fault = await until(
      "the page",
      async () => !(await findIt()) && (await sleep(500)) === undefined && !(await findIt()),
    ).then(() => "", findIt);
    if (fault) faults++;
    const picture = await command<string>("GET", `${session}/screenshot`);
    writeFileSync(`${PICTURES}/${scenario}${path.replaceAll("/", "-")}.png`, Buffer.from(picture, "base64"));
    console.log(`${fault ? "✗" : "✓"} ${scenario.padEnd(9)} ${path} ${fault}`.trimEnd());
  }
  await command("DELETE", session);
}

/** Runs in the page: what is wrong with it as it stands, if anything. */
function findFault() {
  // The check-in lies over the app's frame.
  const main = document.querySelector("[role=dialog]") ?? document.querySelector("main");
  const notes = [...document.querySelectorAll("[role=alert]")].map(({ textContent }) => textContent);
  if (notes.includes("loading") || [...document.images].some((image) => !image.complete && image.loading !== "lazy"))
    return "is busy";
  if (!main || (`${main.textContent}`.trim().length < 3 && !main.querySelector("canvas"))) return "is blank";
  const { scrollWidth, clientWidth } = document.documentElement;
  return scrollWidth > clientWidth + 1 ? "is wider than the screen" : "";
}

try {
  for (const [scenario, paths] of PAGES) await walk(scenario, paths);
} catch (error) {
  faults++;
  console.error(error);
}
for (const tool of tools) tool.kill();
console.log(`\nPictures in ${PICTURES}`);
process.exit(faults ? 1 : 0);
