import styled from "@emotion/styled";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { titleAttributes } from "#core/text";
import { routerPush } from "#state/actions/router";
import { Button } from "#ui/buttons/Button";
import { Body1 } from "#ui/text/Typography";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { TRAVEL_DOCUMENT_OPTIONS } from "./travelDocumentOptions";
import { useGuestDocuments } from "./useGuestDocuments";

/** All kinds of documents; those that don't do for the guest or the voyage can't be pressed. */
export function TravelDocumentChooser() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { allowedCodes, steps } = useGuestDocuments();
  return (
    <OlciStepLayout {...useWizardNavigation()}>
      <OlciStepsHeader current={3} title={appMessages.travelDocument} />
      <Body1>{formatMessage(appMessages.verifyTravelDocumentSubText)}</Body1>
      <DocumentButtons>
        {TRAVEL_DOCUMENT_OPTIONS.map(({ code, name, segment }) => {
          const item = formatMessage(name);
          const isOffered = !!segment && allowedCodes.includes(code);
          const verify = formatMessage(appMessages.verifyItem, { item });
          return (
            <Button
              key={code}
              kind="SECONDARY_CTA"
              type="button"
              disabled={!isOffered}
              {...titleAttributes(isOffered ? verify : `${verify} (${formatMessage(appMessages.unavailable)})`)}
              // Some forms have only the app's own way back, which must lead here and not out of the wizard.
              onClick={() => dispatch(routerPush(`${steps}/travelDocument/${segment}`))}
            >
              {item}
            </Button>
          );
        })}
      </DocumentButtons>
    </OlciStepLayout>
  );
}

const { inactive, disabledColor } = brandTheme;
/** In one brand "inactive" is the colour of what can be pressed. */
const disabledTextColor = byBrand({ QMR: inactive, VRX: inactive, LKQ: disabledColor });

export const DocumentButtons = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  justifyItems: "center",
  gap: "0.75rem",
  // Beside those that can be pressed, one of the brand's colour would look like them.
  "& > button:disabled, & > button:disabled:hover": {
    borderColor: disabledColor,
    color: disabledTextColor,
    opacity: 1,
  },
});
