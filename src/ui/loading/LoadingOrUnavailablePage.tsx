import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { useIsWaitingFor } from "../hooks/useIsWaitingFor";
import { PageContainer } from "../layout/PageContainer";
import { PageMessage } from "../layout/PageMessage";
import { LoadingOverlay } from "./LoadingOverlay";

interface Props {
  /** The fetches that may still bring it, as `app.waiting` names them. */
  fetches: readonly string[];
  /** The way to what there is instead. */
  action?: ReactNode;
}

/** In place of a page whose subject hasn't come yet, or isn't there. */
export function LoadingOrUnavailablePage({ fetches, action }: Props) {
  const { formatMessage } = useIntl();
  const isLoading = useIsWaitingFor(fetches);
  return (
    <PageContainer>
      <LoadingOverlay display={isLoading} />
      {!isLoading && <PageMessage title={formatMessage(appMessages.featureUnavailable)} action={action} />}
    </PageContainer>
  );
}
