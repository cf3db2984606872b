// Pictures of every screen of the start, in three scripts and two skins. They are saved as
// build/screens/journeys/<screen>-<language>-<skin>.png.

#include "core/common/BuildConfigData.h"
#include "data/PreferenceData.h"
#include "engine/storage/Paths.h"
#include "journeys/Journey.h"
#include "services/game/GameService.h"
#include "start/BuiltInText.h"

namespace {

using enum VersionInfo::Languages;
using enum VersionInfo::Skin;
using EnumExtensions::GetEnumDescription;
using Look = std::tuple<VersionInfo::Languages, VersionInfo::Skin>;

// The separator depends on the use: file names take a hyphen, but GoogleTest allows just letters,
// digits and underscores in the names of parameters.
QString NameOf(const Look& look, QChar separator) {
  return GetEnumDescription(std::get<0>(look)) + separator + GetEnumDescription(std::get<1>(look));
}

class Walk : Journey {
 public:
  void Play(const Look& look) {
    const QString suffix = '-' + NameOf(look, '-');
    Prepare(look);
    Launch();
    Await("the offer", [&] { return Find("CountdownText"); });
    Save("update" + suffix);
    // Set before the tap lets the start go on, so that the download is still under way when its
    // picture is taken. SaveNow() then takes it without the rest that Save() would wait for.
    Break("/asset-host-*", "trickle", 60'000);
    Tap("CancelBtn");
    Await("the download",
          [&] { return Shows("(2/3)") && Find("Progress")->property("value").toDouble() > 0.38; });
    SaveNow("launch" + suffix);
    Sandbox.ClearFaults();
    ExpectLobby();
    Save("lobby" + suffix);

    MeetStatus(404);
    Save("toast" + suffix);
    // The toast has to be gone, or it could show up in the picture of the prompt.
    Await("the toast's end", [&] { return !Find("ToastText"); });
    MeetStatus(401);
    Save("prompt" + suffix);
    Tap("CloseButton");
    MeetStatus(603);
    Await("the status picture", [&] { return Find("StatusIcon"); });
    Save("error" + suffix);
  }

 private:
  // Must run before Launch(), because the client meets the language, the skin and the offered
  // version as it starts.
  void Prepare(const Look& look) {
    Paths::SetData(Player.Path("data"));
    PreferenceData::SetUseLanguage(std::get<0>(look));
    BuildConfigData::BuildConfig().UseSkin = std::get<1>(look);
    // Two days and four hours from now, whenever the test runs, so the times that are shown stay
    // alike from run to run.
    const QDateTime soon = QDateTime::currentDateTime().addDays(2).addSecs(4 * 3600);
    Sandbox.Control("PUT", "version",
                    JsonValue::Object({{"Version", "99.1.0"},
                                       {"DeferralExpiration", soon.toString("yyyy-MM-dd HH:mm:ss")}}));
    Sandbox.Control(
        "PUT", "site",
        JsonValue::Object({{"maintenanceEndTime", static_cast<int64_t>(soon.toSecsSinceEpoch())}}));
  }

  // Lets a request fail with the HTTP status, and waits for the client's message. It comes whichever part of
  // the client has sent the request.
  void MeetStatus(int status) {
    Break("/player-api/siteConfig", "statuses", JsonValue::Array({status, status, status}));
    // The failure is announced before the request is sent, so that the watch for mistakes knows of
    // it in time.
    Mistakes.Expect("a request that is meant to fail");
    Forget("a request that is meant to fail", GameService::GetSiteDataAsync());
    // The status itself is the key of the text, such as "404".
    AwaitText(BuiltInText(QByteArray::number(status).constData()));
  }
};

class LookJourney : public testing::TestWithParam<Look> {};

TEST_P(LookJourney, WalksPastEveryScreen) {
  // The copy is started with the full name of this instance, so GetParam() gives the same look
  // there as here. The three languages and two skins make six processes.
  Journey::InOwnProcess([] { Walk().Play(GetParam()); });
}

INSTANTIATE_TEST_SUITE_P(Each, LookJourney,
                         testing::Combine(testing::Values(Lang_en_US, Lang_hi_IN, Lang_th_TH),
                                          testing::Values(Skin_FluorescentBlack, Skin_GreenWhite)),
                         [](const auto& each) { return NameOf(each.param, '_').toStdString(); });

}  // namespace
