/*
 * Opens the rows of Screens() as a player would and checks that they look right, lead back to the
 * home page and bear failing, late or untidy replies. A row's Prepare builds an Opening, Arrives
 * opens it and waits for rest, VisitTabs walks on through the tabs, and LeadsHome ends the round
 * so that the next one starts from the home page. LeadsBack records the requests of a sound round
 * first and then repeats the opening with faults on those paths. The short sweep thins out
 * languages, sizes, players and faults by a checksum of the row's name.
 */
#include "support/stage/Screen.h"
#include "sweep/SweepStage.h"

namespace Sweep {
namespace {

using enum VersionInfo::Languages;

struct Language {
  const char* Name;
  VersionInfo::Languages Code;
};
// Portuguese has the longest texts.
constexpr Language kLanguages[] = {
    {"en", Lang_en_US}, {"pt", Lang_pt_BR}, {"hi", Lang_hi_IN}, {"th", Lang_th_TH}, {"bn", Lang_BN_BD}};
// The widths differ, since a picture's name holds only the width.
constexpr QSize kPhone{390, 844}, kSmall{360, 640}, kTablet{820, 1180};
// Indexed by the value of Player, so the order must follow that enum.
constexpr const char* kPlayerNames[] = {"demo", "new", "visitor"};

struct View {
  Player Who;
  Language Tongue;
  QSize Size;

  QString Name() const {
    return QStringLiteral("%1-%2-%3").arg(kPlayerNames[int(Who)], Tongue.Name).arg(Size.width());
  }
};

// A number that differs from row to row but not from run to run. By it the short sweep chooses what each row
// leaves out.
size_t TurnOf(const QString& name) {
  // A checksum of the bytes, because qHash may be seeded anew in each process.
  return qChecksum(name.toUtf8());
}

// The short sweep always takes English on the phone and Portuguese on the small one for the first
// player. The rest goes by turn: with turn 7 the third view is Thai (2 + 7 % 3 = 3) on the small
// phone, and a third player gets Bengali (2 + 8 % 3 = 4) on the tablet. The list of players must
// not be empty.
std::vector<View> ViewsOf(const Screen& screen) {
  const std::vector<Player> players = PlayersOf(screen.For);
  std::vector<View> views;
  if (IsWhole()) {
    for (const Player who : players)
      for (const Language& language : kLanguages)
        for (const QSize size : {kPhone, kSmall, kTablet}) views.push_back({who, language, size});
    return views;
  }
  const size_t turn = TurnOf(screen.Name);
  // The modulo falls back to the first player when the audience has just one.
  views = {{players.front(), kLanguages[0], kPhone},
           {players.front(), kLanguages[1], kSmall},
           {players[1 % players.size()], kLanguages[2 + turn % 3], turn % 2 ? kSmall : kTablet}};
  if (players.size() > 2)
    views.push_back({players[2], kLanguages[2 + (turn + 1) % 3], turn % 2 ? kTablet : kSmall});
  return views;
}

// Ends the walk even if tapping keeps bringing up tabs with new names.
constexpr int kMostTabs = 12;
constexpr int kPatience = 10'000;

// Member and Value become one member of the fault that is sent to the sandbox, beside the path.
struct Failure {
  const char* Name;
  const char* Member;
  JsonValue Value;
};
const Failure kFailures[] = {
    {"no-reply", "close", true},
    {"refusal", "body", R"({"code":"500","message":"Not now"})"},
    {"no-data", "body", R"({"code":"200","data":null})"},
    {"broken", "body", R"({"code":"200","data":{"a)"},
    {"error-page", "statuses", JsonValue::Array({500, 500, 500})},
};

struct Swept : SweepStage, testing::WithParamInterface<Sweep::Screen> {
  const Sweep::Screen& Row = GetParam();

  testing::AssertionResult Arrives(const Opening& opening, Close close = [] {}) {
    if (!Open(opening, std::move(close), kPatience))
      return testing::AssertionFailure() << "there is nothing to tap";
    if (!WaitUntil([&] { return IsOpen(Row.Key()); }))
      return testing::AssertionFailure() << "it doesn't open";
    if (!Rests()) return testing::AssertionFailure() << "the overlay or a request stays";
    return testing::AssertionSuccess();
  }

  // Taps the screen's tabs one after the other, and calls `look` for each. A row for one state of a screen
  // stays in that state.
  void VisitTabs(const std::function<void(int tab)>& look = {}) {
    // Only a row named exactly like its key walks through the tabs.
    if (Row.Name != Row.Key()) return;
    QStringList seen;
    for (int tab = 1; tab <= kMostTabs && TapNextTab(Row.Key(), seen); ++tab) {
      ASSERT_TRUE(Rests()) << "the overlay or a request stays after " << qPrintable(seen.last());
      // A tab may lead away from the screen, and then there is nothing of it to look at.
      if (look && IsOpen(Row.Key())) look(tab);
    }
  }

  void SurvivesFailure(const QString& path, const Failure& failure, bool isOfATab) {
    SCOPED_TRACE(path.toStdString() + ": " + failure.Name);
    // Prepare comes before the fault, so that its own requests still get sound replies.
    const Opening opening = Row.Prepare(*this);
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {failure.Member, failure.Value}}));
    // The result is ignored: under a fault the screen may rightly stay shut, as long as the player
    // gets home.
    Open(opening);
    ASSERT_TRUE(Rests()) << "the overlay stays";
    if (isOfATab) ASSERT_NO_FATAL_FAILURE(VisitTabs());
    SaveUnchecked(Screen.Window,
                  QStringLiteral("sweep/%1/fails-%2-%3").arg(Row.Name, path.section('/', -1), failure.Name));
    ASSERT_TRUE(LeadsHome(opening.Exit));
    Sandbox.ClearFaults();
  }

  void SurvivesLateReply(const QString& path) {
    SCOPED_TRACE(path.toStdString() + ": late");
    const Opening opening = Row.Prepare(*this);
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"delay", 400}}));
    // Counted before opening, so that the wait below ends once the request is out and the screen
    // is closed while its reply is still due.
    const int before = Sandbox.RequestCount(path);
    Open(opening);
    WaitUntil([&] { return Sandbox.RequestCount(path) > before; }, 1000);
    Dialogs().ClearAllPopupDialog();
    Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Rests()) << "the overlay stays";
    Sandbox.ClearFaults();
    ASSERT_TRUE(LeadsHome(opening.Exit));
  }
};

}  // namespace

