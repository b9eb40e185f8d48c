// Installs what is missing, then runs a tool: `node scripts/run.mjs [--browser] TOOL …`
import { installBrowser, installPackages, run } from "./install.mjs";

const needsBrowser = process.argv[2] === "--browser";
const [tool, ...args] = process.argv.slice(needsBrowser ? 3 : 2);

installPackages();
const browser = needsBrowser ? installBrowser() : "";
if (browser === undefined) process.exit(1);
const command = [tool, ...args.map((arg) => JSON.stringify(arg))].join(" ");
process.exit(run(command, { BROWSER_PATH: browser }) ? 0 : 1);
