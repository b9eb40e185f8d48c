// Runs all checks: types, lint and unit tests, then the build and the journeys of each brand. The last line of the output
// has the totals.
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { installBrowser, installPackages, run } from "./install.mjs";

const REPORTS = "test-results/reports";

let passed = 0;
let failed = 0;

/** Runs a tool and adds its results to the totals. A tool without a test report counts as one check. */
function check(title, command, report, env) {
  console.log(`\n── ${title}`);
  const hasPassed = run(command, env);
  const totals = report?.() ?? { passed: hasPassed ? 1 : 0, failed: 0 };
  passed += totals.passed;
  // If a tool crashes, count a failure even if none of its tests failed.
  failed += totals.failed || (hasPassed ? 0 : 1);
}

function readReport(name, countResults) {
  try {
    return countResults(JSON.parse(readFileSync(`${REPORTS}/${name}.json`, "utf8")));
  } catch {
    return { passed: 0, failed: 0 };
  }
}

installPackages();
const browser = installBrowser();
rmSync(REPORTS, { recursive: true, force: true });
mkdirSync(REPORTS, { recursive: true });

check("Types", "npx tsc");
check("Lint and format", "npx biome check .");
// Hide what the app logs during tests that pass.
const unitTests = `npx vitest run --silent=passed-only --reporter=dot --reporter=json --outputFile.json=${REPORTS}/unit.json`;
check(
  "Unit tests",
  unitTests,
  () =>
    readReport("unit", ({ numPassedTests, numFailedTests }) => ({ passed: numPassedTests, failed: numFailedTests })),
  // Most rules are the same for all brands. The tests expect the texts and paths of QMR.
  { FLEET_CODE: "QMR" },
);
for (const brand of ["QMR", "VRX", "LKQ"]) {
  // The other brands have their own folders, so that `dist/` always contains the QMR build.
  const folder = brand === "QMR" ? "dist" : `test-results/${brand}`;
  const env = { FLEET_CODE: brand, BUILD_FOLDER: folder };
  check(`Build for ${brand}`, `npx vite build --logLevel warn --outDir ${folder}`, undefined, env);
  if (browser !== undefined) {
    check(
      `Journeys for ${brand}`,
      "npx playwright test --reporter=line,json",
      () => readReport(brand, ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected })),
      { ...env, BROWSER_PATH: browser, PLAYWRIGHT_JSON_OUTPUT_NAME: `${REPORTS}/${brand}.json` },
    );
  }
}
if (browser === undefined) failed += 1;

console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
