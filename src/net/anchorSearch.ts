/** A search in the content service. What isn't given counts for all, the brand's own root apart. */
export interface AnchorSearchQuery {
  /** One or several roots, joined by ",". */
  root?: string;
  type?: string;
  /** Clauses joined by ",": "id:KTN", "data.active:true", … */
  query?: string;
  orderby?: string;
  offset?: number | string;
  pagesize?: number | string;
  /** Whether records come with those that they refer to. */
  hydrate?: boolean;
}
