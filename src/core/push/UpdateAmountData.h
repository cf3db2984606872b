#pragma once

#include "core/json/Json.h"

// The content of the push "UPDATE_AMOUNT". Its figures are never shown: the server is asked.
struct UpdateAmountData {
  QString Balance;
  QString CanWithdrawAmount;
  QString Username;

  static constexpr auto Fields() {
    return std::tuple(Field("balance", &UpdateAmountData::Balance),
                      Field("canWithdrawAmount", &UpdateAmountData::CanWithdrawAmount),
                      Field("username", &UpdateAmountData::Username));
  }
};
