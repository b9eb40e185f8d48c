declare global {
  interface Window {
    /** Functions and objects that tests and the diagnostics page can access through `window`. */
    testHooks?: Record<string, unknown>;
  }
}

export function registerTestHook(name: string, hook: unknown) {
  window.testHooks = { ...window.testHooks, [name]: hook };
}
