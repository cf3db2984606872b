// The windows of the two red packet activities: packets to grab, and packets that deposits earn.

#include "activities/list/ActivityCards.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "data/activity/PacketData.h"
#include "engine/Attempt.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/EndsIn.h"
#include "kit/activity/RewardHero.h"
#include "kit/activity/TierTable.h"
#include "services/activity/offers/RedPackets.h"
#include "shell/entry/PacketQueue.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/CountdownText.h"

namespace {

// The base of both windows. Name and rules come from the packets' own record; the activity's detail only
// brings the picture.
class PacketWnd : public ActivityPageWnd {
 public:
  Task<> SetData(QString activityId, Action backAction) {
    if (activityId.isEmpty()) UserNotices::ToastFault("activityId is null.");
    return ActivityPageWnd::SetData(std::move(activityId), std::move(backAction));
  }

 protected:
  // Gives null when the packets can't be loaded. Fetch then fails the page, so Draw never runs
  // without them.
  virtual Task<Ref<GivenPacketData>> FetchPackets() = 0;

  // Shows the highest amount that a packet can hold.
  void ShowBestPacket() {
    Decimal most;
    // Tiers with maxima of 5, 20 and 8 give 20. Without tiers nothing exceeds zero and hasTiers
    // turns false.
    for (const GivenPacketConfig& tier : Packets->PacketConfigs) most = std::max(most, tier.DisplayMaxAmount);
    hasTiers_.Set(most > 0);
    Hero.Amount->CountTo(most, Money::Text);
  }

  // Set by Fetch before it returns a detail, which lets Draw and DescriptionOf dereference it.
  Ref<GivenPacketData> Packets;
  RewardHero Hero{this};

 private:
  Task<Ref<ActivityDetailData>> Fetch() override {
    const auto loaded = co_await ActivityPageWnd::Fetch();
    const auto packets = co_await FetchPackets();
    // The packets are essential, the detail isn't: without it the page goes on with an empty one
    // and loses just what that would bring.
    if (!packets) co_return nullptr;
    Packets = packets;
    // A copy, so the new name doesn't change the loaded detail.
    ActivityDetailData detail = loaded ? *loaded : ActivityDetailData();
    detail.ActivityName = Packets->Name;
    co_return Ref<ActivityDetailData>(std::move(detail));
  }
  QString DescriptionOf(const ActivityDetailData&) const override { return Packets->Description; }

  Property<bool> hasTiers_{this, "hasTiers"};
};

class PacketGrabWnd : public PacketWnd {
  static constexpr std::chrono::seconds kLookAgain{3};

  Task<Ref<GivenPacketData>> FetchPackets() override {
    return DataOrToast("the packets to grab", ActivityService::GetGrabPacketAsync(ActivityId()));
  }

  void OnCreate() override { OnTap(GrabButton, &PacketGrabWnd::Grab); }

  Task<> Draw(Ref<ActivityDetailData>) override {
    ShowBestPacket();
    return ShowWaiting();
  }

  // The packets that the player can grab, or could after a first deposit. They come from the store, which
  // also hears of a deposit that is confirmed while the window is open.
  std::vector<PacketGrabTrigger> Waiting() const {
    auto packets = PacketQueue::OpenToGrab();
    // Drops packets of other activities, and those whose condition isn't met unless a first
    // deposit would meet it.
    std::erase_if(packets, [this](const PacketGrabTrigger& each) {
      return each.MessageId != ActivityId() ||
             !(each.ConditionStatus || PacketQueue::WaitsForFirstDeposit(each));
    });
    return packets;
  }

  Task<> ShowWaiting() {
    // The request needs a login. A guest's window is drawn from whatever the store holds.
    if (PlayerInformation::Instance().IsLogin())
      co_await Attempt("the packets to grab",
                       [&] { return ActivityData::Instance().GetPacketGrabTriggerAsync(); });
    Hero.IsDue.Set(!Waiting().empty());
    ShowTime();
  }

  // Counts down until the packet opens, or until today's time for grabbing it is over.
  void ShowTime() {
    // The end of a countdown asks the server again, and ShowWaiting comes back to ShowTime, which
    // starts the next one.
    const auto lookAgain = [this] { Run(ShowWaiting()); };
    const auto trigger = ActivityData::Instance().GetPacketGrabTriggerDataList(ActivityId());
    const auto end =
        trigger ? ActivityCards::GrabEnd(*trigger, LobbyGameListData::Instance().SiteNow()) : std::nullopt;
    // A packet that is yet to open goes before the end of today's time, even if both are known.
    const bool isComing = trigger && trigger->Countdown > 0;
    CountdownLabel->setVisible(isComing || end);
    // With neither time to show, an earlier countdown would otherwise run on and call lookAgain.
    CountdownLabel->Stop();
    if (isComing) {
      CountdownLabel->Format = [](std::chrono::seconds left) {
        return TextOf("PacketOpensIn") + u' ' + CountDown::Format(left);
      };
      // The server's clock may be behind this one: it would be asked without a pause otherwise.
      const UtcTime soonest = Clock::Instance().Now() + kLookAgain;
      // An opening time that passed a second ago is moved to three seconds from now; one ten
      // minutes ahead stays as it is.
      CountdownLabel->Start(std::max(CountDown::AtUnixMilliseconds(trigger->Countdown), soonest), lookAgain);
    } else if (end) {
      CountdownLabel->Format = EndsIn;
      CountdownLabel->Start(*end, lookAgain);
    }
  }

