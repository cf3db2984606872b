/*
 * Shows what the register wheel and the voucher give, as one row for each Line. SetData stores
 * whether the award has arrived and starts Open, which fetches the voucher's terms if they are
 * missing, closes the popup if there is nothing to award, and otherwise builds the lines. Promised
 * lines only inform, and the register button leads on; arrived lines and the voucher's line carry
 * a button that closes the popup and goes to the place of the money.
 */
#include "lobby/register_wheel/RegisterWheelAward.h"

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "kit/wheel/WheelPrizes.h"
#include "lobby/register_wheel/RegisterVoucher.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"
#include "ui/loading/LoadingScope.h"

namespace {

// One row of the popup, made from the ListUnit template and filled once from a Line.
class RegisterWheelAwardUnit : public UIComponent {
 public:
  Part<TextItem> DirectionsText{this, "DirectionsText"};
  Part<TextItem> AwardText{this, "AwardAmount"};
  Part<TextItem> PlaceText{this, "PlaceText"};
  Part<ButtonItem> ConfirmButton{this, "ConfirmButton"};

  void SetData(const RegisterWheelAward::Line& line) {
    art_.Set(line.Art);
    DirectionsText->SetTextKey(line.DirectionsKey);
    AwardText->SetText(line.Award);
    PlaceText->SetText(line.Place);
    // A promised award has no button key, so its button gets neither caption nor action.
    if (!line.ButtonKey) return;
    ConfirmButton->SetCaption(TextOf(line.ButtonKey));
    OnTap(ConfirmButton, line.OnClickAction);
  }

 private:
  Property<QString> art_{this, "art"};
};

// Gives the voucher's award text: a fixed sum stands alone, such as "₹ 50", while a rate such as
// "10 %" gets a describing text in front. Without a config the text is empty.
QString GetCashVoucherAwardText(const Ref<CashVoucherConfigData>& config) {
  const QString worth = config ? RegisterVoucher::WorthOf(*config) : QString();
  // The order of the tests matters: a null config always gives an empty worth, so the second test
  // never dereferences it.
  if (worth.isEmpty() || config->GiveAwayType != GiveAwayType::RATE) return worth;
  return TextOf("RegisterCashVoucher") + ' ' + worth;
}

// The wheel's money, with the place where it lies. The server names no terms for it but the kind of currency.
ActivityBonusData PaidMoney(const RegisterWheelDetail& slice) {
  ActivityBonusData money{.BonusItemType = RouletteBonusItemType::FixedBrl};
  // Only WALLET_WITHDRAWABLE counts as free here; every other currency is settled with None and 1.
  const bool isFree = slice.Currency == VIPRewardType::WALLET_WITHDRAWABLE;
  RewardPlace::Settle(money, isFree ? ActivityBonusSendWayEnum::Withdraw : ActivityBonusSendWayEnum::None,
                      isFree ? 0 : 1, PopupType::UNAUDITED);
  return money;
}

}  // namespace

REGISTER_COMPONENT(RegisterWheelAwardUnit);
REGISTER_COMPONENT(RegisterWheelAward);

void DialogManager::ShowRegisterWheelAward(const Ref<RegisterWheelDetail>& data, Action closeAction,
                                           bool hasArrived) {
  Show<RegisterWheelAward>(RegisterWheelAwardAssetsName, std::move(closeAction), data, hasArrived);
}

void RegisterWheelAward::SetData(const Ref<RegisterWheelDetail>& data, bool hasArrived, Action closeAction) {
  BindClose(std::move(closeAction), Background::Stays);
  OnTap(RegisterButton, &RegisterWheelAward::Register);
  // Has to be set before Open runs, which chooses between promised and arrived lines by it.
  isReceived_.Set(hasArrived);
  Listen(PlayerSession::Changed(), [this] {
    // The player has an account by now, so nothing more is promised to him for registering.
    if (!isReceived_.Get() && PlayerInformation::Instance().IsMember()) Close();
  });
  Run(Open(data));
}

// Leads to the registration. A guest turns his account into a full one, and keeps what he has.
void RegisterWheelAward::Register() {
  // Nothing below uses a member of the popup, so it may be closed first.
  Close();
  DialogManager& dialogs = UIGlobal::DialogManager();
  PlayerInformation::Instance().IsGuest() ? dialogs.ShowPopGuestToFormal() : dialogs.ShowPopRegister();
}

void RegisterWheelAward::ClickCloseBtn() {
  ActivityData::Instance().EndFirstOpenPopupRegisterWheel();
  Close();
}

