import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Body1 } from "#ui/text/Typography";

export const InfoBanner = ({ info }: { info: ReactNode }) => (
  <Bar>
    <Body1 align="center" color="white">
      {info}
    </Body1>
  </Bar>
);

const Bar = styled.div({ padding: "0.75rem 1.5rem", background: brandTheme.headerBackground });
