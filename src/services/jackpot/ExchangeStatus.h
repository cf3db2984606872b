/*
 * Ties each state of an exchange to the server's text for it; None has the word "NULL", a string
 * like the others and not a JSON null.
 */
#pragma once

// How an exchange's turnover task stands.

#include "core/json/EnumTexts.h"

enum class ExchangeStatus { None, InProgress, ReceivedNotify, Finish, Expired, UserCancel };
template <>
inline constexpr auto EnumTexts<ExchangeStatus> = std::to_array<EnumText<ExchangeStatus>>({
    {ExchangeStatus::None, "NULL"},
    {ExchangeStatus::InProgress, "inProgress"},
    {ExchangeStatus::ReceivedNotify, "receivedNotify"},
    {ExchangeStatus::Finish, "finish"},
    {ExchangeStatus::Expired, "expired"},
    {ExchangeStatus::UserCancel, "userCancel"},
});
