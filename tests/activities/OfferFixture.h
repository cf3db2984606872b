#pragma once

#include "data/Balance.h"
#include "services/ServiceCaches.h"
#include "services/activity/ActivityDetail.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/UIComponent.h"
#include "ui/loading/UILoading.h"

// The fixture for tests of the activities' screens: the lobby, with the steps that many of them share.
struct OfferFixture : PlayFixture {
  static constexpr const char* kDetailPath = "/activity-api/activity/detail";

  static Ref<ActivityDetailData> DetailOf(const QString& id) {
    return Await(ActivityService::GetActivityDetailsAsync(id))->Data;
  }
  void Deposit(int amount) { Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", amount}})); }
  void Bet(int stake, int win) {
    Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", stake}, {"win", win}}));
  }
  // Bets while another page is open, and comes back to the page under test.
  void PlayElsewhere(int stake) {
    Lobby().OpenAccountDetailWnd();
    ASSERT_TRUE(Reaches("AccountDetailWnd"));
    Bet(stake, stake);
    Await(RefreshBalance());
    Tap("BackButton");
  }
  Decimal Balance() const { return Ledger()["balance"].ToDecimal(); }
  // The player's balance, with the bonuses that are frozen in the bonus wallet.
  Decimal Worth() const { return Balance() + Ledger()["frozen"].ToDecimal(); }

  // Lets the path reply with this body from here on. AnswerData() does so with a success that has this data.
  void Answer(const char* path, const QString& body) {
    Sandbox.ClearFaults();
    Sandbox.AddFault(
        JsonValue::Object({{"path", path}, {"body", body}, {"contentType", "application/json"}}));
    ServiceCaches::Clear();
  }
  void AnswerData(const char* path, const QString& data) {
    Answer(path, R"({"code":"200","data":)" + data + "}");
  }

  // The visible items of that name, from the top down.
  template <class Item = QQuickItem>
  std::vector<Item*> All(const QString& name) {
    Screen.Window.grabWindow();
    std::vector<Item*> found;
    const std::function<void(QQuickItem*)> gather = [&](QQuickItem* item) {
      if (!item->isVisible()) return;
      if (auto* const fitting = qobject_cast<Item*>(item); fitting && item->objectName() == name)
        found.push_back(fitting);
      for (QQuickItem* child : item->childItems()) gather(child);
    };
    gather(Screen.Window.contentItem());
    std::ranges::stable_sort(found, {}, [](Item* item) { return item->mapToScene({}).y(); });
    return found;
  }
  QStringList Texts(const QString& name) {
    QStringList texts;
    for (const TextItem* text : All<TextItem>(name)) texts << text->Text();
    return texts;
  }

  void UseSmallScreenInPortuguese() {
    Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
    Resize({360, 640});
  }
  // Saves a picture of the screen once its pictures and amounts have arrived.
  void SaveAtRest(const QString& name) {
    WaitUntil([] { return false; }, 1000);
    WaitUntil([&] { return !Screen.Find("PictureSpinner"); });
    Save("activities/" + name);
  }

  std::function<void()> CountClosing() {
    return [this] { ++Closings; };
  }
  int Closings = 0;
};
