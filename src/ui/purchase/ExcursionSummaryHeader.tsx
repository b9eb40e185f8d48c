import type { ReactNode } from "react";
import { ShoreExcursionsIcon } from "../icons/ShoreExcursionsIcon";
import { Body2 } from "../text/Typography";
import { BadgedSummary } from "./BadgedSummary";

export const ExcursionSummaryHeader = ({ header, title }: Record<"header" | "title", ReactNode>) => (
  <BadgedSummary icon={<ShoreExcursionsIcon />} header={header}>
    <Body2 color="secondary" textTransform="uppercase">
      {title}
    </Body2>
  </BadgedSummary>
);
