import { execFileSync, spawnSync } from "node:child_process";
import { existsSync, statSync } from "node:fs";
import { delimiter, join } from "node:path";

const installed = "node_modules/.package-lock.json";

/**
 * Installs the packages unless they are there as the lock file has them. No warnings: some packages ask for a later Node
 * than the parts of them that are used here.
 */
export function installPackages() {
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync("package-lock.json").mtimeMs) return;
  execFileSync("npm", ["ci", "--loglevel", "error"], { stdio: "inherit" });
}

function findBrowser() {
  const names = ["chromium-headless-shell", "chromium", "chromium-browser", "google-chrome"];
  const folders = (process.env.PATH ?? "").split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

/** The browser for the journeys. The system's package manager brings it where there is none yet. */
export function installBrowser() {
  const found = findBrowser();
  if (found) return found;
  const asRoot = process.getuid?.() === 0 ? [] : ["sudo", "--non-interactive"];
  const install = ["install", "--yes", "--no-install-recommends", "chromium-headless-shell"];
  for (const task of [["update"], install]) {
    const [program, ...args] = [...asRoot, "apt-get", ...task];
    spawnSync(program, args, { stdio: "inherit" });
  }
  const browser = findBrowser();
  if (!browser) console.error("\nThe journeys need Chromium: please install it, or put it on the PATH.");
  return browser;
}
