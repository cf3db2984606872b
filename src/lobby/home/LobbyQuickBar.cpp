/*
 * Builds the shortcuts at the head of the home page from the site's entries and the player's
 * figures. LobbyQuickBar::SetData fetches the figures, then ShowButtons turns the entries into
 * button data and spreads them over pooled units. It runs again when ReddotDataChange fires,
 * without a request of its own. Both the entries and the figures are read from shared stores, so
 * SiteData has to be there first, or the bar stays empty.
 */
#include "lobby/home/LobbyQuickBar.h"

#include "core/assets/FilePathMgr.h"
#include "data/LobbyGameListData.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/PlayerSession.h"
#include "services/activity/ActivityInfo.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/OutsidePage.h"
#include "ui/text/Money.h"

namespace {

using QuickButton = LobbyQuickBarButtonUnitData;

constexpr size_t kMostQuickButtons = 3;

Ref<MyActivityBounds> PlayerBounds() {
  const Ref<ActivityInfoData>& info = ActivityData::Instance().ActivityInfoData;
  return info ? info->MyBoundsData : nullptr;
}

ActivityData::Entry AgentActivity() {
  return ActivityData::Instance().GetActivityDataByIdFromList(
      SiteSettingData::Instance().CustomUniversalAgentActivityId);
}

void OpenAgentActivity() {
  // Looked up again at the tap, because the activity may have left the list since the button was
  // made.
  if (const auto agent = AgentActivity())
    return LobbyScene::Instance()->OpenActivityPage(agent->Type, agent->ActivityId);
  LobbyScene::Instance()->OpenActivityWnd();
}

// Takes a pointer to the member instead of its value, so the id is read at the tap. Without bounds
// the tap does nothing.
void OpenVipActivity(ActivityType type, QString MyActivityBounds::* id) {
  if (const auto bounds = PlayerBounds()) LobbyScene::Instance()->OpenActivityPage(type, (*bounds).*id);
}

// Adds an amount to the button's figures: in coins if `coins` gives their name, else in money. The name is
// empty on a site without a jackpot.
void AddGain(QuickButton& button, const Decimal& amount, const std::optional<QString>& coins = {}) {
  if (amount <= 0) return;
  const QString figure = LobbyGameListData::Instance().FormatNumberWithUnit(amount, 2, 0);
  button.Tips << '+' + (coins ? (figure + ' ' + *coins).trimmed() : Money::Signed(figure));
}

// The built-in button with that key. Absent while the player can't use it.
std::optional<QuickButton> BuiltInButton(const QString& key) {
  const Ref<ActivityInfoData>& info = ActivityData::Instance().ActivityInfoData;
  const bool hasVipClub = info && info->IsVIPActive;
  // A default object stands in for missing bounds, so the branches below need no null check.
  const MyActivityBounds bounds = PlayerBounds() ? *PlayerBounds() : MyActivityBounds();
  QuickButton button{.Key = key};
  if (key == "universal_agent" && AgentActivity()) {
    button.Name = TextOf("HomeQuickBarInvite");
    AddGain(button, bounds.RecommendExtBonus);
    button.OnClickAction = OpenAgentActivity;
  } else if (key == "vip" && hasVipClub) {
    button.Name = TextOf("HomeQuickBarVIP");
    AddGain(button, bounds.VIPWallet);
    AddGain(button, bounds.VIPJackpot, LobbyGameListData::Instance().CurrencyName);
    button.OnClickAction = [] { OpenVipActivity(ActivityType::VIP, &MyActivityBounds::VIPActivityId); };
  } else if (key == "vip_wheel" && hasVipClub && !bounds.VIPWheelId.isEmpty()) {
    button.Name = TextOf("HomeQuickBarVIPRoulette");
    if (bounds.NumberOfDraws > 0) button.Tips << "× " + bounds.NumberOfDraws.ToString();
    button.OnClickAction = [] { OpenVipActivity(ActivityType::Wheel, &MyActivityBounds::VIPWheelId); };
  } else {
    return std::nullopt;
  }
  return button;
}

void FollowQuickEntry(const QuickEntryModel& entry) {
  LobbyScene& lobby = *LobbyScene::Instance();
  // A custom link is opened here, and the next line then leaves, since it is no inner link.
  if (entry.LinkType == LinkType::CustomLink) OutsidePage::OpenOrHandOver(entry.Link);
  if (entry.LinkType != LinkType::InnerLink) return;
  if (entry.LinkTarget == LinkTarget::Jackpot) return lobby.OpenJackpotWnd();
  if (entry.LinkTarget == LinkTarget::Deposit) return lobby.OpenDepositWnd();
  if (entry.LinkTarget != LinkTarget::Activity) return;
  if (entry.LinkTargetId.isEmpty()) return lobby.OpenActivityWnd();
  lobby.OpenActivityPage(entry.LinkTargetType, entry.LinkTargetId);
}

// Entries with the same OrderNum keep the site's order. The limit counts finished buttons, not
// entries: if of five entries the second is switched off and the third is a built-in one that the
// player can't use, the first, fourth and fifth show.
std::vector<QuickButton> QuickButtonsOf(std::vector<QuickEntryModel> entries) {
  std::ranges::stable_sort(entries, {}, &QuickEntryModel::OrderNum);
  std::vector<QuickButton> buttons;
  for (const QuickEntryModel& entry : entries) {
    if (!entry.Status || buttons.size() == kMostQuickButtons) continue;
    if (!entry.IsDefault) {
      // The entry is captured as a copy, because the sorted list is gone when the button is
      // tapped.
      buttons.push_back({.BtnCoverUrl = entry.Cover, .OnClickAction = [entry] { FollowQuickEntry(entry); }});
    } else if (const auto button = BuiltInButton(entry.Key)) {
      buttons.push_back(*button);
    }
  }
  return buttons;
}

}  // namespace

