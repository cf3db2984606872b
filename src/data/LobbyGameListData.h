#pragma once

// LobbyGameListData holds what the start has fetched about the operator's site, and the figures that the
// server pushes during play. It also knows how the site writes times and amounts.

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
  QString CurrencyName;        // the jackpot's currency
  QString GameName;
  QImage LogoSprite;
  QString StrCurrencyImg;  // the jackpot's icon, Base64

  // The site's phone prefix and currency. Until the site data has arrived they are India's.
  QString AreaCode() const;
  QString MainCurrency() const;
  QImage CurrencyIcon() const;
  // A winner's name as it is shown: a phone number gets the site's prefix.
  QString WithAreaCode(const QString& player) const;
  // Whether bonuses wait in the bonus wallet until their turnover is met.
  bool FreezesBonuses() const {
    return SiteData && SiteData->AuditModel == WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT;
  }

  // The site's local time at a moment, which may be given in Unix milliseconds. It is UTC if the site's time
  // zone can't be read.
  SiteTime ChangeTimeZoneToDateTime(int64_t timestamp) const;
  SiteTime ChangeTimeZoneToDateTime(UtcTime moment) const;
  // The site's local time now. Compare every other site time with it.
  SiteTime SiteNow() const { return ChangeTimeZoneToDateTime(Clock::Instance().Now()); }
  // The Unix milliseconds at which the site's clock shows that time.
  int64_t ToTimestamp(SiteTime time) const {
    return (time.time_since_epoch() - ChangeTimeZoneToDateTime(int64_t{0}).time_since_epoch()).count();
  }
  // The local time in the zone that a text such as "GMT+05:30" names.
  static SiteTime ToZone(UtcTime moment, QString timeZone);

  // The patterns of short dates, which go by the site's currency.
  QString YearMonthPattern() const;
  // Nothing in the client calls it.
  QString DateHourMinutePattern() const;
  QString MonthDayTimePattern() const;
  QString MonthDayPattern() const;
  // Full dates and times go by the site's language, but day and month stand in the order of the short dates:
  // 5/12 and 12/5/2026 would be read as two days.
  Culture DatePattern() const;

  // How the site writes numbers and money.
  const Culture& MoneyPattern() const;
  // How amounts are shown: by MoneyPattern, but Bengali ones have a decimal point, and commas between groups
  // of three digits.
  const Culture& AmountPattern() const;
  // 1234567 with 2 decimals is "1.23M"; on an Indonesian site "1,23jt", as "M" is a thousand millions there.
  // A rounding mode of 0 cuts, any other rounds.
  QString FormatNumberWithUnit(const Decimal& value, int decimals, int roundingMode) const;
  static Decimal Truncate(const Decimal& value, int decimals) { return value.Truncate(decimals); }
};
