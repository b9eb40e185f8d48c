import styled from "@emotion/styled";
import { PageContainer } from "#ui/layout/PageContainer";

export const MessagesPage = styled(PageContainer)({ position: "relative", overflow: "hidden auto" });
