import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Body1, Body2 } from "#ui/text/Typography";

export interface PassField {
  label?: string;
  /** Each element of an array is shown on its own line. */
  value: ReactNode;
  /** Whether the field fills both columns. */
  span?: boolean;
  /** Whether to draw a line below the field. */
  rule?: boolean;
}

interface Props {
  fields: readonly (PassField | null | undefined | false)[];
  /** Whether to use a larger font, for passes that are read from a distance. */
  isLarge?: boolean;
  className?: string;
}

/** Returns the lines of a field's value, without empty lines. The number 0 isn't empty. */
const getLines = (value: ReactNode) =>
  [value].flat().filter((line) => line !== undefined && line !== null && line !== "");

/** Fields of a pass or ticket, in two columns. */
export const PassFields = ({ fields, isLarge, className }: Props) => {
  const ValueText = isLarge ? Body1 : Body2;
  return (
    <Grid className={className}>
      {fields.map((field, index) => {
        if (!field) return null;
        const { label, value, span, rule } = field;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: fields keep their position on the pass
          <Cell key={index} data-span={span || undefined} data-rule={rule || undefined}>
            {label && (
              <Body2 color="primary" bold textTransform="capitalize">
                {label}
              </Body2>
            )}
            {getLines(value).map((line, lineIndex) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: lines keep their position in the field
              <ValueText key={lineIndex} component="div" color="secondary">
                {line}
              </ValueText>
            ))}
          </Cell>
        );
      })}
    </Grid>
  );
};

/** If the font is large, there is only one column. */
const Grid = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(max(7rem, 34%), 1fr))",
  gap: "1rem",
});

const Cell = styled.div({
  overflowWrap: "break-word",
  "&[data-span]": { gridColumn: "1 / -1" },
  "&[data-rule]": { paddingBottom: "1rem", borderBottom: `2px dotted ${brandTheme.gray}` },
});
