declare global {
  interface Window {
    /** What tests and the diagnostics reach from outside of the app. */
    testHooks?: Record<string, unknown>;
  }
}

export function registerTestHook(name: string, hook: unknown) {
  window.testHooks = { ...window.testHooks, [name]: hook };
}
