interface LazyScript<Module> {
  /** The chunk's module, once it has loaded. */
  module?: Module;
  /** Loads the chunk. After a failure, the next call tries again. */
  fetch(): Promise<Module>;
}

const unfetchedScripts = new Set<LazyScript<unknown>>();

/**
 * Returns a loader for a chunk that the first screen doesn't need, e.g. `lazyScript(() => import("./sanitizeHtml"))`.
 */
export function lazyScript<Module>(load: () => Promise<Module>) {
  let pendingFetch: Promise<Module> | undefined;
  const script: LazyScript<Module> = {
    fetch: () => {
      pendingFetch ??= load().then(
        (module) => {
          unfetchedScripts.delete(script);
          script.module = module;
          return module;
        },
        (error) => {
          pendingFetch = undefined;
          throw error;
        },
      );
      return pendingFetch;
    },
  };
  unfetchedScripts.add(script);
  return script;
}

/** Resolves when the browser is idle, or after 200 ms if the browser doesn't report idle time. */
export const waitForIdle = () =>
  new Promise<unknown>((resolve) => {
    if ("requestIdleCallback" in window) requestIdleCallback(resolve);
    else setTimeout(resolve, 200);
  });

/** Loads all remaining chunks one by one while the browser is idle, so that every screen also opens offline. */
export async function fetchScriptsWhenIdle() {
  for (const script of unfetchedScripts) {
    await waitForIdle();
    // Ignore errors, because the chunk is loaded again when it is needed.
    await script.fetch().catch(() => {});
  }
}
