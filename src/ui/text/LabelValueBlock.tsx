import type { ReactNode } from "react";
import type { TextProps } from "./Text";
import { Body2, PageTitle } from "./Typography";

interface Props {
  label: ReactNode;
  value: ReactNode;
  align?: TextProps["align"];
}

/** Label with a bold value below it. */
export const LabelValueBlock = ({ label, value, align }: Props) => (
  <div>
    <PageTitle component="p" align={align} textTransform="capitalize">
      {label}
    </PageTitle>
    <Body2 align={align} color="secondary" textTransform="capitalize" bold>
      {value}
    </Body2>
  </div>
);
