import type { ContentPage, ContentPageLink } from "#state/shapes/content";

export interface ContentTemplateProps {
  page: ContentPage;
  onLink: (link: ContentPageLink) => void;
}
