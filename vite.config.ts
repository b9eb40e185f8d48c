import react from "@vitejs/plugin-react";
import { defaultClientConditions } from "vite";
import { defineConfig } from "vitest/config";
import { addBrandHead } from "./scripts/vite/addBrandHead.ts";
import { addBrotliCopies } from "./scripts/vite/addBrotliCopies.ts";
import { addMapTiles } from "./scripts/vite/addMapTiles.ts";
import { inlineBrandValues } from "./scripts/vite/inlineBrandValues.ts";
import { inlineConstants } from "./scripts/vite/inlineConstants.ts";
import { prioritizeFirstScreen } from "./scripts/vite/prioritizeFirstScreen.ts";

const fleetCode = process.env.FLEET_CODE ?? "QMR";

const titles: Record<string, string> = { QMR: "Quillmar Tidewell", VRX: "Vantrell Line Helmsight", LKQ: "Larkway" };

const pageSettings = Object.fromEntries(
  Object.entries(process.env)
    .filter(([name]) => /^VITE_(MONITORING_|TAG_MANAGER_|SHIP_BASE$|CLOUD_SERVER$)/.test(name))
    .map(([name, value]) => [name.replace("VITE_", ""), value]),
);

export default defineConfig({
  plugins: [
    react(),
    inlineConstants(fleetCode),
    inlineBrandValues(fleetCode),
    addBrandHead(fleetCode),
    prioritizeFirstScreen,
    addMapTiles(),
    addBrotliCopies,
  ],
  define: {
    __FLEET_CODE__: JSON.stringify(fleetCode),
    // Only the page reads these.
    "import.meta.env.PAGE_SETTINGS": JSON.stringify(encodeURIComponent(JSON.stringify(pageSettings))),
    "import.meta.env.SCRIPT_HOSTS": JSON.stringify(process.env.SCRIPT_HOSTS ?? ""),
    "import.meta.env.APP_TITLE": JSON.stringify(titles[fleetCode]),
  },
  resolve: {
    // The streams' library in today's language; its default is that of 2009.
    conditions: ["es2015", ...defaultClientConditions],
  },
  build: {
    target: ["ios16", "chrome109"],
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // Packing takes its time.
      checks: { pluginTimings: false },
      treeshake: {
        // Reading a value changes nothing, so what only the other brands read goes.
        propertyReadSideEffects: false,
        // Nor does making one of these, so those that nobody uses go.
        manualPureFunctions: ["styled", "createAction", "createFlatAction", "createSelector"],
      },
      output: {
        codeSplitting: {
          // The first screen comes in two files: few requests on a slow line, and after an update a phone has the
          // libraries already.
          groups: [
            { name: "libraries", test: /node_modules\//, tags: ["$initial"] },
            { name: "app", tags: ["$initial"] },
            // What comes next does so in one piece, too: the sign-in, which waits for nothing else, the work behind the
            // first screen, then a guest's home.
            // The editors' texts and the frame's menu and dialogs come with that work: a browser never asks again for a
            // script that was lost once.
            { name: "signIn", test: /identity\/signIn\/LoginPage\.tsx$/ },
            { name: "epics", test: /src\/app\/epics\.ts$|\/FrameOverlays\.tsx$|\/sanitizeHtml\.ts$|\/dompurify\// },
            { name: "home", test: /cruise\/home\/HomeV2Content\.tsx$/ },
            // What several screens share, one script for each folder of the kit: a screen brings what it needs.
            {
              name: (path: string) => /(\w+)\/[^/]+$/.exec(path)?.[1] ?? "kit",
              debugName: "kit",
              test: /src\/ui\//,
              minShareCount: 2,
            },
          ],
        },
      },
    },
  },
  server: {
    // The simulated servers of `npm start`, and the map of its build.
    proxy: {
      "^/(config$|simulator|w/|maptiles/)": { target: `http://localhost:${process.env.PORT ?? 4600}`, ws: true },
    },
  },
  test: {
    include: ["src/**/*.test.{ts,tsx}", "{scripts,simulator}/**/*.test.ts"],
    environment: "jsdom",
    testTimeout: 20_000,
    env: { TZ: "UTC" },
    // From Node 25 on its own storage, which keeps nothing, would stand in the place of the page's.
    execArgv: ["--no-experimental-webstorage"].filter((flag) => process.allowedNodeEnvironmentFlags.has(flag)),
  },
});
