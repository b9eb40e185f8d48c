import { type ElementType, Fragment, type ReactNode, useMemo } from "react";
import { Body2 } from "#ui/text/Typography";

const DROPPED_TAGS = ["SCRIPT", "STYLE"];

/** Paragraphs and what is strong in them stay; of all else the words alone. */
const COMPONENTS_BY_TAG: Record<string, ElementType | undefined> = { P: Body2, STRONG: "b" };

const toReactNodes = (nodes: NodeListOf<ChildNode>): ReactNode[] =>
  [...nodes].map((node, index) => {
    if (node.nodeType === Node.TEXT_NODE) return node.textContent;
    if (node.nodeType !== Node.ELEMENT_NODE || DROPPED_TAGS.includes(node.nodeName)) return null;
    const Component = COMPONENTS_BY_TAG[node.nodeName] ?? Fragment;
    // biome-ignore lint/suspicious/noArrayIndexKey: an element is its place
    return <Component key={index}>{toReactNodes(node.childNodes)}</Component>;
  });

/** The editors' HTML without its markup. What is parsed here runs nothing and loads nothing. */
export function Cruise101RichText({ content = "" }: { content?: string }) {
  const elements = useMemo(
    () => toReactNodes(new DOMParser().parseFromString(content, "text/html").body.childNodes),
    [content],
  );
  return content && <Body2 component="div">{elements}</Body2>;
}
