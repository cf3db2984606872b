#pragma once

// The page that a payment provider shows in the player's browser.

#include "server/Http.h"

// All texts in English.
struct ProviderPage {
  QString Provider;
  QString Icon;
  QString Caption;
  // The largest thing on the page.
  QString Figure;
  std::vector<std::pair<QString, QString>> Rows;
  // A button posts "action" to the page's own address. The first is the main one.
  std::vector<std::pair<QString, QString>> Buttons;
  QString Outcome;
  bool IsGoodOutcome = true;

  // In the request's language.
  HttpReply Reply(const HttpRequest& request) const;
};
