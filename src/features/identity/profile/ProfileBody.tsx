import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { backgroundImages } from "#brand/images/backgroundImages";
import { appMessages } from "#brand/messages/appMessages";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { selectCurrentUser, selectUser } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { Button } from "#ui/buttons/Button";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { CoverImage } from "#ui/images/CoverImage";
import { ContentWidth } from "#ui/layout/columns";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { footerLogoOverlap } from "#ui/styles/footerLogoOverlap";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { ContactInfoAccordion } from "./ContactInfoAccordion";
import { CruiseCreditsAndDeposits } from "./CruiseCreditsAndDeposits";
import { EmergencyContactAccordion } from "./EmergencyContactAccordion";
import { ProfileCardContainer } from "./ProfileCardContainer";
import { SecurityAccordion } from "./SecurityAccordion";

/** LKQ doesn't offer credits for another cruise. */
const brandHasCruiseCredits = byBrand({ QMR: true, VRX: true });

/** The servers don't provide emergency contacts yet, so the section starts empty. */
const EMPTY_EMERGENCY_CONTACT = {
  address: { addressLine1: "", addressLine2: "", city: "", country: "", state: "", zip: "" },
  contactName: "",
  email: "",
  phoneNumber: "",
  relationship: "",
};

/** Profile page with the guest's personal data, expandable sections and a logout button. */
export function ProfileBody() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.profile), formatMessage(appMessages.myAccount));
  const navigate = useNavigate();
  const { details } = useSelector(selectUser);
  const currentUser = useSelector(selectCurrentUser);
  const { EMERGENCY_CONTACT_MY_ACCOUNT } = useSelector(selectFeatureFlags);
  const hasUserDetails = !!details && Object.keys(details).length > 0;
  return (
    <PageContainer>
      <HiddenPageHeading>{formatMessage(appMessages.profile)}</HiddenPageHeading>
      <LoadingOverlay display={!hasUserDetails} />
      {hasUserDetails && (
        <>
          <CoverImage src={backgroundImages.background} alt="" />
          <OverlappingCard>
            <ProfileCardContainer guest={details} memberLevel={currentUser?.loyaltyLevel} />
          </OverlappingCard>
          <Rows>
            <ContactInfoAccordion />
            {brandHasCruiseCredits && <CruiseCreditsAndDeposits />}
            <SecurityAccordion />
            {EMERGENCY_CONTACT_MY_ACCOUNT && <EmergencyContactAccordion contact={EMPTY_EMERGENCY_CONTACT} />}
            <Button kind="secondary_text" type="button" onClick={() => navigate("/logout", { replace: true })}>
              <FormattedMessage {...appMessages.logOut} />
            </Button>
          </Rows>
        </>
      )}
    </PageContainer>
  );
}

const OverlappingCard = styled.div({ position: "relative", marginTop: "-5rem" });

/** This padding aligns the row labels with the rest of the page. */
const Rows = styled(ContentWidth)({ boxSizing: "border-box", padding: `0 0.5rem calc(1rem + ${footerLogoOverlap})` });
