// Installs what is missing, then runs a tool: `node scripts/run.mjs [--browser] TOOL …`
import { installBrowser, installPackages, run } from "./install.mjs";

const needsBrowser = process.argv[2] === "--browser";
const [tool, ...args] = process.argv.slice(needsBrowser ? 3 : 2);

installPackages();
const browser = needsBrowser ? installBrowser() : "";
if (browser === undefined) process.exit(1);
// Use single quotes, because Unix shells expand variables inside double quotes.
const quoteArgument = (arg) =>
  process.platform === "win32" ? JSON.stringify(arg) : `'${arg.replaceAll("'", "'\\''")}'`;
const command = [tool, ...args.map(quoteArgument)].join(" ");
process.exit(run(command, { BROWSER_PATH: browser }) ? 0 : 1);
