#pragma once

#include "bonus_wallet/wallet/FreezeBonusWnd.h"
#include "core/api/ApiPaths.h"
#include "data/PreferenceData.h"
#include "engine/scene/ButtonItem.h"
#include "support/fixtures/PlayFixture.h"

// The fixture for tests of the bonus wallet: the site has one, and the device has shown its guide already.
struct BonusWalletFixture : PlayFixture {
  BonusWalletFixture() {
    UseAuditModel("FREEZE_AND_BONUS_AUDIT");
    PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  }

  void UseAuditModel(const char* model) { ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}})); }
  void Give(const char* what, std::vector<JsonValue::Member> order) const {
    Sandbox.Control("POST", what, JsonValue::Object(std::move(order)));
  }
  // Logs in as a new player with one bonus card of 100, which needs a turnover of 1,000.
  void LogInWithCard(int points, int coins, bool isFrozen = true) {
    LogInAsNewPlayer();
    Give("bonus", {{"amount", 100}, {"multiple", 10}, {"frozen", isFrozen}});
    Give("coins", {{"points", points}});
    Give("referral-coins", {{"coins", coins}});
  }

  // The list of the open window, once its page has come or failed.
  PagedList& ListOf(const QString& window) {
    if (!Reaches(window)) throw std::runtime_error("the window did not open");
    auto* const list = Lobby().GetLobbyObject(window)->findChild<PagedList*>();
    EXPECT_TRUE(WaitUntil([&] { return list->GetState() != PagedList::State::Loading; }));
    return *list;
  }
  PagedList& OpenWallet(AuditBonusSendWay way = {}) {
    Lobby().OpenFreezeBonusWnd({}, way);
    return ListOf("FreezeBonusWnd");
  }
  void Answer(const QString& path, const QString& data) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"200","data":)" + data + '}'}}));
  }
  void Break(const QString& path) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"close", true}}));
  }
  // The words of the first visible text item of that name, or nothing.
  QString TextAt(const QString& name) const {
    const auto* const text = Screen.Find<TextItem>(name);
    return text ? text->Text() : QString();
  }
  void Reach(const QString& button) {
    ScrollTo(button);
    Tap(button);
  }
  JsonValue LastBody(const QString& path) const {
    return Json::Read<JsonValue>(Sandbox.LastRequest(path)["body"].ToText());
  }
};
