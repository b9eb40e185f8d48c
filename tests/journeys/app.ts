import { AxeBuilder } from "@axe-core/playwright";
import { test as base, expect, type Page } from "@playwright/test";
import type { LoggedRequest } from "../../simulator/http/requestLog";
import type { ResponseRule } from "../../simulator/http/responseRules";
import { FLEET_CODE } from "../../simulator/world/brand";
import type { WorldFields } from "../../simulator/world/World";

/** Settings of the simulated world. `now` is the ship's local time. */
export type World = Partial<WorldFields>;

export interface Guest {
  login: string;
  password: string;
  principal: string;
  firstName: string;
  role: string;
}

const HOUR_MS = 3_600_000;

/**
 * The accessibility check ignores these colors and rules, because the app's design prescribes them: the brands'
 * colors for lines, hints, credits and errors, the blue of an order's status, links that differ only in color, and a
 * page that can't be zoomed. It also ignores scrollable boxes without controls, because browsers let users scroll them
 * with the keyboard.
 */
const IGNORED_CONTRAST_COLORS: Record<string, string[]> = {
  QMR: ["#ab8d45", "#007aff"],
  VRX: ["#a3b3bb", "#1979ff", "#007aff"],
  LKQ: ["#d8666f", "#e5928d", "#74767e", "#49b28c", "#007aff"],
};
const IGNORED_AXE_RULES = ["link-in-text-block", "meta-viewport", "scrollable-region-focusable"];

const hasIgnoredColors = (found?: { fgColor?: string; bgColor?: string } | null) =>
  !!IGNORED_CONTRAST_COLORS[FLEET_CODE]?.some((color) => color === found?.fgColor || color === found?.bgColor);

const checkedPages = new Set<string>();

/**
 * Controls the app in a simulated world of its own. The page and the servers have the same time, which `pass` moves
 * forward.
 */
export class App {
  private millis = 0;
  private offsetMs = 0;
  guests: Guest[] = [];

  constructor(readonly page: Page) {}

  async open({ now = "2026-03-10T10:00:00", offsetHours = -8, ...world }: World = {}, path = "/") {
    const response = await this.page.request.post("/simulator/world", { data: { ...world, now, offsetHours } });
    expect(response.ok(), await response.text()).toBe(true);
    this.guests = (await response.json()).guests;
    this.offsetMs = offsetHours * HOUR_MS;
    this.millis = Date.parse(`${now}Z`);
    await this.startClock();
    await this.page.goto(path);
  }

  private async startClock() {
    await this.page.clock.install({ time: this.millis - this.offsetMs });
    // Playwright's clock hides errors in timers. Report them so that they fail the test.
    await this.page.addInitScript(() => {
      type Task = (...given: unknown[]) => void;
      const withErrorReport =
        (task: Task): Task =>
        (...given) => {
          try {
            task(...given);
          } catch (error) {
            reportError(error);
          }
        };
      for (const name of ["setTimeout", "setInterval", "requestAnimationFrame", "requestIdleCallback"] as const) {
        const start = window[name] as (task: Task, ...more: unknown[]) => number;
        Object.assign(window, { [name]: (task: Task, ...more: unknown[]) => start(withErrorReport(task), ...more) });
      }
    });
  }

  /** Joins the other app's world in this browser so that two guests can be on the same ship. */
  async join(other: App) {
    Object.assign(this, { guests: other.guests, millis: other.millis, offsetMs: other.offsetMs });
    const cookie = (await other.page.context().cookies()).find(({ name }) => name === "world");
    await this.startClock();
    await this.page.goto(`/simulator/join/${cookie?.value}`);
  }

  /**
   * Signs in a guest, by default the scenario's main guest. Starts from the landing page, unless the sign-in page is
   * open.
   */
  async signIn({ login, password, role } = this.guests[0] as Guest) {
    const { page } = this;
    if (new URL(page.url()).pathname !== "/login") {
      await page.getByRole("button", { name: "Log in to your account" }).click();
    }
    await page.getByRole("textbox", { name: "Email Address" }).fill(login);
    await page.getByRole("textbox", { name: "Password" }).fill(password);
    await this.checkAccessOnce();
    await page.getByRole("button", { name: "Log in", exact: true }).click();
    const homeHeading = page.getByRole("heading", { name: /^(Good |North is waiting)/ });
    await expect(role === "crew" ? page.getByText("Crew shorex") : homeHeading).toBeVisible();
    await this.checkAccessOnce();
  }

