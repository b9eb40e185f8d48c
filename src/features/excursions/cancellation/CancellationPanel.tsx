import type { ReactNode } from "react";
import { TimesIcon } from "#ui/icons/TimesIcon";
import { Body1, H1 } from "#ui/text/Typography";
import { OutcomePanel } from "./OutcomePanel";

export const CancellationPanel = ({ label, title }: Record<"label" | "title", ReactNode>) => (
  <OutcomePanel icon={<TimesIcon />}>
    <Body1 align="center" color="grey" textTransform="uppercase">
      {label}
    </Body1>
    <H1 align="center">{title}</H1>
  </OutcomePanel>
);
