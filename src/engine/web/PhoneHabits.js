// Gives web pages what they expect on a phone: a link or form that asks for a window of its own takes the whole view,
// a tap can copy a text, and a swipe neither drags anything out of the page nor opens the link under it.
(() => {
  const nativeOpen = window.open;
  const open = (...wish) => nativeOpen.apply(window, wish);

  const hasFrame = (name, page = top) => {
    for (let i = 0; i < page.length; ++i) {
      // The name of a frame from another server can be read only in the page around it.
      for (const isIt of [() => page[i].name === name, () => page[name] === page[i]]) {
        try {
          if (isIt()) return true;
        } catch {}
      }
      if (hasFrame(name, page[i])) return true;
    }
    return false;
  };
  // Without a tap, or from a frame that may not lead the page, the engine decides.
  const takesView = target => {
    const isNew = /^(_blank)?$/i.test(target) || !/^_(self|parent|top)$/i.test(target) && !hasFrame(target);
    return isNew && navigator.userActivation.isActive && open("", "_top") !== null;
  };

  window.open = (address = "", target = "", ...features) => {
    if (!takesView(`${target}`)) return open(address, target, ...features);
    // A page that opens an empty window writes into it later.
    return open(`${address}` === "about:blank" ? "" : address, "_top", ...features);
  };

  const sendForm = (form, button) => {
    const [holder, name] = button?.hasAttribute("formtarget") ? [button, "formtarget"] : [form, "target"];
    const target = holder.getAttribute(name);
    const wish = target ?? document.querySelector("base[target]")?.target;
    if (!wish) return;
    // The frames of a web component aren't among the window's.
    if (form.getRootNode().querySelector(`iframe[name="${CSS.escape(wish)}"]`) || !takesView(wish)) return;
    holder.setAttribute(name, "_top");
    setTimeout(() => target === null ? holder.removeAttribute(name) : holder.setAttribute(name, target));
  };
  const onSubmit = event => sendForm(event.target, event.submitter);
  // The beginning of a swipe that would have dragged something, until the next press.
  let swipe = null;
  const onPress = () => { swipe = null; };
  // The engine would go on dragging a picture or a link after a quick swipe, and the next click would only drop it.
  // What the page itself has made draggable stays so.
  const onDragStart = event => {
    const isOfPage = node => node instanceof Element && node.matches("[draggable=true i]");
    if (event.composedPath().some(isOfPage)) return;
    event.preventDefault();
    const begun = swipe = { x: event.clientX, y: event.clientY, isAwaited: false };
    // A page that prevents the drag itself, as carousels do, may await the click that ends the swipe.
    event.preventDefault = () => { begun.isAwaited = true; };
  };
  // Where such a swipe ends on the link on which it began, a click follows. One by a key or a script has no detail.
  const onClick = event => {
    if (!swipe || !event.detail) return;
    const { x, y, isAwaited } = swipe;
    swipe = null;
    if (Math.hypot(event.clientX - x, event.clientY - y) <= 15) return;
    event.preventDefault();
    if (!isAwaited) event.stopImmediatePropagation();
  };
  const listen = () => {
    addEventListener("pointerdown", onPress, true);
    addEventListener("dragstart", onDragStart, true);
    addEventListener("click", onClick, true);
    // The page's own handlers in between may keep the event to themselves, or aim the form.
    for (const isFirst of [true, false]) addEventListener("submit", onSubmit, isFirst);
  };
  listen();
  // A page that writes itself anew loses its listeners.
  new MutationObserver(listen).observe(document, { childList: true });
  const { submit } = HTMLFormElement.prototype;
  HTMLFormElement.prototype.submit = function () {
    sendForm(this);
    submit.call(this);
  };

  // Only this way does the engine ask for a tap and for nothing else.
  if (navigator.clipboard) Clipboard.prototype.writeText = async text => {
    let isCopied = false;
    const give = event => {
      event.preventDefault();
      event.stopImmediatePropagation();
      event.clipboardData.setData("text/plain", text);
      isCopied = event.type === "copy";
    };
    const asked = ["beforecopy", "copy"];
    for (const name of asked) addEventListener(name, give, true);
    document.execCommand("copy");
    for (const name of asked) removeEventListener(name, give, true);
    if (!isCopied) throw new DOMException("Copying takes a tap.", "NotAllowedError");
  };
})();
