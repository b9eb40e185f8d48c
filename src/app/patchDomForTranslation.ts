/**
 * Lets React update a page that the browser has translated. A translation replaces the page's text nodes. React would
 * then update nodes that are no longer on the page, or fail to remove them. So before React changes an element, this
 * patch restores the element's original nodes. The browser then translates the element again.
 */
export function patchDomForTranslation() {
  /** Changes that the browser has made to each element's children since the app last changed them, oldest first. */
  const changesByElement = new WeakMap<Node, MutationRecord[]>();
  /** Maps each text node that the browser has removed to its original parent. */
  const originalParents = new WeakMap<Node, Node>();
  /** Elements from which the browser has removed text, i.e. translated elements. Only their children are restored. */
  const parentsMissingText = new WeakSet<Node>();
  /**
   * Some browsers translate with the page's own DOM functions. They insert a `font` element first. All changes from
   * then until the end of the task belong to the translation.
   */
  let isTranslating = false;

  const recordChanges = (records: MutationRecord[]) => {
    for (const record of records) {
      const { target, removedNodes } = record;
      const earlier = changesByElement.get(target);
      if (earlier) earlier.push(record);
      else changesByElement.set(target, [record]);
      for (const node of removedNodes) {
        if (node.nodeName !== "#text") continue;
        originalParents.set(node, target);
        parentsMissingText.add(target);
      }
    }
  };
  const observer = new MutationObserver(recordChanges);
  observer.observe(document.body, { childList: true, subtree: true });

  const { appendChild, insertBefore, removeChild } = Node.prototype;

  const restoreChildren = (element: Node) => {
    if (parentsMissingText.delete(element)) {
      for (const { addedNodes, removedNodes, nextSibling } of changesByElement.get(element)?.reverse() ?? []) {
        for (const node of addedNodes) if (node.parentNode === element) removeChild.call(element, node);
        const next = nextSibling?.parentNode === element ? nextSibling : null;
        for (const node of removedNodes) insertBefore.call(element, node, next);
      }
    }
    changesByElement.delete(element);
  };

  /** Restores the original nodes, and then applies the app's change. */
  const applyToOriginal = <Result>(node: Node, applyChange: () => Result) => {
    if (isTranslating) return applyChange();
    recordChanges(observer.takeRecords());
    // If the node is text that the translation has removed, restore the children of its original parent.
    restoreChildren(originalParents.get(node) ?? node);
    try {
      return applyChange();
    } finally {
      observer.takeRecords();
    }
  };

  Node.prototype.appendChild = function <T extends Node>(this: Node, child: T) {
    return applyToOriginal(this, () => appendChild.call(this, child) as T);
  };
  Node.prototype.insertBefore = function <T extends Node>(this: Node, child: T, next: Node | null) {
    if (child.nodeName === "FONT" && document.contains(this)) {
      isTranslating = true;
      queueMicrotask(() => {
        isTranslating = false;
      });
    }
    return applyToOriginal(this, () => insertBefore.call(this, child, next) as T);
  };
  Node.prototype.removeChild = function <T extends Node>(this: Node, child: T) {
    return applyToOriginal(this, () => removeChild.call(this, child) as T);
  };
  const setters = [
    [Node.prototype, "nodeValue"],
    [Node.prototype, "textContent"],
    [Element.prototype, "innerHTML"],
  ] as const;
  for (const [prototype, name] of setters) {
    const descriptor = Object.getOwnPropertyDescriptor(prototype, name) as PropertyDescriptor;
    Object.defineProperty(prototype, name, {
      ...descriptor,
      set(this: Node, text: string) {
        applyToOriginal(this, () => descriptor.set?.call(this, text));
      },
    });
  }
}
