/** Returns the names of the CSS classes that the HTML's `<style>` elements make bold. */
export function findBoldClasses(html: string) {
  const cssText = [...html.matchAll(/<style\b[^>]*>([\s\S]*?)<\/style\s*>/gi)].map(([, css = ""]) => css).join("\n");
  const rules = [...cssText.matchAll(/([^{}]*)\{([^{}]*)\}/g)];
  return rules
    .filter(([, , declarations = ""]) => /font-weight\s*:\s*(bold|bolder|[789]00)\b/i.test(declarations))
    .flatMap(([, selector = ""]) => [...selector.matchAll(/\.([a-z_][\w-]*)/gi)].map(([, name = ""]) => name));
}