  void Grab() {
    const auto reload = WhileHere([this] { Run(Reload()); });
    const auto packets = Waiting();
    // With nothing left to grab, the page is out of date and loads again instead.
    packets.empty() ? reload() : PacketQueue::Grab(packets, reload);
  }

  Part<ButtonItem> GrabButton{this, "GrabButton"};
  Part<CountdownText> CountdownLabel{this, "CountdownText"};
};

class PacketGivenWnd : public PacketWnd {
  void OnCreate() override { OnTap(ClaimRewardButton, &PacketGivenWnd::CliekClaimRewardButton); }

  Task<Ref<GivenPacketData>> FetchPackets() override {
    return DataOrToast("the packets of deposits", ActivityService::GetGivenPacketAsync(ActivityId()));
  }

  Task<> Draw(Ref<ActivityDetailData>) override {
    std::vector<TierTable::Row> rows;
    for (const GivenPacketConfig& tier : Packets->PacketConfigs) {
      // A tier from 100 that holds 5 to 20 becomes the cells "≧ 100" and "5~20".
      rows.push_back({{QStringLiteral("≧ ") + Money::Figure(tier.AchievedAmount),
                       Money::Figure(tier.DisplayMinAmount) + u'~' + Money::Figure(tier.DisplayMaxAmount)}});
    }
    Tiers->SetData({TextOf("PacketDepositAmount"), TextOf("PacketValue")}, rows);
    ShowBestPacket();
    co_return ShowCount(Packets->GivenPacketCount);
  }

  void ShowCount(const Decimal& count) {
    // The button's caption carries the count even at zero; IsDue is what tells whether there is
    // anything to claim.
    Hero.IsDue.Set(count > 0);
    ClaimRewardButton->SetCaption(TextOf("PacketClaimReward") + " X " + Money::Figure(count));
  }

  Task<> CliekClaimRewardButton() {
    // Lives until the coroutine ends, so it also covers the update after an empty list.
    const LoadingScope loading;
    // The list is asked for at the tap, since the count on the button may be older than what is
    // really left.
    const auto packets = co_await ValueOrToast("the packets to open",
                                               ActivityService::GetPacketGivenTriggerAsync(ActivityId()));
    if (!packets || !IsAlive()) co_return;
    // OpenPackets takes a first packet at once, so it must not get an empty list.
    if (packets->empty()) {
      UserNotices::Toast(TextOf("PacketOpenedElsewhere"));
      co_return co_await UpdateClaimRewardButton();
    }
    OpenPackets(*packets);
  }

  void OpenPackets(const std::vector<PacketGivenTrigger>& triggers) {
    // Hands out one packet per call and null after the last. The index is shared, so copies of the
    // function go on from one another instead of starting over.
    const auto next = [triggers, index = std::make_shared<size_t>(0)]() -> PacketData::Entry {
      if (*index == triggers.size()) return nullptr;
      const PacketGivenTrigger& trigger = triggers[(*index)++];
      const auto packet = std::make_shared<GivenPacketUnitData>();
      packet->MessageId = trigger.MessageId;
      packet->PacketId = trigger.PacketId;
      return packet;
    };
    // With three triggers the popup gets the first directly and the other two through next. The
    // shared index makes the order in which the arguments are evaluated harmless, as just one of
    // them calls next.
    UIGlobal::DialogManager().ShowPopPacketPage(next(), next,
                                                WhileHere([this] { Run(UpdateClaimRewardButton()); }));
  }

  // Refreshes the count alone: the tiers and the rest of the page stay as drawn. If the packets
  // can't be fetched, the whole page loads again.
  Task<> UpdateClaimRewardButton() {
    const auto packets = co_await FetchPackets();
    if (!packets) co_return co_await Reload();
    ShowCount(packets->GivenPacketCount);
  }

  Part<TierTable> Tiers{this, "Tiers"};
  Part<ButtonItem> ClaimRewardButton{this, "ClaimRewardButton"};
};

}  // namespace

REGISTER_COMPONENT(PacketGrabWnd);
REGISTER_COMPONENT(PacketGivenWnd);

void LobbyScene::OpenPacketGrabWnd(const QString& activityId, Action closeAction) {
  ShowWnd<PacketGrabWnd>(LobbyWindows::PacketGrabWndAssets, std::move(closeAction), activityId);
}

void LobbyScene::OpenPacketGivenWnd(const QString& activityId, Action closeAction) {
  ShowWnd<PacketGivenWnd>(LobbyWindows::PacketGivenWndAssets, std::move(closeAction), activityId);
}
