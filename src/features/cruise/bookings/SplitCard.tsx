import styled from "@emotion/styled";
import type { ElementType, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { BaseCard } from "#ui/cards/BaseCard";
import { type Banner, CardBanner } from "#ui/cards/CardBanner";

interface Props {
  banner?: Banner;
  /** HTML element or component for the banner's label. */
  component?: ElementType;
  upper: ReactNode;
  lower: ReactNode;
}

const { insetBorderColor, white } = brandTheme;

const Outer = styled(BaseCard)({ margin: "1rem 0", textAlign: "center", overflow: "visible" });

const Part = styled.div({
  "& > div": { border: "1px solid", padding: "16px" },
  "&:nth-last-of-type(2)": {
    background: white,
    padding: "8px 8px 0",
    borderRadius: "4px 4px 0 0",
    "& > div": { borderColor: insetBorderColor, borderBottom: "none", paddingTop: "1.5rem" },
  },
  "&:last-of-type": {
    background: insetBorderColor,
    padding: "0 8px 8px",
    borderRadius: "0 0 4px 4px",
    "& > div": { borderColor: white, borderTop: "none" },
  },
});

/** Card with two parts in different colors. */
export const SplitCard = ({ banner, component, upper, lower }: Props) => (
  <Outer>
    {banner && <CardBanner {...banner} component={component} />}
    <Part>
      <div>{upper}</div>
    </Part>
    <Part>
      <div>{lower}</div>
    </Part>
  </Outer>
);
