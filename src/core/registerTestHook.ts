declare global {
  interface Window {
    /** Functions and objects that the app exposes to browser tests. */
    testHooks?: Record<string, unknown>;
  }
}

export function registerTestHook(name: string, hook: unknown) {
  window.testHooks = { ...window.testHooks, [name]: hook };
}
