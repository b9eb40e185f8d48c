import {
  type CSSProperties,
  type ElementType,
  type HTMLAttributes,
  type MouseEvent,
  useEffect,
  useMemo,
  useState,
} from "react";
import { useLinkHandler } from "../hooks/useLinkHandler";
import { lazyChunk } from "../loading/lazyChunk";
import type { TextProps } from "./Text";

type ElementAttributes = Omit<HTMLAttributes<HTMLElement>, "children" | "dangerouslySetInnerHTML">;

interface Props extends Omit<TextProps, "component" | keyof HTMLAttributes<HTMLElement>>, ElementAttributes {
  /** HTML from a server or from the app's messages. */
  html?: unknown;
  /** Element or component that contains the HTML, often a text component such as `Body1`. Defaults to a div. */
  component?: ElementType;
}

const sanitizerChunk = lazyChunk(() => import("./sanitizeHtml"));

/**
 * Returns the sanitiser once its chunk has loaded. Loading errors can be ignored here. The chunk also contains the
 * epics, and `startApp` offers a reload if it fails to load.
 */
function useSanitizer(isNeeded: boolean) {
  const [sanitizer, setSanitizer] = useState(sanitizerChunk.module);
  useEffect(() => {
    if (!isNeeded || sanitizer) return;
    let isMounted = true;
    sanitizerChunk.fetch().then(
      (module) => isMounted && setSanitizer(module),
      () => {},
    );
    return () => {
      isMounted = false;
    };
  }, [isNeeded, sanitizer]);
  return sanitizer;
}

/** Scrolls to the target of a link within the page. Also focuses it so that screen readers continue from there. */
function jumpToElement(id: string) {
  const target = document.getElementById(id);
  if (!target) return;
  if (target.tabIndex < 0) target.tabIndex = -1;
  target.focus({ preventScroll: true });
  target.scrollIntoView();
}

/**
 * Removes dangerous code from a server's HTML and renders the result. No other component may render a server's HTML.
 */
export function SanitizedHtml({ html, component: Component = "div", ...props }: Props) {
  const text = html ? String(html) : "";
  const isPlainText = !/[<&]/.test(text);
  const sanitizer = useSanitizer(!isPlainText);
  const cleanHtml = useMemo(() => {
    if (isPlainText) return text;
    try {
      return sanitizer?.sanitizeHtml(text) ?? "";
    } catch (error) {
      console.error("Error sanitizing HTML:", error);
      return "";
    }
  }, [text, isPlainText, sanitizer]);

  const followLink = useLinkHandler();
  const handleClick = (event: MouseEvent<HTMLElement>) => {
    props.onClick?.(event);
    const link = (event.target as Element).closest("a")?.getAttribute("href") ?? "";
    if (event.defaultPrevented) return;
    if (link.startsWith("#")) {
      // The browser would open the same page again, without its location state and at the top.
      event.preventDefault();
      jumpToElement(link.slice(1));
      return;
    }
    // Without `preventDefault`, the phone's web view would replace the app with the linked page.
    if (followLink(link) !== false) event.preventDefault();
  };
  // `contain` keeps the content inside this element, even if the HTML has styles that position it elsewhere. This way,
  // it can't cover other parts of the app. But guests also can't scroll to content that is wider than this element, so
  // break long words, such as web addresses. For pictures, see `data-html` in `page.css`.
  const style: CSSProperties = { contain: "layout", overflowWrap: "break-word", ...props.style };
  return (
    <Component
      {...props}
      data-html
      style={style}
      onClick={handleClick}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: sanitised HTML, or text without any HTML
      dangerouslySetInnerHTML={{ __html: cleanHtml }}
    />
  );
}
