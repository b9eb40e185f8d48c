// Builds the app and serves it together with its simulated servers.
import { spawnSync } from "node:child_process";
import { installPackages } from "./install.mjs";

installPackages();
const { status } = spawnSync("npx", ["vite", "build", "--logLevel", "warn"], { stdio: "inherit" });
if (status !== 0) process.exit(1);
// In this process, so that the servers end with it.
const { tsImport } = await import("tsx/esm/api");
await tsImport("../simulator/main.ts", import.meta.url);
