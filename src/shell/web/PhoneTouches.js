// Tells a page that is made for phones the touches that go with the mouse: some don't hear a mouse at all.
//
// No page acts twice: as on a phone, a page that refuses a touch hears no more of the mouse until the next press, nor
// its click. And one that has taken the mouse's press for itself hears no more of the touch.
(() => {
  // A finger is never quite still, so smaller movements are none.
  const slop = 15;
  let press = null;
  let refusedAt = null;

  function drop(event) {
    event.preventDefault();
    event.stopImmediatePropagation();
  }

  function tell(type, { clientX, clientY, pageX, pageY, screenX, screenY }) {
    const { target } = press;
    const touch = new Touch({ identifier: 0, target, clientX, clientY, pageX, pageY, screenX, screenY });
    const touches = type === "touchstart" || type === "touchmove" ? [touch] : [];
    const event = new TouchEvent(type, {
      bubbles: true, cancelable: type !== "touchcancel", composed: true, view: window,
      touches, targetTouches: touches, changedTouches: [touch]
    });
    const refusers = [];
    event.preventDefault = () => {
      TouchEvent.prototype.preventDefault.call(event);
      refusers.push(event.currentTarget);
    };
    // The engine calls handlers such as ontouchstart only where there is a touch screen.
    const property = `on${type}`;
    const added = new AbortController();
    for (let node = target; node && !(property in window); node = node.parentNode ?? node.host ?? node.defaultView) {
      if (typeof node[property] !== "function")
        continue;
      node.addEventListener(type, () => node[property](event) === false && event.preventDefault(),
                            { signal: added.signal });
    }
    if (!target.dispatchEvent(event)) {
      press.isRefused = true;
      // A refusal for the whole page only keeps that from scrolling: a mouse may still select and slide there.
      const page = [window, document, document.documentElement, document.body];
      press.isPagesDrag = refusers.some(node => !page.includes(node));
    }
    added.abort();
  }

  function follow(type, event) {
    const isTaken = press.event.defaultPrevented && !press.isRefused;
    // The mouse was released where the page didn't hear it, as over an open list.
    const isLost = !(event.buttons & 1) && type === "touchmove";
    tell(isTaken || isLost ? "touchcancel" : type, event);
    if (press.isRefused)
      event.stopImmediatePropagation();
    // A drag that the page handles by itself selects no text on its way.
    if (press.isPagesDrag && type === "touchmove")
      event.preventDefault();
    if (isTaken || isLost)
      press = null;
  }

  const heard = {
    mousedown(event) {
      // A real touch sends its own touch events.
      if (event.button !== 0 || event.sourceCapabilities?.firesTouchEvents)
        return;
      if (press)
        tell("touchcancel", event);
      press = { event, target: event.composedPath()[0], hasMoved: false, isRefused: false };
      tell("touchstart", event);
      if (press.isRefused)
        drop(event);
    },
    mousemove(event) {
      if (!press)
        return;
      const { clientX, clientY } = press.event;
      press.hasMoved ||= Math.hypot(event.clientX - clientX, event.clientY - clientY) > slop;
      if (press.hasMoved)
        follow("touchmove", event);
    },
    mouseup(event) {
      if (!press || event.button !== 0)
        return;
      follow("touchend", event);
      if (press?.isRefused) {
        refusedAt = event.timeStamp;
        // The document hears of the release all the same, to end what the mouse's press has begun.
        if (!press.event.defaultPrevented)
          document.dispatchEvent(new MouseEvent("mouseup", event));
      }
      press = null;
    },
    // The touches move even what the page has made draggable.
    dragstart(event) {
      if (press)
        event.preventDefault();
    },
    click(event) {
      if (event.timeStamp === refusedAt)
        drop(event);
    }
  };
  heard.dblclick = heard.click;

  function hear(event) {
    if (event.isTrusted)
      heard[event.type](event);
  }
  function listen() {
    for (const type in heard)
      window.addEventListener(type, hear, true);
  }
  listen();
  // A page that is written anew loses its listeners.
  new MutationObserver(listen).observe(document, { childList: true });
})();
