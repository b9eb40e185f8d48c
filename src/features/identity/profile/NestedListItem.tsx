import styled from "@emotion/styled";
import { Children, type ReactNode, useId } from "react";
import { Accordion } from "#ui/lists/Accordion";

interface Props {
  title: string;
  open: boolean;
  onClick: () => void;
  /** Without them nothing is drawn, not even the title. */
  children?: ReactNode;
}

/** A row of the profile that opens on what it is about. */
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
