/*
 * Turns link data into an opened page. LinkToPage splits by LinkType: a custom link goes to
 * OpenAddress, which needs an address and a way to open it, and an inner link goes to
 * JumpInnerPage, which picks a lobby window by target. Without a lobby LinkToPage does nothing.
 */
#include "shell/routing/JumpSpecifiedPage.h"

#include "core/common/EnumExtensions.h"
#include "services/site/AdvertisementModels.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/OutsidePage.h"
#include "ui/carousel/CarouselController.h"

namespace JumpSpecifiedPage {
namespace {

using EnumExtensions::GetEnumName;

// Subscribes while the program starts and lasts until it ends, so banner taps are followed without
// a call from elsewhere, even before there is a lobby.
const Subscription kBanners = CarouselController::AnyBannerTapped().Subscribe(
    [](const CarouselBannerUnitData& banner) { LinkToPage(JumpPageData::Of(banner)); });

void OpenAddress(const JumpPageData& data, Action callBack) {
  if (data.Link.isEmpty()) return Console::Warning(QStringLiteral("Link 是空值 : "));
  if (data.LinkOpenWay == LinkOpenWay::ThisWin)
    return LobbyScene::Instance()->OpenWebViewWndByUrl(data.Link, std::move(callBack));
  if (data.LinkOpenWay != LinkOpenWay::NewWin)
    return Console::Warning("找不到 LinkOpenWay : " + GetEnumName(data.LinkOpenWay));
  // The callback isn't passed on here, so it doesn't run for an outside page.
  OutsidePage::OpenOrHandOver(data.Link);
}

}  // namespace

// An inner link to Activity counts even without a kind or an id, as it then leads to the list.
bool LeadsSomewhere(const JumpPageData& data) {
  if (data.LinkType == LinkType::CustomLink)
    return !data.Link.isEmpty() && data.LinkOpenWay != LinkOpenWay::None;
  return data.LinkType == LinkType::InnerLink && data.LinkTarget != LinkTarget::None;
}

void LinkToPage(const JumpPageData& data, Action callBack) {
  if (!LobbyScene::Instance()) return;
  if (data.LinkType == LinkType::CustomLink) return OpenAddress(data, std::move(callBack));
  if (data.LinkType != LinkType::InnerLink)
    return Console::Warning("找不到 LinkType : " + GetEnumName(data.LinkType));
  JumpInnerPage(data.LinkTarget, data.LinkTargetType, data.LinkTargetId, std::move(callBack));
}

// Asks for a login only before the list of activities: all other openers do so themselves.
void JumpInnerPage(LinkTarget target, ActivityType targetType, const QString& targetId, Action callBack) {
  Console::Warning(QStringLiteral("JumpInnerPage %1, ActivityType : %2, targetId : %3")
                       .arg(GetEnumName(target), GetEnumName(targetType), targetId));
  // Needs a lobby, which LinkToPage has checked for; a direct caller must see to it.
  LobbyScene& lobby = *LobbyScene::Instance();
  if (target == LinkTarget::Deposit) return lobby.OpenDepositWnd(std::move(callBack));
  if (target == LinkTarget::Jackpot) return lobby.OpenJackpotWnd(std::move(callBack));
  if (target != LinkTarget::Activity) return Console::Warning("找不到 LinkTarget : " + GetEnumName(target));
  // One activity needs both kind and id. With an empty id, Wheel goes straight to the list, while
  // Profit_Loss_Week meets the login gate first.
  if (targetType != ActivityType::None && !targetId.isEmpty())
    return lobby.OpenActivityPage(targetType, targetId, std::move(callBack));

  const auto openList = [&lobby, callBack] {
    lobby.CloseLobbyHomeWnd();
    lobby.OpenActivityWnd(callBack);
  };
  if (!LobbyScene::IsRequiredLoginActivityType(targetType) || LobbyScene::PassesLoginGate(openList))
    openList();
}

}  // namespace JumpSpecifiedPage
