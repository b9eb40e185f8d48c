import styled from "@emotion/styled";
import { type ElementType, Fragment, type ReactNode, useMemo } from "react";
import { Body2 } from "#ui/text/Typography";

const DROPPED_TAGS = ["SCRIPT", "STYLE"];

const LineBreak = () => <br />;
const ListItem = styled.div({ display: "list-item", marginLeft: "1.25em" });

/** Components for the supported HTML elements. Other elements are replaced by their text. */
const COMPONENTS_BY_TAG: Record<string, ElementType | undefined> = {
  P: Body2,
  STRONG: "b",
  BR: LineBreak,
  DIV: "div",
  LI: ListItem,
};

const toReactNodes = (nodes: NodeListOf<ChildNode>): ReactNode[] =>
  [...nodes].map((node, index) => {
    if (node.nodeType === Node.TEXT_NODE) return node.textContent;
    if (node.nodeType !== Node.ELEMENT_NODE || DROPPED_TAGS.includes(node.nodeName)) return null;
    const Component = COMPONENTS_BY_TAG[node.nodeName] ?? Fragment;
    // biome-ignore lint/suspicious/noArrayIndexKey: the order of the nodes never changes
    return <Component key={index}>{toReactNodes(node.childNodes)}</Component>;
  });

/**
 * Renders HTML from the content service, keeping only its lines, lists and bold text. `DOMParser` runs no scripts and
 * loads no resources.
 */
export function Cruise101RichText({ content = "" }: { content?: string }) {
  const elements = useMemo(
    () => toReactNodes(new DOMParser().parseFromString(content, "text/html").body.childNodes),
    [content],
  );
  return content && <Body2 component="div">{elements}</Body2>;
}
