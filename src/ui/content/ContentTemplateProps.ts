import type { ContentPage, ContentPageLink } from "#state/types/content";

export interface ContentTemplateProps {
  page: ContentPage;
  onLink: (link: ContentPageLink) => void;
}
