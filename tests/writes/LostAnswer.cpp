/*
 * Plays a write against a sandbox that withholds, delays or falsifies the reply, and judges the
 * client by its requests and by the words on the screen. LoseAnswer is the entry: the test's
 * parameter sends it to the check with hasty taps, to the one where all later requests fail, or on
 * to the plain loss of a reply. A Reader gathers new texts while the waits poll, because a toast
 * may be gone by the time things are quiet.
 */
#include "writes/LostAnswer.h"

#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "support/stage/Screen.h"
#include "ui/loading/UILoading.h"

namespace {

const QRegularExpression kGeneralNotice("isn't responding|went wrong|hiccup|can't reach|offline");
// Matching is case-sensitive, which is why both spellings of "no internet" are allowed for.
const QRegularExpression kRefused(
    "fail|refused|rejected|wasn't|couldn't be|can't be claimed|didn't|offline|[Nn]o internet|connection was "
    "lost|Error");
// The lookbehind spares advice to check first: "before you try again" doesn't match, while "try
// again" and "try it again" do.
const QRegularExpression kTryAgain(
    "(?<!before you )(try|send|spin) (it )?again|isn't responding|went wrong|hiccup|can't reach");

// Visits a parent before its children and skips hidden branches whole. The item passed in is only
// the starting point and is never visited itself.
template <class Item>
void ForEachShown(const QQuickItem* item, const std::function<void(Item&)>& visit) {
  if (!item->isVisible()) return;
  for (QQuickItem* child : item->childItems()) {
    if (auto* const found = qobject_cast<Item*>(child); found && child->isVisible()) visit(*found);
    ForEachShown<Item>(child, visit);
  }
}

// Collects the texts that have newly shown on the screen, even for a moment.
class Reader {
 public:
  // The first Look gathers everything already on the page; the exchange moves that into known_ and
  // leaves read_ empty. A text that was there at the start is thus never reported, even if it goes
  // and comes back.
  explicit Reader(const QQuickItem* page) : page_(page) {
    Look();
    known_ = std::exchange(read_, {});
  }
  // Sees only what shows at this moment, so callers run it inside the condition of WaitUntil.
  void Look() {
    ForEachShown<TextItem>(page_, [this](const TextItem& text) {
      const QString words = text.Text();
      if (!words.isEmpty() && !known_.contains(words)) read_ << words;
    });
  }
  // A collected text that fits the pattern, or nothing.
  QString Find(const QRegularExpression& pattern) const {
    const auto found =
        std::ranges::find_if(read_, [&](const QString& text) { return text.contains(pattern); });
    return found == read_.end() ? QString() : *found;
  }

