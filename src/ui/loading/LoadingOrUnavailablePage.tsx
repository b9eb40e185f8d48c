import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { useIsWaitingFor } from "../hooks/useIsWaitingFor";
import { PageContainer } from "../layout/PageContainer";
import { PageMessage } from "../layout/PageMessage";
import { LoadingOverlay } from "./LoadingOverlay";

interface Props {
  /** The `app.waiting` identifiers of the requests that load the page's data. */
  fetches: readonly string[];
  /** Button or link below the error message. */
  action?: ReactNode;
}

/** Shows a spinner while a page's data is loading, or an error message if there is no data. */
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
