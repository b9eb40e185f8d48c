import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { backgroundImages } from "#brand/images/backgroundImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { mainContentError } from "#state/actions/errors";
import { Button } from "../buttons/Button";
import { BaseCard } from "../cards/BaseCard";
import { BackgroundWithLogo } from "../layout/backgrounds";
import { Body1, H1 } from "../text/Typography";

/** Number of taps on the title that reveal the error message, for support staff who help the guest. */
const TAPS_TO_SHOW_ERROR = 10;

interface ErrorFallbackProps {
  error: unknown;
  /** Renders the failed components again. */
  resetErrorBoundary: () => void;
}

/** Error page that replaces the whole app after a render error. */
export function ErrorFallback({ error, resetErrorBoundary }: ErrorFallbackProps) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const tapCountRef = useRef(0);
  useEffect(() => {
    dispatch(mainContentError());
  }, [dispatch]);

  const countTap = () => {
    tapCountRef.current = (tapCountRef.current + 1) % TAPS_TO_SHOW_ERROR;
    if (tapCountRef.current === 0) window.alert(String(error));
  };
  return (
    <>
      <BackgroundWithLogo imgSrc={backgroundImages.background} />
      <CenteredOverlay>
        <CardMargin>
          <Card>
            <Column role="alert">
              <Title align="center" onClick={countTap}>
                {formatMessage(appMessages.somethingWentWrong)}
              </Title>
              <Body1 align="justify">{formatMessage(appMessages.lifeBoatMessageNew)}</Body1>
              <Body1 align="justify">{formatMessage(appMessages.lifeBoatTroubleshooting)}</Body1>
              <Button
                kind="PRIMARY_CTA"
                type="button"
                aria-label={formatMessage(appMessages.resetTryAgainAriaLabel)}
                onClick={resetErrorBoundary}
              >
                {formatMessage(appMessages.refresh)}
              </Button>
            </Column>
          </Card>
        </CardMargin>
      </CenteredOverlay>
    </>
  );
}

const { tablet } = brandTheme.devices;

const CardMargin = styled.div({
  boxSizing: "border-box",
  width: "100%",
  padding: "0 28px",
  [`@media ${tablet}`]: { padding: "0 117px" },
});

const Card = styled(BaseCard)({
  maxHeight: "90vh",
  overflowY: "auto",
  margin: "1rem 0",
  padding: "32px 24px",
  [`@media ${tablet}`]: { padding: "32px 40px" },
});

const CenteredOverlay = styled.div({
  position: "fixed",
  top: "50%",
  left: 0,
  width: "100%",
  transform: "translateY(-50%)",
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
});

const Column = styled.div({ display: "flex", flexDirection: "column", alignItems: "center", gap: "1rem" });

const Title = styled(H1)({
  "&&&": {
    maxWidth: "100%",
    overflow: "hidden",
    // Shrink the title on phones so that it fits in the card.
    fontSize: "min(1.5rem, (100vw - 104px) / 15)",
    whiteSpace: "nowrap",
    textOverflow: "ellipsis",
    [`@media ${tablet}`]: { fontSize: "2rem" },
  },
});
