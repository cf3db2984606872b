// A bar that leads to the unclaimed bonuses, for templates that list offers.

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ReddotInfo.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/UIComponent.h"

namespace {

class GiveawayBar : public UIComponent {
  Part<ButtonItem> giveawayButton_{this, "GiveawayButton"};
  Property<bool> isDue_{this, "due"};

  void OnCreate() override {
    OnTap(giveawayButton_, [] { LobbyScene::Instance()->OpenGiveawayWnd(); });
    Listen(ActivityData::Instance().ReddotDataChange, [this] { ShowWhetherDue(); });
    ShowWhetherDue();
  }

  // Goes by the red dots as the server sent them: a bonus still waits when its dot has been dismissed.
  void ShowWhetherDue() {
    const auto& dots = ActivityData::Instance().ReddotData;
    isDue_.Set(PlayerInformation::Instance().IsLogin() && dots && dots->GetGiveawayCount() > 0);
  }
};

}  // namespace

REGISTER_COMPONENT(GiveawayBar);