  /** Checks the accessibility of the current page, unless an earlier test has checked it while signing in. */
  private async checkAccessOnce() {
    const { pathname } = new URL(this.page.url());
    if (checkedPages.has(pathname)) return;
    checkedPages.add(pathname);
    await this.checkAccess();
  }

  /** Checks the accessibility of the current page. This also happens at the end of each test. */
  async checkAccess() {
    expect(await this.findAccessibilityProblems(), this.page.url()).toEqual([]);
  }

  /** Returns the serious accessibility problems of the current page. */
  async findAccessibilityProblems() {
    const { violations } = await new AxeBuilder({ page: this.page })
      .setLegacyMode()
      .disableRules(IGNORED_AXE_RULES)
      .analyze();
    return violations
      .filter(({ impact }) => impact === "serious" || impact === "critical")
      .flatMap(({ id, nodes }) =>
        nodes
          .filter(({ any }) => !any.some(({ data }) => hasIgnoredColors(data)))
          .map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
      );
  }

  /**
   * Moves the time forward for the page, its timers and the servers. Skips periods of more than a minute in a single
   * jump. Otherwise, timeouts would fire before the servers can respond, and the app would consider the network lost.
   */
  async pass(ms: number) {
    this.millis += ms;
    await this.change({ now: new Date(this.millis).toISOString().slice(0, 19) });
    await (ms > 60_000 ? this.page.clock.fastForward(ms) : this.page.clock.runFor(ms));
  }

  /** Closes the app and opens it again at another time. */
  async reopen(now: string, world: World = {}) {
    this.millis = Date.parse(`${now}Z`);
    await this.page.goto("about:blank");
    await this.change({ ...world, now });
    await this.page.clock.setSystemTime(this.millis - this.offsetMs);
    await this.page.goto("/");
  }

  /** Pulls the page down with a finger to reload its content. */
  pullDown = () =>
    this.page.locator("#scroll-container > *").evaluate((element) => {
      const touch = (type: string, clientY: number) => {
        const finger = new Touch({ identifier: 1, target: element, clientX: 100, clientY });
        const touches = type === "touchend" ? [] : [finger];
        element.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true, touches }));
      };
      touch("touchstart", 200);
      touch("touchmove", 230);
      touch("touchmove", 300);
      touch("touchend", 300);
    });

  change = (world: World) => this.page.request.patch("/simulator/world", { data: world });

  /** Simulates an event on the phone, e.g. a change of its network or an incoming message. */
  emit = (plugin: string, event: string, payload?: unknown) =>
    this.page.evaluate((emitted) => window.phone.emit(emitted.plugin, emitted.event, emitted.payload), {
      plugin,
      event,
      payload,
    });

  /** Returns the options of all calls that the app has made to a phone plugin. */
  phoneCalls = (plugin: string) =>
    this.page.evaluate(
      (name) => window.phone.calls.filter((call) => call.plugin === name).map(({ options }) => options),
      plugin,
    );

  /** Changes the state that is stored on the phone. The app reads it on the next start. */
  changeStored = (slice: string, fields: object) =>
    this.page.evaluate(
      ([key, change]) => {
        const stored = JSON.parse(localStorage.getItem(key) ?? "null");
        localStorage.setItem(key, JSON.stringify({ ...stored, ...change }));
      },
      [`root/${slice}`, fields] as const,
    );

  answer = (answer: ResponseRule) => this.page.request.post("/simulator/answers", { data: answer });

  /** Sends all held responses and removes the response rules. */
  release = () => this.page.request.delete("/simulator/answers");

  /** Returns the requests that the servers have received, optionally only those whose path starts with `path`. */
  async requests(path = "") {
    const response = await this.page.request.get("/simulator/requests");
    return ((await response.json()) as LoggedRequest[]).filter((request) => request.path.startsWith(path));
  }
}

export const test = base.extend<{ app: App }>({
  app: async ({ page }, use, testInfo) => {
    const app = new App(page);
    const errors: string[] = [];
    page.on("pageerror", ({ message }) => errors.push(message));
    await use(app);
    if (testInfo.status !== "passed") return;
    expect(errors).toEqual([]);
    await app.checkAccess();
  },
});

export { expect };
