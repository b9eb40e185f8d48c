import styled from "@emotion/styled";
import { useEffect, useRef, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { ContentPage, ContentPageLink } from "#state/types/content";
import { Button } from "#ui/buttons/Button";
import { GuideTemplate } from "#ui/content/GuideTemplate";
import { BackArrowIcon } from "#ui/icons/BackArrowIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { WhiteLogo } from "#ui/images/WhiteLogo";
import { HeaderBar } from "#ui/layout/HeaderBar";
import { Carousel } from "#ui/lists/Carousel";
import { StepDots } from "#ui/navigation/StepDots";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";

interface Props {
  pages: readonly ContentPage[];
  onLink: (link: ContentPageLink) => void;
  onClose: () => void;
}

/** Full-screen view of a guide, with one page at a time. */
export function GuidedFeatureStepper({ pages, onLink, onClose }: Props) {
  const { formatMessage } = useIntl();
  const [selectedStep, setStep] = useState(0);
  // A reload may have reduced the number of pages while the guide was open.
  const step = Math.max(0, Math.min(selectedStep, pages.length - 1));
  const shownPage = useFocusHeadingOnStepChange(step);
  return (
    <Screen>
      <Header
        variant="header"
        left={
          <IconButton
            kind="icon"
            type="button"
            aria-label={formatMessage(appMessages.back)}
            onClick={() => (step === 0 ? onClose() : setStep(step - 1))}
          >
            <BackArrowIcon width={26} height={20} />
          </IconButton>
        }
        center={<WhiteLogo />}
        right={
          <IconButton kind="icon" type="button" aria-label={formatMessage(appMessages.close)} onClick={onClose}>
            <CloseIcon width={22} height={22} />
          </IconButton>
        }
      />
      <Dots>
        <StepDots activeStep={step + 1} steps={pages.length} />
      </Dots>
      <Pages index={step} onChange={setStep}>
        {pages.map((page, index) => (
          <Page key={page.id} ref={index === step ? shownPage : undefined} inert={index !== step}>
            <GuideTemplate page={page} onLink={onLink} />
          </Page>
        ))}
      </Pages>
      {step < pages.length - 1 && (
        <NextButton kind="PRIMARY_CTA" type="button" onClick={() => setStep(step + 1)}>
          {formatMessage(appMessages.next)}
        </NextButton>
      )}
    </Screen>
  );
}

/**
 * Moves focus to the heading when another page appears. The first page doesn't need this, because screen readers read
 * it when the dialog opens. Returns the ref for the visible page.
 */
function useFocusHeadingOnStepChange(step: number) {
  const shownPage = useRef<HTMLDivElement>(null);
  const previousStep = useRef(step);
  useEffect(() => {
    if (previousStep.current !== step) shownPage.current?.querySelector("h1")?.focus({ preventScroll: true });
    previousStep.current = step;
  }, [step]);
  return shownPage;
}

const { top, right, bottom, left } = safeAreaInsets;

/** On a phone in landscape mode, the dots and the button share a row, which leaves more space for the page. */
const LANDSCAPE_MEDIA_QUERY = "@media (max-height: 30rem) and (orientation: landscape)";

const Screen = styled.div({
  display: "grid",
  gridTemplate: "auto auto minmax(0, 1fr) auto / 100%",
  width: "100vw",
  height: ["100vh", "100dvh"],
  [LANDSCAPE_MEDIA_QUERY]: { gridTemplate: "auto auto minmax(0, 1fr) / 1fr 40% 1fr" },
});

const Header = styled(HeaderBar)({
  [LANDSCAPE_MEDIA_QUERY]: { gridColumn: "1 / -1", height: `calc(3.5rem + ${top})` },
});

const IconButton = styled(Button)({ display: "grid", placeItems: "center", width: "44px", height: "44px" });

const Dots = styled.div({
  width: "75%",
  maxWidth: "320px",
  margin: "1.25rem auto 0.5rem",
  [LANDSCAPE_MEDIA_QUERY]: { gridArea: "2 / 2", margin: "1.25rem auto" },
});

const Pages = styled(Carousel)({
  minHeight: 0,
  "& > *": { height: "100%" },
  [LANDSCAPE_MEDIA_QUERY]: { gridArea: "3 / 1 / auto / -1" },
});

const Page = styled.div({
  boxSizing: "border-box",
  width: "100vw",
  height: "100%",
  overflowY: "auto",
  padding: `0 ${right} ${bottom} ${left}`,
});

const { tablet } = brandTheme.devices;

/** Bar at the bottom edge on phones, button on wider screens. */
const NextButton = styled(Button)({
  [`@media ${tablet}`]: { margin: `1rem auto calc(2rem + ${bottom})` },
  [`@media not all and ${tablet}`]: {
    minHeight: `calc(3.5rem + ${bottom})`,
    paddingBottom: bottom,
    borderRadius: 0,
  },
  [LANDSCAPE_MEDIA_QUERY]: {
    gridArea: "2 / 3",
    placeSelf: "center end",
    width: "auto",
    minHeight: "2.5rem",
    margin: `0 calc(1.5rem + ${right}) 0 0`,
    padding: "4px 36px",
  },
});
