interface LazyScript<Module> {
  /** Once it has come. */
  module?: Module;
  /** Asks for it, again if it didn't arrive before. */
  fetch(): Promise<Module>;
}

const unfetchedScripts = new Set<LazyScript<unknown>>();

/** A script that the first screen does without: `lazyScript(() => import("./sanitizeHtml"))`. */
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

/** When the browser has drawn what there is to draw. */
export const waitForIdle = () =>
  new Promise<unknown>((resolve) => {
    if ("requestIdleCallback" in window) requestIdleCallback(resolve);
    else setTimeout(resolve, 200);
  });

/** Fetches all of them one after the other, so that everything opens without a connection, too. */
export async function fetchScriptsWhenIdle() {
  for (const script of unfetchedScripts) {
    await waitForIdle();
    // What doesn't arrive now comes when it is needed.
    await script.fetch().catch(() => {});
  }
}
