import styled from "@emotion/styled";
import type { ReactNode, Ref } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "../media/cssUrl";
import { H1 } from "../text/Typography";
import { PageContainer } from "./PageContainer";
import { DEFAULT_SPACER_SIZE } from "./spacingMixin";

interface Props {
  /** Address of the picture at the top. */
  image?: string | null;
  title?: string;
  /** Above the title. */
  notice?: ReactNode;
  /** Reaches what scrolls. */
  ref?: Ref<HTMLDivElement>;
  /** `ContentSection`s. */
  children: ReactNode;
}

/** What there is to choose from, as the ship's editors arrange it: dining, orders. */
export const OrderingPageLayout = ({ image, title, notice, ref, children }: Props) => (
  <PageContainer header footer ref={ref}>
    <Picture style={{ backgroundImage: image ? cssUrl(image) : undefined }} />
    <Sections>
      {notice}
      <Title margin="0">{title}</Title>
      {children}
    </Sections>
  </PageContainer>
);

const { devices } = brandTheme;

const Picture = styled.div({
  height: "100px",
  background: `${brandTheme.insetBorderColor} center / cover`,
  [`@media ${devices.mobileL}`]: { height: "150px" },
  [`@media ${devices.tablet}`]: { height: "200px" },
});

const Sections = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  alignContent: "start",
  gap: "1.5rem",
  padding: "1.5rem 0",
});

const Title = styled(H1)({ padding: `0 ${DEFAULT_SPACER_SIZE}` });