Task<> RegisterWheelAward::Open(Ref<RegisterWheelDetail> data) {
  const ActivityData& activities = ActivityData::Instance();
  const bool hasVoucher = activities.IsEnableCashVoucherByRegister();
  // Terms that are already in the store are used as they are; only missing ones are fetched, with
  // the popup hidden meanwhile.
  if (hasVoucher && !activities.CashVoucherConfigData) {
    Object()->SetActive(false);
    const LoadingScope loading;
    const auto config = co_await RegisterVoucher::FetchConfig();
    // Missing terms don't end the popup by themselves. The check below decides whether the wheel's
    // slice is enough.
    if (!config) UserNotices::ToastFault("cashVoucherConfig is null.");
    Object()->SetActive(true);
  }
  if (!activities.IsRegisterWheelAwardThereAtLeastOne(data, activities.CashVoucherConfigData))
    co_return Close();
  // If the wheel gave nothing, the voucher alone is the award.
  if (!ActivityData::IsRegisterWheelAward(data)) data = nullptr;

  const bool hasArrived = isReceived_.Get();
  if (hasArrived) {
    if (const auto& player = PlayerInformation::Instance().PlayerData())
      NickNameText->SetText(player->Nickname);
    // The headline depends on what arrived: the voucher alone, both awards, or the wheel's money
    // alone.
    FundRewardsText->SetTextKey(!data        ? "RegisterAwardResultCashVoucher"
                                : hasVoucher ? "RegisterAwardResult"
                                             : "RegisterAwardResultCoin");
  }
  std::vector<Line> lines;
  // A promise puts all amounts into one line, while arrived money gets a line for each amount.
  if (data) lines = hasArrived ? ArrivedLines(*data, !hasVoucher) : std::vector{PromisedLine(*data)};
  // The voucher's wording for standing alone is used only after registration and without wheel
  // money. A promised voucher always gets the general wording.
  if (hasVoucher) lines.push_back(VoucherLine(hasArrived && !data));
  lineCount_.Set(static_cast<int>(lines.size()));
  for (const Line& line : lines)
    Scene::Make<RegisterWheelAwardUnit>(*ListUnit, ListRoot.Get())->SetData(line);
}

RegisterWheelAward::Line RegisterWheelAward::PromisedLine(const RegisterWheelDetail& slice) {
  return {WheelPrizes::ArtOf(slice.Currency), "RegisterWheelRewardContent",
          WheelPrizes::AmountsOf(slice).join('\n')};
}

// A line for each amount, as they lie in different places.
std::vector<RegisterWheelAward::Line> RegisterWheelAward::ArrivedLines(const RegisterWheelDetail& slice,
                                                                       bool standsAlone) {
  std::vector<Line> lines;
  for (const QString& amount : WheelPrizes::AmountsOf(slice)) {
    // This relies on AmountsOf naming the coins first. With a PlatformAmount above 0 and two
    // amounts, the first becomes a RandomJackpot line and the second goes through PaidMoney. With
    // a PlatformAmount of 0 even the first goes through PaidMoney.
    const bool isCoins = lines.empty() && slice.PlatformAmount > 0;
    const ActivityBonusData paid =
        isCoins ? ActivityBonusData{.BonusItemType = RouletteBonusItemType::RandomJackpot} : PaidMoney(slice);
    const RewardPlace::Way way = RewardPlace::To(paid);
    lines.push_back({WheelPrizes::ArtOf(paid.BonusItemType),
                     standsAlone ? "RegisterAwardRegistrationFundReward" : "RegisterWheelRewardContent",
                     amount, isCoins ? "RegisterAwardGoToJackpot" : way.CaptionKey,
                     [this, way] {
                       // This action is held by a button of the popup and may go with it on
                       // Close(). The local copies keep the popup and the way's function alive
                       // until the call below is done.
                       const auto self = shared_from_this();
                       const auto go = way.Go;
                       Close();
                       go();
                     },
                     RewardPlace::TextOf(paid)});
  }
  return lines;
}

RegisterWheelAward::Line RegisterWheelAward::VoucherLine(bool standsAlone) {
  return {"ticket", standsAlone ? "RegisterAwardCashVoucher" : "RegisterCashVoucherContent",
          GetCashVoucherAwardText(ActivityData::Instance().CashVoucherConfigData), "RegisterAwardGoToDeposit",
          [this] {
            // Only the lobby is needed after closing, so nothing has to be kept alive here.
            Close();
            LobbyScene::Instance()->OpenDepositWnd();
          }};
}
