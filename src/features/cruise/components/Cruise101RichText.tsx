import { Fragment, type ReactNode, useMemo } from "react";
import { Body2 } from "#ui/text/Typography";

const DROPPED = ["SCRIPT", "STYLE"];

/** Paragraphs and what is strong in them stay; of all else the words alone. */
function rebuild(nodes: NodeListOf<ChildNode>): ReactNode[] {
  return [...nodes].map((node, index) => {
    if (node.nodeType === Node.TEXT_NODE) return node.textContent;
    if (node.nodeType !== Node.ELEMENT_NODE || DROPPED.includes(node.nodeName)) return null;
    const children = rebuild(node.childNodes);
    // biome-ignore lint/suspicious/noArrayIndexKey: an element is its place
    if (node.nodeName === "P") return <Body2 key={index}>{children}</Body2>;
    // biome-ignore lint/suspicious/noArrayIndexKey: an element is its place
    if (node.nodeName === "STRONG") return <b key={index}>{children}</b>;
    // biome-ignore lint/suspicious/noArrayIndexKey: an element is its place
    return <Fragment key={index}>{children}</Fragment>;
  });
}

/** The editors' HTML without its markup. What is parsed here runs nothing and loads nothing. */
export function Cruise101RichText({ content = "" }: { content?: string }) {
  const elements = useMemo(
    () => rebuild(new DOMParser().parseFromString(content, "text/html").body.childNodes),
    [content],
  );
  return content && <Body2 component="div">{elements}</Body2>;
}
