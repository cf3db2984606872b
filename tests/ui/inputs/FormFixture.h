#pragma once

#include <gtest/gtest.h>

#include "core/api/ApiSettings.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/UserNotices.h"
#include "support/Wait.h"
#include "support/stage/MotionStage.h"

// A stage with a hand-driven clock, a site with ten-digit phone numbers, and an ear for toasts.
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
    UserNotices::ShowToast = [this](const QString& text, double, bool) {
      toasts_.push_back(text.toStdString());
    };
  }
  // The toasts since the last call, once there is one.
  std::vector<std::string> Toasts() {
    WaitUntil([this] { return !toasts_.empty(); });
    return std::exchange(toasts_, {});
  }

  template <class Component>
  Component* Unit(const QString& name) const {
    const SceneObject* const object = Find<SceneObject>(name);
    return object ? object->GetComponent<Component>() : nullptr;
  }
  // Rows and columns take their places only before a frame is drawn.
  void Tap(const QString& name) {
    Window.grabWindow();
    Stage::Tap(name);
  }

 private:
  std::vector<std::string> toasts_;
};
