#pragma once

// What is known of the operator's site once the start has fetched it, the figures that the server pushes
// during play, and how the site writes times and amounts.

#include <QImage>
#include <QString>

#include "core/common/Singleton.h"
#include "core/text/Culture.h"
#include "engine/Clock.h"
#include "services/jackpot/ExchangeStatus.h"
#include "services/rewards/ActivityBonus.h"
#include "services/rewards/ActivityType.h"
#include "services/site/PublicConfig.h"

class LobbyGameListData : public Singleton<LobbyGameListData> {
 public:
  struct WebSocketJackpotData {
    Decimal Amount;
    ExchangeStatus Status = ExchangeStatus::None;

    static constexpr auto Fields() {
      return AllSkipNull(Field("amount", &WebSocketJackpotData::Amount),
                         Field("status", &WebSocketJackpotData::Status));
    }
  };

  struct WebSocketActivityData {
    Decimal Amount;
    QString BonusSendWay;
    ::PopupType PopupType = ::PopupType::UNAUDITED;
    ::ActivityType ActivityType{};
    QString ActivityId;
    bool AutoAllocation = false;
    QString Currency;

    static constexpr auto Fields() {
      return AllSkipNull(Field("value", &WebSocketActivityData::Amount),
                         Field("bonusSendWay", &WebSocketActivityData::BonusSendWay),
                         Field("popupType", &WebSocketActivityData::PopupType),
                         Field("activity_type", &WebSocketActivityData::ActivityType),
                         Field("message_id", &WebSocketActivityData::ActivityId),
                         Field("autoAllocation", &WebSocketActivityData::AutoAllocation),
                         Field("currency", &WebSocketActivityData::Currency));
    }
  };

  // Pushed figures that wait for the popup that shows and resets them.
  struct WebSocketInfoData {
    Decimal RechargeAdd;
    Decimal BetAdd;
    bool IsUpVIP = false;
    QString OldVIPLevel;
    QString NewVIPLevel;
    Ref<WebSocketJackpotData> Jackpot;
    Decimal GameCurrency;
    Decimal JackpotPool;
  };

  WebSocketInfoData WebSocketInfo;
  Ref<PublicConfig> SiteData;  // none until the site has answered
  QString CurrencyName;        // of the jackpot
  QString GameName;
  QImage LogoSprite;
  QString StrCurrencyImg;  // the jackpot's icon, Base64

  // The phone prefix and the currency have a value before the site data has arrived, too.
  QString AreaCode() const;
  QString MainCurrency() const;
  QImage CurrencyIcon() const;
  // The name of a winner, with the prefix where it is a phone number.
  QString WithAreaCode(const QString& player) const;
  // Bonuses wait in the bonus wallet until their turnover is met.
  bool FreezesBonuses() const {
    return SiteData && SiteData->AuditModel == WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT;
  }

  // The clock face at the site for UTC milliseconds or a moment. Without a readable time zone it is UTC.
  SiteTime ChangeTimeZoneToDateTime(int64_t timestamp) const;
  SiteTime ChangeTimeZoneToDateTime(UtcTime moment) const;
  // What every site time is compared with.
  SiteTime SiteNow() const { return ChangeTimeZoneToDateTime(Clock::Instance().Now()); }
  // The other way: the Unix milliseconds at which the site's clock shows that face.
  int64_t ToTimestamp(SiteTime time) const {
    return (time.time_since_epoch() - ChangeTimeZoneToDateTime(int64_t{0}).time_since_epoch()).count();
  }
  // The face for any zone text such as "GMT+05:30".
  static SiteTime ToZone(UtcTime moment, QString timeZone);

  // Short dates go by the site's currency.
  QString YearMonthPattern() const;
  QString DateHourMinutePattern() const;
  QString MonthDayTimePattern() const;
  QString MonthDayPattern() const;
  // Full dates and times go by the site's language. Where that puts day and month the other way round than
  // the short dates, they follow those, with 24 hours: 5/12 and 12/5/2026 would be read as two days.
  Culture DatePattern() const;

  // How the site writes numbers and money.
  const Culture& MoneyPattern() const;
  // How amounts are shown: the same, but Bengali ones have a point and commas between groups of three.
  const Culture& AmountPattern() const;
  // 1234567 with 2 decimals is "1.23M"; on an Indonesian site "1,23jt", as "M" is a thousand millions there.
  // A rounding mode of 0 cuts, any other rounds.
  QString FormatNumberWithUnit(const Decimal& value, int decimals, int roundingMode) const;
  static Decimal Truncate(const Decimal& value, int decimals) { return value.Truncate(decimals); }
};
