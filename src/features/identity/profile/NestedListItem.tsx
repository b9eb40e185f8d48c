import styled from "@emotion/styled";
import { Children, type ReactNode, useId } from "react";
import { Accordion } from "#ui/lists/Accordion";

interface Props {
  title: string;
  open: boolean;
  onClick: () => void;
  /** Content of the row. Without content, the whole row is hidden. */
  children?: ReactNode;
}

/** Expandable row on the profile page. */
export function NestedListItem({ title, open, onClick, children }: Props) {
  const id = useId();
  if (Children.toArray(children).length === 0) return null;
  return (
    <Accordion
      id={id}
      dense
      divider
      headingLevel={2}
      summary={title}
      expanded={open}
      onChange={onClick}
      details={<Details>{children}</Details>}
    />
  );
}

const Details = styled.div({ display: "flow-root", position: "relative", padding: "0 1rem 1.5rem" });
