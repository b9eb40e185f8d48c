import { useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { anchorDownloadUrl } from "#core/contentUrls";
import { openUrlOnArrival } from "#native/openInAppBrowserUrl";
import type { RootState } from "#state/RootState";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { useGoBack } from "#ui/overlays/useGoBack";
import { H1 } from "#ui/text/Typography";

/** Opens a document in the in-app browser, and immediately goes back to the previous page. */
export function IaatoDocumentPage() {
  const { id } = useParams();
  const goBack = useGoBack("/tundrel");
  const documents = useSelector((state: RootState) => state.app.iaato);
  const [name, file] = Object.entries(documents).find(([, { name }]) => name === id) ?? [];
  const hasOpenedDocumentRef = useRef(false);
  useEffect(() => {
    if (hasOpenedDocumentRef.current) return;
    hasOpenedDocumentRef.current = true;
    const address = anchorDownloadUrl(file?.path);
    if (!address || openUrlOnArrival(address)) goBack();
  }, [file, goBack]);
  return (
    <PageContainer>
      <PageColumn>
        <H1 margin="0">{name}</H1>
      </PageColumn>
    </PageContainer>
  );
}
