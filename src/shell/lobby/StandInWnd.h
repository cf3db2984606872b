#pragma once

// Stands in for every window that has no screen of its own yet: it says its name and leads back.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextItem.h"
#include "ui/BaseCanvasWnd.h"

class StandInWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> TitleText{this, "TitleText"};
  PartList<ButtonItem> BackButtons{this, "BackButton"};
  Part<ButtonItem> ConfirmButton{this, "ConfirmButton", Optional};

  // The title is the text of the key name + "Title", else the name. With a confirmAction a popup shows a
  // button that runs it and closes.
  void SetData(const QString& name, std::function<void()> closeAction,
               std::function<void()> confirmAction = {});

 protected:
  void OnDestroy() override;

 private:
  std::vector<Subscription> clicks_;
};
