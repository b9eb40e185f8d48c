// Everything there is to check: types, lint, unit tests, build and journeys. Ends with the sum of it all.
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { installBrowser, installPackages, run } from "./install.mjs";

const REPORTS = "test-results/reports";

let passed = 0;
let failed = 0;

/** Runs one tool. Without a report of its tests it counts as one check. */
function check(title, command, report, env) {
  console.log(`\n── ${title}`);
  const hasPassed = run(command, env);
  const sums = report?.() ?? { passed: hasPassed ? 1 : 0, failed: 0 };
  passed += sums.passed;
  // A tool that breaks off has failed, even if none of its tests did.
  failed += sums.failed || (hasPassed ? 0 : 1);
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
// What a test that passes makes the app say is no news.
const unitTests = `npx vitest run --silent=passed-only --reporter=dot --reporter=json --outputFile.json=${REPORTS}/unit.json`;
check("Unit tests", unitTests, () =>
  readReport("unit", ({ numPassedTests, numFailedTests }) => ({ passed: numPassedTests, failed: numFailedTests })),
);
check("Build", "npx vite build --logLevel warn");
if (browser !== undefined) {
  check(
    "Journeys",
    "npx playwright test --reporter=line,json",
    () => readReport("journeys", ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected })),
    { BROWSER_PATH: browser, PLAYWRIGHT_JSON_OUTPUT_NAME: `${REPORTS}/journeys.json` },
  );
} else {
  failed += 1;
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
