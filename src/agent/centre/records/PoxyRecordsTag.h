#pragma once

// The agent's bonuses of one kind and a range of days, under their total.

#include "agent/centre/AgentTab.h"
#include "kit/records/RecordList.h"

class PoxyRecordsTag : public AgentTab {
 public:
  enum class BonusType { ProxyRouletteBonus, ProxyCommissionReward, ProxyInvitationBonus };

  Part<RecordList> Records{this, "Records"};

  AgentTagType TagType() const override { return AgentTagType::Records; }
  // Loads the records at the first selection only.
  void OnSelect() override;

 private:
  bool isFirstLoad_ = true;
};