 private:
  const QQuickItem* page_;
  QSet<QString> known_;
  QSet<QString> read_;
};

// Keeps only editable fields with text in them. The QPointer turns null when a field is destroyed,
// so a later comparison can tell that it has gone.
std::map<QPointer<TextFieldItem>, QString> TypedTexts(const QQuickItem* page) {
  std::map<QPointer<TextFieldItem>, QString> typed;
  ForEachShown<TextFieldItem>(page, [&](TextFieldItem& field) {
    if (!field.IsReadOnly() && !field.Text().isEmpty()) typed[&field] = field.Text();
  });
  return typed;
}

// Taps the same place twenty times in haste, whatever comes up there, and expects that each write is sent
// only once.
void TapTwentyTimes(PlayFixture& player, const LostAnswer& write, const QByteArray& taps,
                    const std::function<void()>& send) {
  constexpr int kHasteMilliseconds = 450;
  // The two words are looked for separately, so a parameter with both gives a late reply and a
  // closed connection.
  if (taps.contains("Slow"))
    player.Sandbox.AddFault(JsonValue::Object({{"path", write.Path}, {"delay", 400}}));
  if (taps.contains("NoAnswer"))
    player.Sandbox.AddFault(JsonValue::Object({{"path", write.Path}, {"close", true}}));
  // Counts by path and contents. Claiming one reward twice gives a single key with a count of 2
  // and fails; claiming two rewards gives two keys with 1 each, which passes only with
  // HasBrothers.
  std::map<QString, int> sent;
  const Subscription requests =
      Globals::ApiSettings().OnRequest.Subscribe([&](Ref<ApiRequest> request) -> Ref<ApiRequest> {
        if (request->Path.startsWith(write.Path))
          ++sent[request->Path + request->PostData + request->FormBody()];
        return request;
      });
  send();
  // The callback made the first tap, so 19 more make twenty.
  for (int tap = 1; tap < 20; ++tap) {
    // Leaves a quick server the time to reply.
    WaitUntil([&] { return player.Requests.IsQuietFor(20); }, 60);
    player.Screen.Finger.TapAfter(kHasteMilliseconds);
  }
  EXPECT_TRUE(WaitUntil([&] { return player.Requests.IsQuietFor(200) && !UILoading::Current()->IsShow(); }));
  // Without this, a write that was never sent would pass, as the loop below would have nothing to
  // check.
  EXPECT_FALSE(sent.empty());
  if (!write.HasBrothers) EXPECT_EQ(sent.size(), 1);
  for (const auto& [what, count] : sent) EXPECT_EQ(count, 1) << what.toStdString();
  player.Sandbox.ClearFaults();
  PlayFixture::Dialogs().ClearAllPopupDialog();
}

// Whether the player could tap a button of that name again, even if another object shows it.
bool LivesOn(const QQuickItem* page, size_t name) {
  // Compares names instead of pointers, because a reload may build the button anew as another
  // object.
  bool lives = false;
  ForEachShown<ButtonItem>(
      page, [&](const ButtonItem& button) { lives |= button.Name() == name && button.IsInteractable(); });
  return lives;
}

// Lets every request after the write fail. That must bring up no error page, and a button may not work on
// beside figures that are out of date.
void LoseTheLine(PlayFixture& player, const LostAnswer& write, const QByteArray& ending,
                 const std::function<void()>& send) {
  const QQuickItem* const page = player.Screen.Window.contentItem();
  const bool isRefused = ending.contains("Refused");
  const bool isDone = ending.contains("Done");
  Reader reader(page);
  const int sent = player.Sandbox.RequestCount(write.Path);
  // Three endings: "Refused" answers with code 500 in the body, "Done" lets the real reply
  // through, and anything else closes the connection. The delay of 300 leaves time to set the
  // second fault before the client hears back.
  JsonValue answer =
      JsonValue::Object({{"path", write.Path}, {"close", !isRefused && !isDone}, {"delay", 300}});
  if (isRefused) answer.Set("body", R"({"code":"500","message":"It wasn't done today"})");
  player.Sandbox.AddFault(answer);
  size_t sender = 0;
  // Remembers the name of the button clicked last. The subscriptions are kept in the vector so
  // that they last while the callback runs.
  std::vector<Subscription> clicks;
  for (ButtonItem* button : ButtonItem::All())
    clicks.push_back(button->Clicked.Subscribe([&sender, button] { sender = button->Name(); }));
  send();
  ASSERT_TRUE(WaitUntil([&] { return player.Sandbox.RequestCount(write.Path) > sent; }))
      << "it was never sent";
  JsonValue failures = JsonValue::Array();
  while (failures.Items().size() < 1000) failures.Append(503);
  // Set only after the sandbox has counted the write; any sooner, and this fault for all paths
  // could hit the write itself.
  player.Sandbox.AddFault(JsonValue::Object({{"path", "/*"}, {"statuses", failures}}));
  ASSERT_TRUE(WaitUntil(
      [&] {
        reader.Look();
        return player.Requests.IsQuietFor(500) && !UILoading::Current()->IsShow();
      },
      20'000));

  EXPECT_FALSE(PlayFixture::Dialogs().HttpErrorStatusWndInstance());
  EXPECT_EQ(reader.Find(kGeneralNotice).toStdString(), "");
  if (isRefused) EXPECT_NE(reader.Find(kRefused), "");
  // After a refusal the button may work, since nothing was done. Otherwise After decides:
  // LivesWhenDone permits it for "Done", but not for a closed connection.
  const bool mayLive = isRefused || write.After == LostAnswer::Button::Lives ||
                       (isDone && write.After == LostAnswer::Button::LivesWhenDone);
  if (!mayLive) EXPECT_TRUE(WaitUntil([&] { return !LivesOn(page, sender); })) << "beside figures of before";
  SaveUnchecked(
      player.Screen.Window,
      "writes/" + QString(testing::UnitTest::GetInstance()->current_test_info()->name()).replace('/', '-'));
  player.Sandbox.ClearFaults();
  PlayFixture::Dialogs().ClearAllPopupDialog();
}

// Answers a claim with a success that doesn't prove a payment. That must be told as a refusal, and the claim
// must be open as before.
void LeaveUnpaid(PlayFixture& player, const LostAnswer& write, const std::function<void()>& send) {
  // Runs before the plain loss of a reply and uses the same callback, so the claim has to be ready
  // for a second tap afterwards.
  Reader reader(player.Screen.Window.contentItem());
  const qsizetype popups = PlayFixture::Dialogs().DialogBoxCount();
  player.Sandbox.AddFault(
      JsonValue::Object({{"path", write.Path},
                         {"body", QStringLiteral(R"({"code":"200","data":%1})").arg(write.ProvesNothing)}}));
  send();
  EXPECT_TRUE(WaitUntil([&] {
    reader.Look();
    return !reader.Find(kRefused).isEmpty();
  })) << "a payment was told that nothing proves";
  // The toast must be gone before returning, or the next Reader would take its words as known and
  // miss them if they came again.
  EXPECT_TRUE(WaitUntil([&] {
    return player.Requests.IsQuietFor(100) && !UILoading::Current()->IsShow() &&
           !player.Screen.Find("ToastText");
  }));
  // The same number of dialogs means that the refusal neither closed the popup of the claim nor
  // left another one open.
  EXPECT_EQ(PlayFixture::Dialogs().DialogBoxCount(), popups);
}

}  // namespace

void LoseAnswer(PlayFixture& player, const LostAnswer& write, const std::function<void()>& send) {
  constexpr int kQuietMilliseconds = 500;
  const QQuickItem* const page = player.Screen.Window.contentItem();
  // Earlier toasts must have gone, or they would be taken for the answer to this write.
  ASSERT_TRUE(WaitUntil([&] {
    return player.Requests.IsQuietFor(100) && !UILoading::Current()->IsShow() &&
           !player.Screen.Find("ToastText");
  }));
  // This is null in a TEST_F, which has no parameter.
  const char* const taps = testing::UnitTest::GetInstance()->current_test_info()->value_param();
  if (taps && QByteArray(taps).contains("Twenty")) return TapTwentyTimes(player, write, taps, send);
  if (taps && QByteArray(taps).contains("Line")) return LoseTheLine(player, write, taps, send);
  EXPECT_TRUE(taps || write.MayBeRepeated || write.Says != LostAnswer::kUnknown) << "this is a TEST_P";

  if (write.ProvesNothing) LeaveUnpaid(player, write, send);

  // All counts, typed texts and known words are taken before the send, and after LeaveUnpaid, so
  // that its request isn't counted here.
  std::map<QString, int> asked;
  for (const QString& path : write.Reloads) asked[path] = player.Sandbox.RequestCount(path);
  const int sent = player.Sandbox.RequestCount(write.Path);
  const auto typed = TypedTexts(page);
  Reader reader(page);
  player.Sandbox.AddFault(JsonValue::Object({{"path", write.Path}, {"close", true}}));
  send();

  const auto looks = [&](auto condition) {
    return WaitUntil(
        [&] {
          reader.Look();
          return condition();
        },
        20'000);
  };
  // Waits for the write first, because the line is also quiet before the request has left.
  ASSERT_TRUE(looks([&] { return player.Sandbox.RequestCount(write.Path) > sent; })) << "it was never sent";
  ASSERT_TRUE(looks([&] {
    return player.Requests.IsQuietFor(kQuietMilliseconds) && !UILoading::Current()->IsShow();
  })) << "the overlay or a request stays";
  // Names the picture after the last part of the path up to its first dot: "/a/b/Claim.do" gives
  // "Claim".
  SaveUnchecked(player.Screen.Window, "writes/" + write.Path.section('/', -1).section('.', 0, 0));

  // Exactly one more: the client may not resend by itself when it doesn't know whether the write
  // was done.
  EXPECT_EQ(player.Sandbox.RequestCount(write.Path), sent + 1);
  // The outcome is unknown, so it may not be told as a failure, and a new try may be suggested
  // only where repeating does no harm.
  EXPECT_EQ(reader.Find(kRefused).toStdString(), "");
  if (!write.MayBeRepeated) EXPECT_EQ(reader.Find(kTryAgain).toStdString(), "");
  if (!write.Says.isEmpty())
    EXPECT_NE(reader.Find(QRegularExpression(write.Says)), "") << write.Says.toStdString();
  for (const auto& [path, count] : asked)
    EXPECT_GT(player.Sandbox.RequestCount(path), count) << path.toStdString() << " wasn't read anew";
  if (write.MayBeRepeated || write.Says == LostAnswer::kUnknown) {
    // A field that has gone counts as empty and fails, because only fields with text were noted.
    for (const auto& [field, text] : typed) EXPECT_EQ(field ? field->Text() : QString(), text);
  }
  EXPECT_FALSE(PlayFixture::Dialogs().HttpErrorStatusWndInstance());
}
