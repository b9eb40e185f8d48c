import { type ComponentType, useEffect, useState } from "react";
import { LoadingOverlay } from "./LoadingOverlay";
import { lazyScript } from "./lazyScript";
import { InlineRetryButton, ScreenUnavailable } from "./ScreenUnavailable";

interface LazyScreenOptions {
  /**
   * Whether the component is only a part of the screen, e.g. a header. Nothing is shown while its chunk loads, and only a
   * retry button if that fails.
   */
  isPart?: boolean;
}

/**
 * A screen whose script comes when it is first opened:
 * `lazyScreen(() => import("./screens/SpaPage"), "SpaPage")`.
 */
export function lazyScreen<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
  { isPart = false }: LazyScreenOptions = {},
): ComponentType<Props> & { fetch: () => void } {
  const script = lazyScript(async () => (await load())[name]);
  return Object.assign((props: Props) => <LazyScreen script={script} props={props} isPart={isPart} />, {
    /** For who knows that the screen will be needed soon. When it doesn't come, the screen itself says so. */
    fetch: () => {
      script.fetch().catch(() => {});
    },
  });
}

interface LazyScreenProps<Props> {
  script: ReturnType<typeof lazyScript<ComponentType<Props>>>;
  props: Props;
  isPart: boolean;
}

/** Whether the server that the scripts come from can be reached. */
const isServerReachable = () =>
  fetch(document.baseURI, { method: "HEAD", cache: "no-store" }).then(
    ({ ok }) => ok,
    () => false,
  );

function LazyScreen<Props extends object>({ script, props, isPart }: LazyScreenProps<Props>) {
  const [state, setState] = useState<"loading" | "retrying" | "failed" | "ready">("loading");
  useEffect(() => {
    // Goes on for a script that came since this was drawn, too: nothing else draws it again.
    if (state === "ready" || state === "failed") return;
    let isMounted = true;
    const handleLoadError = async () => {
      // The app was renewed meanwhile and this script is gone, or the browser remembers the first failure.
      if (state === "retrying" && (await isServerReachable())) location.reload();
      else if (isMounted) setState("failed");
    };
    script.fetch().then(() => isMounted && setState("ready"), handleLoadError);
    return () => {
      isMounted = false;
    };
  }, [script, state]);

  const { module: Screen } = script;
  if (Screen) return <Screen {...props} />;
  const retry = () => setState("retrying");
  if (state === "failed") return isPart ? <InlineRetryButton onRetry={retry} /> : <ScreenUnavailable onRetry={retry} />;
  return isPart ? null : <LoadingOverlay display />;
}
