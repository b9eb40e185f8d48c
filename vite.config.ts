import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { brandHead } from "./scripts/brandHead.ts";
import { builtBrandOnly } from "./scripts/builtBrandOnly.ts";

const fleetCode = process.env.FLEET_CODE ?? "QMR";

export default defineConfig({
  plugins: [react(), builtBrandOnly(fleetCode), brandHead(fleetCode)],
  define: { __FLEET_CODE__: JSON.stringify(fleetCode) },
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 1000,
    // The texts change rarely, so they keep a file of their own that a phone has already.
    rolldownOptions: {
      output: { codeSplitting: { groups: [{ name: "texts", test: /src\/brand\/messages\// }] } },
    },
  },
  test: {
    include: ["src/**/*.test.{ts,tsx}", "simulator/**/*.test.ts"],
    environment: "jsdom",
    env: { TZ: "UTC" },
  },
});