REGISTER_COMPONENT(LobbyQuickBarButtonUnit);
REGISTER_COMPONENT(LobbyQuickBar);

void LobbyQuickBarButtonUnit::OnCreate() {
  OnTap(SelfButton, [this] {
    // Runs a copy, because the action may lead to a SetData that replaces data_ while it still
    // runs.
    if (const Action action = data_.OnClickAction) action();
  });
  // The figures belong to the former player, so they go at once. Name and picture stay until the
  // next SetData.
  Listen(PlayerSession::Changed(), [this] { tips_.Set({}); });
}

void LobbyQuickBarButtonUnit::SetData(const LobbyQuickBarButtonUnitData& data) {
  data_ = data;
  Object()->SetActive(true);
  key_.Set(data.Key);
  name_.Set(data.Name);
  tips_.Set(data.Tips);

  // Three cases: an address ending in ".gif", in lower case, uses GifIcon; a built-in button
  // without one shows neither picture; any other uses CustomCover.
  const bool isGif = data.BtnCoverUrl.endsWith(".gif");
  GifIcon->Object()->SetActive(isGif);
  CustomCover->setVisible(data.Key.isEmpty() && !isGif);
  const QString address =
      data.BtnCoverUrl.isEmpty() ? QString() : FilePathMgr::GetFloatButtonImaegPath(data.BtnCoverUrl);
  if (isGif) GifIcon->SetGifFromUrl(address);
  if (isGif || !data.Key.isEmpty()) return CustomCover->Clear();
  CustomCover->Load(address, {.Done = [this, address](bool isShown) {
                      // One of the site's own shortcuts has nothing but its picture, so it is
                      // hidden if that fails to load.
                      Object()->SetActive(isShown);
                      if (!isShown) Console::Error("載入快捷入口按鈕圖片錯誤 URL:" + address);
                    }});
}

void LobbyQuickBar::OnCreate() {
  // The figures also change when rewards are claimed in popups above the home page.
  Listen(ActivityData::Instance().ReddotDataChange, [this] {
    // Without shown units, as before the first SetData, a change builds nothing.
    if (Units.Count() > 0) ShowButtons();
  });
}

Task<> LobbyQuickBar::SetData() {
  const auto ticket = requests_.Begin();
  co_await Attempt("the player's activities", [] { return ActivityData::Instance().GetActivityInfo(); });
  if (ticket.IsLatest() && IsAlive()) ShowButtons();
}

void LobbyQuickBar::ShowButtons() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  const std::vector<QuickButton> buttons =
      site ? QuickButtonsOf(site->QuickEntry) : std::vector<QuickButton>();
  count_.Set(static_cast<int>(buttons.size()));
  Units.Resize(std::min(buttons.size(), kMostUnitsInARow), *UnitTemplate, UnitRoot.Get());
  // Count is the number of units shown, not of those in the pool, so the index stays within
  // buttons.
  for (size_t i = 0; i < Units.Count(); ++i) Units[i].SetData(buttons[i]);
}
