import { spawnSync } from "node:child_process";
import { existsSync, statSync } from "node:fs";
import { delimiter, join } from "node:path";

const installed = "node_modules/.package-lock.json";

/** By a shell, for on Windows npm and npx are scripts. Tells whether all went well. */
export const run = (command, env) =>
  spawnSync(command, { stdio: "inherit", shell: true, env: { ...process.env, ...env } }).status === 0;

/**
 * Installs the packages unless they are there as the lock file has them. No warnings: some packages ask for a later Node
 * than the parts of them that are used here.
 */
export function installPackages() {
  // For an older Node npm leaves out parts of them without a word.
  if (!process.features.require_module) {
    console.error(`This needs Node 20.19, 22.12 or later, and here is ${process.version}.`);
    process.exit(1);
  }
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync("package-lock.json").mtimeMs) return;
  if (!run("npm ci --loglevel error")) process.exit(1);
}

function findProgram(...names) {
  // A browser that Ubuntu keeps in a snap can't have its profile where the journeys put it.
  const folders = (process.env.PATH ?? "").split(delimiter).filter((folder) => !folder.startsWith("/snap/"));
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

const findBrowser = () =>
  process.env.BROWSER_PATH || findProgram("chromium-headless-shell", "chromium", "google-chrome");

/**
 * The browser for the journeys. Where there is none yet, Debian's package manager brings it, elsewhere Playwright: its own
 * has no path, for it finds that by itself.
 */
export function installBrowser() {
  const found = findBrowser();
  if (found) return found;
  if (findProgram("apt-get")) {
    const apt = process.getuid() === 0 ? "apt-get" : "sudo --non-interactive apt-get";
    run(`${apt} update; ${apt} install --yes --no-install-recommends chromium-headless-shell`);
    const browser = findBrowser();
    if (browser) return browser;
    // Ubuntu has no such package, only the libraries that Playwright's browser needs. Installing them may ask for a
    // password, so that happens only while some are missing.
    if (!run("npx playwright install-deps --dry-run chromium")) run("npx playwright install-deps chromium");
  }
  if (run("npx playwright install --only-shell chromium")) return "";
  console.error("\nThe journeys need Chromium: please install it, or name its file in BROWSER_PATH.");
}
