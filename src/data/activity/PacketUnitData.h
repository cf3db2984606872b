#pragma once

// A red packet as the popup gets it. The kind tells which of the three it is.

#include "services/wallet/FundModels.h"

enum class PacketTypeEnum { Grab, Given, Reward };

struct PacketUnitData {
  explicit PacketUnitData(::PacketTypeEnum kind) : PacketTypeEnum(kind) {}
  virtual ~PacketUnitData() = default;

  ::PacketTypeEnum PacketTypeEnum;
  QString ShowKey;  // under this key the packet counts as shown
};

struct GrabPacketUnitData : PacketUnitData {
  GrabPacketUnitData() : PacketUnitData(::PacketTypeEnum::Grab) {}

  QString MessageId;
  QString PacketId;
  bool ConditionStatus = false;
  int64_t Countdown = 0;
  std::vector<int32_t> StartTime;
  std::vector<int32_t> EndTime;
  bool FirstRecharge = false;
};

struct GivenPacketUnitData : PacketUnitData {
  GivenPacketUnitData() : PacketUnitData(::PacketTypeEnum::Given) {}

  QString MessageId;
  QString PacketId;
};

// A reward that the site has granted by hand.
struct RewardPacketUnitData : PacketUnitData {
  RewardPacketUnitData() : PacketUnitData(::PacketTypeEnum::Reward) {}

  QString RecordId;
  Decimal Amount;
  std::vector<I18NUnitTitle> i18NUnitTitles;
  PopUpTypeAfterCloseEnum PopUpTypeAfterClose = PopUpTypeAfterCloseEnum::NONE;

  // The title in exactly that language, else an empty text.
  QString GetTitleName(const QString& languageKey) const {
    for (const I18NUnitTitle& title : i18NUnitTitles) {
      if (title.Locale == languageKey) return title.Title;
    }
    return {};
  }
};
