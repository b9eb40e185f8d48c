import { spawnSync } from "node:child_process";
import { existsSync, statSync } from "node:fs";
import { delimiter, join } from "node:path";

const installed = "node_modules/.package-lock.json";

/** Runs a command and returns whether it succeeded. Uses a shell, because npm and npx are scripts on Windows. */
export const run = (command, env) =>
  spawnSync(command, { stdio: "inherit", shell: true, env: { ...process.env, ...env } }).status === 0;

/**
 * Installs the packages if they are missing or older than the lock file. Hides npm's warnings: some packages ask for a
 * newer Node version, but the parts that are used here work without it.
 */
export function installPackages() {
  // With an older Node version, npm would silently leave out parts of some packages.
  if (!process.features.require_module) {
    console.error(`The app needs Node 20.19, 22.12 or later. This is Node ${process.version}.`);
    process.exit(1);
  }
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync("package-lock.json").mtimeMs) return;
  if (!run("npm ci --loglevel error")) process.exit(1);
}

function findProgram(...names) {
  // Skip snap packages: on Ubuntu, a browser from a snap can't access the folder that the journeys use for its profile.
  const folders = (process.env.PATH ?? "").split(delimiter).filter((folder) => !folder.startsWith("/snap/"));
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

const findBrowser = () =>
  process.env.BROWSER_PATH || findProgram("chromium-headless-shell", "chromium", "google-chrome");

/**
 * Returns the path of the browser for the journeys. If there is none, installs it with Debian's package manager or with
 * Playwright. Returns an empty string for Playwright's browser, because Playwright finds its own browser without a
 * path.
 */
export function installBrowser() {
  const found = findBrowser();
  if (found) return found;
  if (findProgram("apt-get")) {
    const apt = process.getuid() === 0 ? "apt-get" : "sudo --non-interactive apt-get";
    run(`${apt} update; ${apt} install --yes --no-install-recommends chromium-headless-shell`);
    const browser = findBrowser();
    if (browser) return browser;
    // Ubuntu doesn't have this package, so Playwright's browser is used there. It needs some system libraries.
    // Installing them may require a password, so only do that if any are missing.
    if (!run("npx playwright install-deps --dry-run chromium")) run("npx playwright install-deps chromium");
  }
  if (run("npx playwright install --only-shell chromium")) return "";
  console.error(
    "\nThe journeys need Chromium, which could not be installed. Install it, or set BROWSER_PATH to its path.",
  );
}
