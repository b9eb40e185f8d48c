// Builds the app and serves it together with its simulated servers.
import { installPackages, run } from "./install.mjs";

installPackages();
if (!run("npx vite build --logLevel warn")) process.exit(1);
// In this process, so that the servers end with it.
const { tsImport } = await import("tsx/esm/api");
await tsImport("../simulator/main.ts", import.meta.url);
