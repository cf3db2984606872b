#pragma once

#include <gtest/gtest.h>

#include "core/api/ApiSettings.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/UserNotices.h"
#include "support/Wait.h"
#include "support/stage/MotionStage.h"

// The fixture for tests of forms: a stage whose time stands still, a site with phone numbers of ten digits,
// and a record of the toasts.
struct FormFixture : testing::Test, MotionStage {
  FormFixture() {
    WaitUntil([this] { return Window.isActive(); });
    LobbyGameListData::Instance().SiteData =
        PublicConfig{.CountryCode = "91", .PhonePattern = PhonePattern{"^[6-9]\\d+$", 10, 10}};
    HearToasts();
  }
  ~FormFixture() override {
    UserNotices::ShowToast = nullptr;
    PlayerInformation::EndSession();
    LobbyGameListData::Instance() = {};
    Globals::ApiSettings() = ApiSettings();
  }

  static PublicConfig& Site() { return *LobbyGameListData::Instance().SiteData; }
  static void Wait(int milliseconds) { Clock::Instance().Advance(milliseconds); }

  void HearToasts() {
    UserNotices::ShowToast = [this](const QString& text, double) { toasts_.push_back(text.toStdString()); };
  }
  // Waits for a toast, and returns all that have come since the last call.
  std::vector<std::string> Toasts() {
    WaitUntil([this] { return !toasts_.empty(); });
    return std::exchange(toasts_, {});
  }

  template <class Component>
  Component* Unit(const QString& name) const {
    const SceneObject* const object = Find<SceneObject>(name);
    return object ? object->GetComponent<Component>() : nullptr;
  }
  // The items of rows and columns get their places only before a frame is drawn, so one is drawn here.
  void Tap(const QString& name) {
    Window.grabWindow();
    Stage::Tap(name);
  }

 private:
  std::vector<std::string> toasts_;
};
