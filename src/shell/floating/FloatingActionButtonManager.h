#pragma once

// The group of floating buttons that the operator sets in the site's configuration. It follows the player and
// the window on top, and lives as long as the lobby.

#include "engine/Backoff.h"
#include "services/activity/offers/RedPackets.h"
#include "services/rewards/ActivityType.h"
#include "ui/UIComponent.h"
#include "ui/floating/UICollapseButtonDraggable.h"

struct PopupLayerModel;

class FloatingActionButtonManager : public UIComponent {
 public:
  // Null until the lobby has shown the buttons.
  static FloatingActionButtonManager* Instance();

  Part<UICollapseButtonDraggable> CollapseButtonDraggable{this, "CollapseButtonDraggable"};

  // Subscribes to the present lobby and to the stores, and shows the buttons.
  void Init();
  // Builds the buttons anew from what the stores hold.
  void UpdateDataCallBack();
  // Loads the packets that can be grabbed, and builds the buttons anew. Call it after a packet was grabbed.
  void RefreshPacketGrabTriggerAsync();
  // Whether a reward waits that the player has not seen.
  static bool CheckRewardReddot();

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  using Button = std::optional<UIButtonDraggableData>;

  void UpdateCollapseButtonList(const QString& fromWndName);
  void RefreshRewards();
  Task<> RefreshAfter(Task<> fetch);
  std::vector<UIButtonDraggableData> CreateCollapseButtonDataList();
  Button CreateFloatButtonData(const PopupLayerModel& popupLayer);

  // The next functions are defined in BuiltInButtons.cpp.
  Button CreateBuiltInButton(const PopupLayerModel& popupLayer);
  Button CreateRewardButton();
  Task<> OpenRewards();
  Button CreatePacketButton();
  Task<> EndPacketCountdown(PacketGrabTrigger trigger);
  Button CreateRookieButton();

  // The next three are defined in LinkButtons.cpp.
  Button CreateLinkButton(const PopupLayerModel& popupLayer);
  Button CreateActivityLink(ActivityType type, const QString& activityId);
  void OpenAgentPage();

  // These two keep windows from piling up when the player hops from button to button.
  void SwitchWndHandle(const QString& wndAssetsName);
  void IRemoveFromWnd();

  QString lastWndName_;      // the window that the last change of the stack left
  QString lastOpenWndName_;  // the one that a button opened last
  bool isOpeningRewards_ = false;
  ClockTimer firstRetry_;
  ClockTimer switch_;
  ClockTimer removal_;
  Backoff lookForPacket_{2000, 64'000};
  std::vector<Subscription> subscriptions_;
};
