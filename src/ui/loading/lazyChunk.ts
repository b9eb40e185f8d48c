interface LazyChunk<Module> {
  /** The chunk's module, once it has loaded. */
  module?: Module;
  /** Loads the chunk. After a failure, the next call tries again. */
  fetch(): Promise<Module>;
}

const unfetchedChunks = new Set<LazyChunk<unknown>>();

/**
 * Returns a loader for a chunk that the first screen doesn't need, e.g. `lazyChunk(() => import("./sanitizeHtml"))`.
 */
export function lazyChunk<Module>(load: () => Promise<Module>) {
  let pendingFetch: Promise<Module> | undefined;
  const chunk: LazyChunk<Module> = {
    fetch: () => {
      pendingFetch ??= load().then(
        (module) => {
          unfetchedChunks.delete(chunk);
          chunk.module = module;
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
  unfetchedChunks.add(chunk);
  return chunk;
}

/** Resolves when the browser is idle, or after 200 ms if the browser doesn't report idle time. */
export const waitForIdle = () =>
  new Promise<unknown>((resolve) => {
    if ("requestIdleCallback" in window) requestIdleCallback(resolve);
    else setTimeout(resolve, 200);
  });

/** Loads all remaining chunks one by one while the browser is idle so that every screen also opens offline. */
export async function fetchChunksWhenIdle() {
  for (const chunk of unfetchedChunks) {
    await waitForIdle();
    // Ignore errors, because the chunk is loaded again when it is needed.
    await chunk.fetch().catch(() => {});
  }
}
