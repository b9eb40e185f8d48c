/** The classes that the style blocks of a text set in bold. */
export function findBoldClasses(html: string) {
  const cssText = [...html.matchAll(/<style\b[^>]*>([\s\S]*?)<\/style\s*>/gi)].map(([, css = ""]) => css).join("\n");
  const rules = [...cssText.matchAll(/([^{}]*)\{([^{}]*)\}/g)];
  return rules
    .filter(([, , declarations = ""]) => /font-weight\s*:\s*(bold|bolder|[789]00)\b/i.test(declarations))
    .flatMap(([, selector = ""]) => [...selector.matchAll(/\.([a-z_][\w-]*)/gi)].map(([, name = ""]) => name));
}
