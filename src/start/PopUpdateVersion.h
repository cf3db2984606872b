#pragma once

// Offers a new version of the application: forced, or deferrable with a countdown to the moment from which it
// looks forced. Who starts the download then may still cancel it and go on.

#include <functional>

#include "engine/Clock.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "localization/VersionUpdateInformation.h"

class PopUpdateVersion : public SceneComponent {
 public:
  using Action = std::function<void()>;

  Part<ButtonItem> BackgroundBtn{this, "BackgroundBtn"};
  Part<ButtonItem> ComfirmBtn{this, "ComfirmBtn"};
  Part<ButtonItem> CancelBtn{this, "CancelBtn"};
  Part<ButtonItem> EnforceBtn{this, "EnforceBtn"};
  Part<ButtonItem> CloseBtn{this, "CloseBtn"};
  Part<TextItem> TitleText{this, "TitleText"};
  Part<TextItem> CountdownText{this, "CountdownText"};
  Part<TextItem> ContentText{this, "ContentText"};

  // callBack runs when the player has put the update off or its download has ended; at once when the offer is
  // no newer than the program.
  void SetData(const VersionUpdateInformation& data, Action callBack, Action onClose);
  // Nothing in the client calls it.
  bool IsForced() const { return isForced_; }

 protected:
  void OnCreate() override;
  void OnDestroy() override { countdown_.Cancel(); }

 private:
  void Refresh();
  void Leave();
  void Download();

  VersionUpdateInformation versionInfoData_;
  Action callBack_;
  Action closeAction_;
  bool isForced_ = false;
  ClockTimer countdown_;
  std::vector<Subscription> clicks_;
};
