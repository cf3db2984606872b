#pragma once

// The base of every full-screen window: it knows the canvases that the window is drawn on and puts them on
// one drawing layer, so that windows opened later cover windows opened earlier.

#include "engine/scene/CanvasItem.h"
#include "ui/UIComponent.h"

class BaseCanvasWnd : public ClosableComponent {
 public:
  Part<ButtonItem> BackBtn{this, "BackButton", Optional};
  // Gathered by the first SetLayer: the window's own canvas first, then the active ones inside.
  std::vector<QPointer<CanvasItem>> CanvasList;

  // Sets the order in which the window is drawn. A window with one canvas takes the number as it is; one with
  // several adds it to theirs, so that they keep their order among each other.
  void SetLayer(int sortingOrder);

  // Called by the back button and by the swipe.
  virtual void ClickCloseBtn() { Close(); }
  // Whether the window is the page of this offer. It is then kept, with all that the player has typed there.
  virtual bool ShowsOffer(const QString& /*activityId*/) const { return false; }

 protected:
  enum class Swipe { GoesBack, StaysWithPage, NotTaken };

  // Stores the action and lets button and swipe lead back. Call it before the first wait.
  void BindBack(Action closeAction, Swipe swipe = Swipe::GoesBack);

 private:
  bool isBackBound_ = false;
};
