import { brandTheme } from "#brand/theme/brandTheme";
import type { TextProps } from "./Text";
import { Body3 } from "./Typography";

interface Props {
  dateTime: string;
  label?: string;
  align?: TextProps["align"];
  type?: "LIGHT" | "DARK";
}

/** Time of an event or a ticket, with an optional label before it. */
export const TimeLabel = ({ dateTime, label, align = "center", type = "LIGHT" }: Props) => (
  <div style={{ margin: brandTheme.time.margin }}>
    <Body3 align={align} color={type === "DARK" ? "black" : "light"}>
      {label && (
        <span style={{ marginRight: "0.3rem", textTransform: brandTheme.titleUppercaseTransform }}>{label}</span>
      )}
      <time>{dateTime}</time>
    </Body3>
  </div>
);