// GoogleTest finds this by the namespace of Screen, and PrintToStringParamName makes the test's
// name of it. Names must therefore be unique and hold only letters, digits and underscores.
void PrintTo(const Screen& screen, std::ostream* out) {
  *out << screen.Name.toStdString();
}

TEST_P(Swept, Looks) {
  std::optional<View> last;
  for (const View& view : ViewsOf(Row)) {
    SCOPED_TRACE(view.Name().toStdString());
    if (!last || last->Who != view.Who) Become(view.Who);
    Resize(view.Size);
    if (VersionSetup::Version.UseLanguage != view.Tongue.Code) {
      Stage::UseLanguage(view.Tongue.Code);
      LoadLobby();
    }
    last = view;
    const Opening opening = Row.Prepare(*this);
    ASSERT_TRUE(Arrives(opening));
    const QString picture = "sweep/" + Row.Name + '/' + view.Name();
    Save(picture);
    ASSERT_NO_FATAL_FAILURE(
        VisitTabs([&](int tab) { Save(QStringLiteral("%1-tab%2").arg(picture).arg(tab)); }));
    ASSERT_TRUE(LeadsHome(opening.Exit));
  }
}

TEST_P(Swept, LeadsBack) {
  Become(PlayersOf(Row.For).front());
  const Opening sound = Row.Prepare(*this);
  // Requests of the login and of Prepare must be over before the list is cleared, or they would
  // count as the screen's own.
  ASSERT_TRUE(Rests());
  Requests.Paths.clear();
  // Shared, so that a close action that runs late still finds its counter.
  const auto closes = std::make_shared<int>(0);
  ASSERT_TRUE(Arrives(sound, [closes] { ++*closes; }));
  // Paths from this index on were requested by tabs, and their faults need the tabs to be visited
  // again.
  const qsizetype ofTheFirstTab = Requests.Paths.size();
  ASSERT_NO_FATAL_FAILURE(VisitTabs());
  // A copy, since the rounds below send further requests.
  const QStringList paths = Requests.Paths;
  // Opening a screen twice must not show it twice, so its close action runs once.
  const auto closesAgain = std::make_shared<int>(0);
  if (sound.Taps.isEmpty()) sound.Open([closesAgain] { ++*closesAgain; });
  ASSERT_TRUE(LeadsHome(sound.Exit));
  const int once = sound.RunsCloseAction ? 1 : 0;
  // With a close action, either opening or both may run it, but neither twice. Without one, both
  // counters must stay at 0.
  EXPECT_LE(std::max(*closes, *closesAgain), once);
  EXPECT_GE(*closes + *closesAgain, once);

  size_t turn = TurnOf(Row.Name);
  for (const QString& path : paths) {
    ++turn;
    for (size_t kind = 0; kind < std::size(kFailures); ++kind) {
      // With turn 7 the first path gets kind 8 % 5 = 3 and the next one kind 4. A path that was
      // also requested on opening counts as the opening's, since indexOf finds its first place.
      if (IsWhole() || kind == turn % std::size(kFailures))
        ASSERT_NO_FATAL_FAILURE(SurvivesFailure(path, kFailures[kind], paths.indexOf(path) >= ofTheFirstTab));
    }
    if (IsWhole() || path == paths.front()) ASSERT_NO_FATAL_FAILURE(SurvivesLateReply(path));
  }
}

// Shows each screen with the untidy data of operators who leave out members and type texts carelessly.
TEST_P(Swept, ReadsWellOnAnUntidySite) {
  Sandbox.Control("PUT", "untidy", JsonValue::Object({{"on", true}}));
  SandboxSite::ChangeSite({});
  const std::vector<Player> players = PlayersOf(Row.For);
  const size_t turn = TurnOf(Row.Name);
  for (size_t number = 0; number < players.size(); ++number) {
    // With turn 7 and three players only number 1 runs, in language (7 + 1) % 5 = 3.
    if (!IsWhole() && number != turn % players.size()) continue;
    const View view{players[number], kLanguages[(turn + number) % std::size(kLanguages)], kPhone};
    SCOPED_TRACE(view.Name().toStdString());
    Become(view.Who);
    Stage::UseLanguage(view.Tongue.Code);
    LoadLobby();
    const Opening opening = Row.Prepare(*this);
    ASSERT_TRUE(Arrives(opening));
    const QString picture = "sweep/" + Row.Name + "/untidy-" + view.Name();
    const auto look = [&](int tab) {
      Save(tab == 0 ? picture : QStringLiteral("%1-tab%2").arg(picture).arg(tab));
      EXPECT_FALSE(HasFailedToLoad(Row.Key()));
    };
    look(0);
    ASSERT_NO_FATAL_FAILURE(VisitTabs(look));
    ASSERT_TRUE(LeadsHome(opening.Exit));
  }
}

INSTANTIATE_TEST_SUITE_P(, Swept, testing::ValuesIn(Screens()), testing::PrintToStringParamName());

}  // namespace Sweep
