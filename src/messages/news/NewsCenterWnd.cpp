/*
 * Lists the categories of messages with their unread counts and opens one in the detail page.
 * GetDetails loads the categories and ShowCategories puts them into items that are used again.
 * Marking all as read, coming back from the detail page and a changed unread total each load them
 * anew. As the server's counts may lag, zeros are shown for a while after all were marked, and
 * RecountSoon asks once more later.
 */
#include "messages/news/NewsCenterWnd.h"

#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/LobbyGameListData.h"
#include "data/news/NewsCenterData.h"
#include "messages/news/NewsTexts.h"
#include "services/news/NewsCenterService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"

namespace {

struct NewsCenterLocalData {
  const char* Category = "";
  const char* NameKey = nullptr;
  const char* Icon = "mail";
};

constexpr NewsCenterLocalData kNewsCategories[] = {
    {"SYSTEM_ANNOUNCEMENT", "SystemNotificationTitle", "campaign"},
    {"RECENT_ACTIVITY", "RecentActivityTitle", "emoji_events"},
    {"BENEFITS_NOTIFICATION", "WelfareTipsTitle", "card_giftcard"},
    {"MEMBER_CENTER", "MemberCenterTitle", "stars"},
    {"ACCOUNT_INFO", "AccountInfoTitle", "verified_user"},
};

NewsCenterLocalData GetNewsCenterLocalData(const QString& category) {
  for (const NewsCenterLocalData& known : kNewsCategories) {
    if (category == QLatin1String(known.Category)) return known;
  }
  // An unknown category has no local name and keeps the default icon.
  return {};
}

Task<> RecountFromCategories() {
  try {
    co_await NewsCenterData::Instance().RefreshUnreadMessage();
  } catch (...) {
    LogError("the unread messages", std::current_exception());
  }
}

// Counts the unread messages once more a little later: right after some were read the server's count may be
// old.
void RecountSoon() {
  // The timer is static, so it outlasts the window. The ticket is taken when the timer is set, and
  // the recount is dropped if that session is no longer current.
  static ClockTimer onceMore;
  onceMore = Clock::Instance().After(kBookingMilliseconds, [session = PlayerSession::Ticket()] {
    if (session.IsCurrent()) Forget("the unread messages", RecountFromCategories());
  });
}

}  // namespace

class NewsCenterItem : public UIComponent {
 public:
  Part<ButtonItem> Button{this, "Button"};
  Part<TextItem> TitleText{this, "TitleText"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<TextItem> TimeText{this, "TimeText"};
  // Must be set before the first tap, since calling an empty std::function throws.
  std::function<void(const NewsCenterUnitData&)> ClickAction;

  void SetData(const NewsCenterUnitData& category) {
    const NewsCenterLocalData local = GetNewsCenterLocalData(category.Category);
    category_ = category;
    // The server's name comes first, and the local text only fills a gap. A tap hands on this
    // copy, so the detail page gets the same title.
    if (category_.Name.isEmpty() && local.NameKey) category_.Name = TextOf(local.NameKey);
    Object()->setObjectName(category.Category);
    TitleText->SetText(category_.Name);
    ContentText->SetText(NewsTexts::Readable(category.Content).simplified());
    TimeText->SetText(NewsTexts::PublishTime(category, LobbyGameListData::Instance().SiteNow()));
    icon_.Set(local.Icon);
    unread_.Set(category.Unread);
  }

 protected:
  void OnCreate() override {
    OnTap(Button, [this] { ClickAction(category_); });
  }

 private:
  NewsCenterUnitData category_;
  Property<QString> icon_{this, "icon"};
  Property<int> unread_{this, "unread"};
};

REGISTER_COMPONENT(NewsCenterItem);
REGISTER_COMPONENT(NewsCenterWnd);

void LobbyScene::OpenNewsCenterWnd(Action closeAction) {
  ShowWnd<NewsCenterWnd>(LobbyWindows::NewsCenterWndAssets, std::move(closeAction));
}

void NewsCenterWnd::OnCreate() {
  OnTap(AllReadButton, &NewsCenterWnd::ReadAll);
  OnTap(RetryButton, [this] {
    phase_.Set("loading");
    return GetDetails();
  });
  OnTap(DetailPage->BackButton, &NewsCenterWnd::BackFromDetail);
  Listen(NewsCenterData::Instance().OnUpdateTotalUnreadNum, [this] { Run(OnRefresh()); });
  Listen(PlayerSession::Changed(), [this] { Close(); });
}

void NewsCenterWnd::OnEnable() {
  // Loads the open category again when the window is enabled while its detail page shows.
  if (showsDetail_.Get() && lastCategory_) ClickDetailItem(*lastCategory_);
}

void NewsCenterWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  Run(GetDetails());
}

