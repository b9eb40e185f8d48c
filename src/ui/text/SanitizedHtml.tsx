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
import { lazyScript } from "../loading/lazyScript";
import type { TextProps } from "./Text";

type ElementAttributes = Omit<HTMLAttributes<HTMLElement>, "children" | "dangerouslySetInnerHTML">;

interface Props extends Omit<TextProps, "component" | keyof HTMLAttributes<HTMLElement>>, ElementAttributes {
  /** Whatever a server or the catalogue gives; nothing shows for an empty value. */
  html?: unknown;
  /** Often a text of the kit, whose look the markup then takes. */
  component?: ElementType;
}

const sanitizerScript = lazyScript(() => import("./sanitizeHtml"));

/** The build puts the sanitiser into the script behind the first screen, without which the app doesn't go on. */
function useSanitizer(isNeeded: boolean) {
  const [loaded, setLoaded] = useState(sanitizerScript.module);
  useEffect(() => {
    if (!isNeeded || loaded) return;
    let isMounted = true;
    sanitizerScript.fetch().then(
      (module) => isMounted && setLoaded(module),
      () => {},
    );
    return () => {
      isMounted = false;
    };
  }, [isNeeded, loaded]);
  return loaded;
}

/** The only way in which markup from outside reaches the page. */
export function SanitizedHtml({ html, component: Component = "div", ...props }: Props) {
  const text = html ? String(html) : "";
  const isPlainText = !/[<&]/.test(text);
  const loaded = useSanitizer(!isPlainText);
  const cleanHtml = useMemo(() => {
    if (isPlainText) return text;
    try {
      return loaded?.sanitizeHtml(text) ?? "";
    } catch (error) {
      console.error("Error sanitizing HTML:", error);
      return "";
    }
  }, [text, isPlainText, loaded]);

  const followLink = useLinkHandler();
  const handleClick = (event: MouseEvent<HTMLElement>) => {
    props.onClick?.(event);
    const link = (event.target as Element).closest("a")?.getAttribute("href") ?? "";
    // The phone's web view would open an outside page in the place of the app.
    if (!event.defaultPrevented && followLink(link) !== false) event.preventDefault();
  };
  // Whatever position the markup's own styles ask for, it stays inside and can't lie over the app.
  const style: CSSProperties = { contain: "layout", ...props.style };
  // biome-ignore lint/security/noDangerouslySetInnerHtml: this is what the sanitiser returned, or a text without markup
  return <Component {...props} style={style} onClick={handleClick} dangerouslySetInnerHTML={{ __html: cleanHtml }} />;
}
