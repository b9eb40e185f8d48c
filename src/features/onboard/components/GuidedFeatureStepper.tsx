import styled from "@emotion/styled";
import { useState } from "react";
import { logoImages } from "#brand/images/logoImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { ContentPage, ContentPageLink } from "#state/shapes/content";
import { Button } from "#ui/buttons/Button";
import { BackArrowIcon } from "#ui/icons/BackArrowIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { HeaderBar } from "#ui/layout/HeaderBar";
import { Carousel } from "#ui/lists/Carousel";
import { safeAreaInsets } from "#ui/media/safeAreaInsets";
import { StepDots } from "#ui/navigation/StepDots";
import { GuideTemplate } from "./GuideTemplate";

interface Props {
  pages: readonly ContentPage[];
  onLink: (link: ContentPageLink) => void;
  onClose: () => void;
}

/** The pages of a guide one after the other, over the whole screen. */
export function GuidedFeatureStepper({ pages, onLink, onClose }: Props) {
  const { formatMessage } = useIntl();
  const [chosenStep, setStep] = useState(0);
  // The pages may have become fewer while the guide was open.
  const step = Math.max(0, Math.min(chosenStep, pages.length - 1));
  return (
    <Screen>
      <HeaderBar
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
        center={
          <Logo
            src={logoImages.white}
            alt={`${formatMessage(appMessages.brand)} ${formatMessage(appMessages.homePage)}`}
          />
        }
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
          <Page key={page.id} inert={index !== step}>
            <GuideTemplate page={page} onLink={onLink} />
          </Page>
        ))}
      </Pages>
      {step < pages.length - 1 && (
        <Next kind="PRIMARY_CTA" type="button" onClick={() => setStep(step + 1)}>
          {formatMessage(appMessages.next)}
        </Next>
      )}
    </Screen>
  );
}

const Screen = styled.div({
  display: "grid",
  gridTemplateRows: "auto auto 1fr auto",
  width: "100vw",
  height: ["100vh", "100dvh"],
});

const IconButton = styled(Button)({ display: "grid", placeItems: "center", width: "44px", height: "44px" });

const Logo = styled.img({ width: "156px", maxHeight: "2.7em" });

const Dots = styled.div({ width: "75%", maxWidth: "320px", margin: "1.25rem auto 0.5rem" });

const Pages = styled(Carousel)({ minHeight: 0, "& > *": { height: "100%" } });

const Page = styled.div({
  boxSizing: "border-box",
  width: "100vw",
  height: "100%",
  overflowY: "auto",
  padding: `0 ${safeAreaInsets.right} 0 ${safeAreaInsets.left}`,
  "& > *": { maxWidth: "40rem", margin: "0 auto" },
});

const { tablet } = brandTheme.devices;

/** A bar at the edge of a phone, a button on wider screens. */
const Next = styled(Button)({
  [`@media ${tablet}`]: { margin: `1rem auto calc(2rem + ${safeAreaInsets.bottom})` },
  [`@media not all and ${tablet}`]: {
    minHeight: `calc(3.5rem + ${safeAreaInsets.bottom})`,
    paddingBottom: safeAreaInsets.bottom,
    borderRadius: 0,
  },
});
