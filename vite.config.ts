import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { brandHead } from "./scripts/brandHead.ts";
import { builtBrandOnly } from "./scripts/builtBrandOnly.ts";

const fleetCode = process.env.FLEET_CODE ?? "QMR";

const titles: Record<string, string> = { QMR: "Quillmar Tidewell", VRX: "Vantrell Line Helmsight", LKQ: "Larkway" };

const pageSettings = Object.fromEntries(
  Object.entries(process.env)
    .filter(([name]) => /^VITE_(MONITORING_|TAG_MANAGER_|SHIP_BASE$|CLOUD_SERVER$)/.test(name))
    .map(([name, value]) => [name.replace("VITE_", ""), value]),
);

export default defineConfig({
  plugins: [react(), builtBrandOnly(fleetCode), brandHead(fleetCode)],
  define: {
    __FLEET_CODE__: JSON.stringify(fleetCode),
    // Only the page reads these.
    "import.meta.env.PAGE_SETTINGS": JSON.stringify(encodeURIComponent(JSON.stringify(pageSettings))),
    "import.meta.env.SCRIPT_HOSTS": JSON.stringify(process.env.SCRIPT_HOSTS ?? ""),
    "import.meta.env.APP_TITLE": JSON.stringify(titles[fleetCode]),
  },
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 1000,
    // What changes rarely keeps files of its own, which a phone has already after an update.
    rolldownOptions: {
      // Reading a value changes nothing, so what only the other brands read goes.
      treeshake: { propertyReadSideEffects: false },
      output: {
        codeSplitting: {
          groups: [
            { name: "texts", test: /src\/brand\/messages\// },
            { name: "react", test: /node_modules\/(react|react-dom|scheduler)\// },
            {
              name: "store",
              test: /node_modules\/(@reduxjs|redux|react-redux|redux-|reselect|immer|rxjs|history|react-router)/,
            },
            { name: "dates", test: /node_modules\/luxon\// },
          ],
        },
      },
    },
  },
  test: {
    include: ["src/**/*.test.{ts,tsx}", "simulator/**/*.test.ts"],
    environment: "jsdom",
    testTimeout: 20_000,
    env: { TZ: "UTC" },
  },
});
