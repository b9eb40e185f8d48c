import { type ComponentType, useEffect, useState } from "react";
import { LoadingOverlay } from "./LoadingOverlay";
import { lazyChunk } from "./lazyChunk";
import { InlineRetryButton, ScreenUnavailable } from "./ScreenUnavailable";

interface LazyScreenOptions {
  /**
   * Whether the component is only part of a screen, e.g. a header. While its chunk loads, the component shows nothing.
   * If loading fails, it shows only a retry button.
   */
  isPart?: boolean;
}

/**
 * Creates a component that loads its chunk when it is first rendered, e.g.
 * `lazyScreen(() => import("./screens/SpaPage"), "SpaPage")`.
 */
export function lazyScreen<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
  { isPart = false }: LazyScreenOptions = {},
): ComponentType<Props> & { fetch: () => void } {
  const chunk = lazyChunk(async () => (await load())[name]);
  return Object.assign((props: Props) => <LazyScreen chunk={chunk} props={props} isPart={isPart} />, {
    /** Loads the chunk before the screen opens. Errors are ignored here, because the screen itself reports them. */
    fetch: () => {
      chunk.fetch().catch(() => {});
    },
  });
}

interface LazyScreenProps<Props> {
  chunk: ReturnType<typeof lazyChunk<ComponentType<Props>>>;
  props: Props;
  isPart: boolean;
}

/** Whether the server that hosts the app's chunks can be reached. */
const isServerReachable = () =>
  fetch(document.baseURI, { method: "HEAD", cache: "no-store" }).then(
    ({ ok }) => ok,
    () => false,
  );

/** Loads a screen's chunk when the screen opens. After a failure, `retry` loads the chunk again. */
function useLoadChunk<Props>(chunk: LazyScreenProps<Props>["chunk"]) {
  const [state, setState] = useState<"loading" | "retrying" | "failed" | "ready">("loading");
  useEffect(() => {
    // Don't return early if the chunk has already loaded. The screen appears only when `state` changes.
    if (state === "ready" || state === "failed") return;
    let isMounted = true;
    const handleLoadError = async () => {
      // If a retry fails although the server can be reached, a new version of the app has replaced the chunk, or the
      // browser has cached the failure. In both cases, only a reload helps.
      const needsReload = state === "retrying" && (await isServerReachable());
      // The guest may have opened another page in the meantime. A reload would interrupt what they do there.
      if (!isMounted) return;
      if (needsReload) location.reload();
      else setState("failed");
    };
    chunk.fetch().then(() => isMounted && setState("ready"), handleLoadError);
    return () => {
      isMounted = false;
    };
  }, [chunk, state]);
  return { hasFailed: state === "failed", retry: () => setState("retrying") };
}

function LazyScreen<Props extends object>({ chunk, props, isPart }: LazyScreenProps<Props>) {
  const { hasFailed, retry } = useLoadChunk(chunk);
  const { module: Screen } = chunk;
  if (Screen) return <Screen {...props} />;
  if (hasFailed) return isPart ? <InlineRetryButton onRetry={retry} /> : <ScreenUnavailable onRetry={retry} />;
  return isPart ? null : <LoadingOverlay display />;
}
