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

  // One canvas takes the order; several keep theirs relative to each other by adding it.
  void SetLayer(int sortingOrder);

  // For the back button and the swipe.
  virtual void ClickCloseBtn() { Close(); }
  // Whether it is that offer's page, with all that the player has typed there.
  virtual bool ShowsOffer(const QString& /*activityId*/) const { return false; }

 protected:
  enum class Swipe { GoesBack, StaysWithPage, NotTaken };

  // Stores the action and lets button and swipe lead back. Call it before the first wait.
  void BindBack(Action closeAction, Swipe swipe = Swipe::GoesBack);

 private:
  bool isBackBound_ = false;
};
