// Installs what is missing, then runs a tool: `node scripts/run.mjs [--browser] TOOL …`
import { spawnSync } from "node:child_process";
import { installBrowser, installPackages } from "./install.mjs";

const needsBrowser = process.argv[2] === "--browser";
const [tool, ...args] = process.argv.slice(needsBrowser ? 3 : 2);

installPackages();
const browser = needsBrowser ? installBrowser() : "";
if (browser === undefined) process.exit(1);
const env = browser ? { BROWSER_PATH: browser, ...process.env } : process.env;
process.exit(spawnSync(tool, args, { stdio: "inherit", env }).status ?? 1);