Task<> NewsCenterWnd::GetDetails() {
  // Loads can overlap, for example when a refresh starts during a retry. Only the latest may
  // change the window, so a slow older reply can't replace newer counts.
  const auto load = loads_.Begin();
  try {
    const auto reply = co_await NewsCenterService::GetNewCenterData();
    if (!load.IsLatest() || !IsAlive()) co_return;
    if (UserNotices::Accepted(reply)) ShowCategories(reply->Data.value_or(std::vector<NewsCenterUnitData>()));
  } catch (...) {
    LogError("the categories of messages", std::current_exception());
  }
  // A load that succeeded has set another phase by now. A failed refresh over a listed or empty
  // page leaves that page as it is.
  if (load.IsLatest() && IsAlive() && phase_.Get() == u"loading") phase_.Set("failed");
}

void NewsCenterWnd::ShowCategories(std::vector<NewsCenterUnitData> categories) {
  if (Clock::Instance().Milliseconds() < allReadUntil_)
    for (NewsCenterUnitData& category : categories) category.Unread = 0;
  // Items are added but never removed. With 5 items and 3 categories, the last 2 are switched off
  // below and serve again when the list grows.
  while (NewsCenterItems.size() < categories.size()) {
    NewsCenterItems.push_back(Scene::Make<NewsCenterItem>(*ItemTemplate, ItemTemplate->parentItem()));
    NewsCenterItems.back()->ClickAction = [this](const NewsCenterUnitData& tapped) {
      ClickDetailItem(tapped);
    };
  }
  // Negative counts add nothing. The sum has 64 bits and is capped at the largest int, so large
  // counts can't overflow the property.
  int64_t unread = 0;
  for (size_t i = 0; i < NewsCenterItems.size(); ++i) {
    NewsCenterItems[i]->Object()->SetActive(i < categories.size());
    if (i >= categories.size()) continue;
    NewsCenterItems[i]->SetData(categories[i]);
    unread += std::max(categories[i].Unread, 0);
  }
  unread_.Set(static_cast<int>(std::min<int64_t>(unread, std::numeric_limits<int>::max())));
  phase_.Set(categories.empty() ? "empty" : "listed");
}

Task<> NewsCenterWnd::OnRefresh() {
  // Each of the two logs its own failed request, so a failure of one doesn't keep the other from
  // finishing.
  return WhenAll({GetDetails(), RecountFromCategories()});
}

Task<> NewsCenterWnd::ReadAll() {
  const LoadingScope loading;
  // Without an answer the messages may have been marked all the same, so the counts are renewed in any case.
  if (UserNotices::Accepted(co_await AnswerOf("marking all messages", NewsCenterService::ReadAllNews())))
    allReadUntil_ = Clock::Instance().Milliseconds() + kBookingMilliseconds;
  // Set before the wait below, so the later recount doesn't depend on the window staying open.
  RecountSoon();
  co_await OnRefresh();
}

void NewsCenterWnd::ClickDetailItem(const NewsCenterUnitData& category) {
  lastCategory_ = category;
  showsDetail_.Set(true);
  DetailPage->SetData(category);
}

Task<> NewsCenterWnd::BackFromDetail() {
  const LoadingScope loading;
  RecountSoon();
  co_await OnRefresh();
  // The detail page stays up until the refresh is over, so the list doesn't first appear with its
  // old counts.
  if (IsAlive()) showsDetail_.Set(false);
}
