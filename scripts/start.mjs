// Builds the app and serves it together with its simulated servers.
import { execFileSync } from "node:child_process";
import { installPackages } from "./install.mjs";

installPackages();
execFileSync("npx", ["vite", "build", "--logLevel", "warn"], { stdio: "inherit" });
execFileSync("npx", ["tsx", "simulator/main.ts"], { stdio: "inherit" });
