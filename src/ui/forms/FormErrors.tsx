import styled from "@emotion/styled";
import { type ReactNode, useEffect, useRef } from "react";
import { isMessage } from "#brand/messages/isMessage";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { focusRing } from "../styles/focusRing";
import { Body1, ScreenReaderOnly } from "../text/Typography";

type ErrorContent = MessageDescriptor | ReactNode;

interface FormErrorsProps {
  /** Messages by field, in display order. `args` are the values for a message's placeholders. */
  errors?: Record<string, ErrorContent | { error: ErrorContent; args?: Record<string, string | number> }>;
  /** Heading above the list. */
  label?: MessageDescriptor;
  screenReaderOnly?: boolean;
}

/** List of all errors in a long form. The first entry takes focus whenever the messages change. */
export function FormErrors({ errors = {}, label, screenReaderOnly }: FormErrorsProps) {
  const { formatMessage } = useIntl();
  const firstItemRef = useRef<HTMLLIElement>(null);
  const entries = Object.entries(errors).map(([field, entry]) => {
    const { error, args } =
      entry && typeof entry === "object" && "error" in entry ? entry : { error: entry, args: undefined };
    return [field, isMessage(error) ? formatMessage(error, args) : error] as const;
  });
  const joinedErrorTexts = entries.map(([, text]) => String(text)).join("\n");
  // biome-ignore lint/correctness/useExhaustiveDependencies: move focus only when the messages change
  useEffect(() => firstItemRef.current?.focus(), [joinedErrorTexts]);
  if (entries.length === 0) return null;

  const Block = screenReaderOnly ? ScreenReaderOnly : Body1;
  return (
    <Block component="div" color="error">
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: guests can move through the list with the Tab key */}
      {label && <p tabIndex={0}>{formatMessage(label)}</p>}
      <List>
        {entries.map(([field, text], index) => (
          <Item
            key={field}
            ref={index === 0 ? firstItemRef : undefined}
            tabIndex={0}
            aria-label={typeof text === "string" ? text : undefined}
          >
            <span aria-hidden={typeof text === "string"}>• {text}</span>
          </Item>
        ))}
      </List>
    </Block>
  );
}

const List = styled.ul({ margin: 0, padding: 0, listStyle: "none" });

const Item = styled.li({ paddingLeft: "14px", textIndent: "-10px", ...focusRing });
