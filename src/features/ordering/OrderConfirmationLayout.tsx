import styled from "@emotion/styled";
import { type ReactNode, useEffect } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "#ui/buttons/Button";
import type { ButtonKind } from "#ui/buttons/buttonKinds";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import { CheckmarkIcon } from "#ui/icons/CheckmarkIcon";
import { PageContainer } from "#ui/layout/PageContainer";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { Body1, H1 } from "#ui/text/Typography";

interface Props {
  title: string;
  secondaryMessage: ReactNode;
  buttons: readonly { label: string; kind: ButtonKind; onClick: () => void }[];
}

/** Layout shared by the order confirmation pages. */
export function OrderConfirmationLayout({ title, secondaryMessage, buttons }: Props) {
  useEffect(() => {
    focusPageTitle();
  }, []);
  return (
    <Page>
      <Content>
        <H1 color="white" margin="0">
          {title}
        </H1>
        <Body1 color="white">{secondaryMessage}</Body1>
        <Checkmark aria-hidden>
          <CheckmarkIcon width="100%" height="100%" />
        </Checkmark>
        <Buttons>
          {buttons.map(({ label, ...button }) => (
            <Button key={label} type="button" {...button}>
              {label}
            </Button>
          ))}
        </Buttons>
      </Content>
    </Page>
  );
}

const Page = styled(PageContainer)({ background: brandTheme.primary });

const Content = styled.div({
  display: "grid",
  justifyItems: "center",
  gap: "1.5rem",
  maxWidth: "36rem",
  margin: "0 auto",
  padding: `10vh ${DEFAULT_SPACER_SIZE} 2rem`,
  textAlign: "center",
  textWrap: "balance",
});

const Checkmark = styled.div({ width: "8rem", height: "8rem", color: brandTheme.shorex.bookingConfirmation.icon });

const Buttons = styled.div({
  display: "grid",
  justifyItems: "center",
  gap: "20px",
  width: "100%",
  maxWidth: "350px",
});
