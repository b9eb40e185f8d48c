import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectIsAuthenticated } from "#state/selectors/account";
import { Button } from "#ui/buttons/Button";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { feedbackReset } from "./actions";

/** Page that is shown after the feedback has been sent. */
export function FeedbackThanksPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isSignedIn = useSelector(selectIsAuthenticated);
  const title = formatMessage(appMessages.submittedFeedbackTitle);
  usePageTitle(title);
  return (
    <PageContainer>
      <PageMessage
        title={title}
        action={
          <Button kind="PRIMARY_CTA" type="button" onClick={() => dispatch(feedbackReset())}>
            {formatMessage(appMessages.submitAdditionalFeedback)}
          </Button>
        }
      >
        {formatMessage(isSignedIn ? appMessages.nonanonymousFeedbackSubmit : appMessages.anonymousFeedbackSubmit)}
      </PageMessage>
    </PageContainer>
  );
}
