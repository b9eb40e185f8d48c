import { logApp } from "#core/loggers";
import { browserPlugin } from "#native/browserPlugin";

/**
 * Resets the page's zoom after the in-app browser has closed. Otherwise, the page would keep the browser's zoom level.
 */
function resetViewport() {
  const viewport = document.querySelector<HTMLMetaElement>("meta[name=viewport]");
  if (!viewport) return;
  const { content } = viewport;
  viewport.content = "";
  requestAnimationFrame(() => {
    viewport.content = content;
    window.scrollTo(0, 0);
  });
}

/** Removes the query from a URL before it is logged, because the URLs of photo pages contain the guest's token. */
function removeQuery(url: string) {
  try {
    const { origin, pathname } = new URL(url, location.href);
    return origin + pathname;
  } catch {
    return "";
  }
}

/** Replaces `window.open` so that URLs open in the in-app browser. The new function always returns null. */
export function replaceWindowOpen() {
  if (!browserPlugin.isAvailable()) return;
  const originalWindowOpen = window.open.bind(window);

  async function openInAppBrowser(url: string, target: string, features: string) {
    let removeListener = () => {};
    try {
      const handle = await browserPlugin.addListener("browserFinished", () => {
        logApp("Browser closed, resetting viewport scale");
        resetViewport();
        removeListener();
      });
      removeListener = () => handle.remove();
    } catch (error) {
      logApp("Could not register browserFinished listener:", error);
    }
    try {
      await browserPlugin.open({ url, presentationStyle: "fullscreen" });
    } catch (error) {
      logApp("Could not open the in-app browser:", error);
      removeListener();
      originalWindowOpen(url, target, features);
    }
  }

  window.open = (url = "", target = "_blank", features = "") => {
    logApp("Opening in the in-app browser:", removeQuery(String(url)));
    openInAppBrowser(String(url), target, features);
    return null;
  };
  logApp("window.open now uses the in-app browser");
}
