// Builds the app and serves it together with the simulated servers.
import { installPackages, run } from "./install.mjs";

installPackages();
if (!run("npx vite build --logLevel warn")) process.exit(1);
// Run the servers in this process so that they end with it.
const { tsImport } = await import("tsx/esm/api");
await tsImport("../simulator/main.ts", import.meta.url);
