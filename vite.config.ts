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

const appTitles: Record<string, string> = { QMR: "Quillmar Tidewell", VRX: "Vantrell Line Helmsight", LKQ: "Larkway" };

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
    // Only `index.html` uses these values.
    "import.meta.env.PAGE_SETTINGS": JSON.stringify(encodeURIComponent(JSON.stringify(pageSettings))),
    "import.meta.env.SCRIPT_HOSTS": JSON.stringify(process.env.SCRIPT_HOSTS ?? ""),
    "import.meta.env.APP_TITLE": JSON.stringify(appTitles[fleetCode]),
  },
  resolve: {
    // Use the modern build of RxJS. The default build is for browsers from 2009.
    conditions: ["es2015", ...defaultClientConditions],
  },
  build: {
    target: ["ios16", "chrome109"],
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // Don't warn about slow plugins. Compressing the files takes some time.
      checks: { pluginTimings: false },
      treeshake: {
        // Reading a property has no side effects, so code that only other brands use can be removed.
        propertyReadSideEffects: false,
        // Calling these functions has no side effects either, so unused results can be removed.
        manualPureFunctions: ["styled", "createAction", "createFlatAction", "createSelector"],
      },
      output: {
        codeSplitting: {
          // The first screen loads only two chunks, because each request takes time on a slow connection. After an
          // update of the app, the libraries are often still cached.
          groups: [
            { name: "libraries", test: /node_modules\//, tags: ["$initial"] },
            { name: "app", tags: ["$initial"] },
            // The chunks that load next: the sign-in, the epics, and the home page of a signed-in guest. The chunk of
            // the epics also contains the frame's menu and dialogs, and the code that sanitises HTML. If these had
            // their own chunks and one failed to load, the browser wouldn't request it again.
            { name: "signIn", test: /identity\/signIn\/LoginPage\.tsx$/ },
            { name: "epics", test: /src\/app\/epics\.ts$|\/FrameOverlays\.tsx$|\/sanitizeHtml\.ts$|\/dompurify\// },
            { name: "home", test: /cruise\/home\/HomeV2Content\.tsx$/ },
            // Components that several screens share. Each folder in `src/ui` has its own chunk so that a screen loads
            // only what it needs.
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
    // Forward these requests to `npm start`, which serves the simulated servers and the map tiles of its build.
    proxy: {
      "^/(config$|simulator|w/|maptiles/)": { target: `http://localhost:${process.env.PORT ?? 4600}`, ws: true },
    },
  },
  test: {
    include: ["src/**/*.test.{ts,tsx}", "{scripts,simulator}/**/*.test.ts"],
    environment: "jsdom",
    testTimeout: 20_000,
    env: { TZ: "UTC" },
    // Since version 25, Node.js has its own `localStorage`, which stores nothing and would replace jsdom's.
    execArgv: ["--no-experimental-webstorage"].filter((flag) => process.allowedNodeEnvironmentFlags.has(flag)),
  },
});
