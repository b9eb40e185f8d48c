// Everything there is to check: types, lint, unit tests, build and journeys. Ends with the sum of it all.
import { spawnSync } from "node:child_process";
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { installBrowser, installPackages } from "./install.mjs";

const REPORTS = "test-results/reports";

let passed = 0;
let failed = 0;

/** Runs one tool. Without a report of its tests it counts as one check. */
function check(title, command, report, env) {
  console.log(`\n── ${title}`);
  const [program, ...args] = command.split(" ");
  const { status } = spawnSync(program, args, { stdio: "inherit", env: { ...process.env, ...env } });
  const sums = report?.() ?? { passed: status === 0 ? 1 : 0, failed: 0 };
  passed += sums.passed;
  // A tool that breaks off has failed, even if none of its tests did.
  failed += sums.failed || (status === 0 ? 0 : 1);
}

function readReport(name, sumsOf) {
  try {
    return sumsOf(JSON.parse(readFileSync(`${REPORTS}/${name}.json`, "utf8")));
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
check("Unit tests", `npx vitest run --reporter=dot --reporter=json --outputFile.json=${REPORTS}/unit.json`, () =>
  readReport("unit", ({ numPassedTests, numFailedTests }) => ({ passed: numPassedTests, failed: numFailedTests })),
);
check("Build", "npx vite build --logLevel warn");
if (browser) {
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
