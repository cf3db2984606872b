#pragma once

// The page that a payment provider shows in the player's browser.

#include "server/Http.h"

// The page's texts are given in English.
struct ProviderPage {
  QString Provider;
  QString Icon;
  QString Caption;
  // The text that the page shows largest, such as the amount.
  QString Figure;
  std::vector<std::pair<QString, QString>> Rows;
  // Each button's "action", which it posts to the page's own address, and its text. The first is the main
  // button.
  std::vector<std::pair<QString, QString>> Buttons;
  QString Outcome;
  bool IsGoodOutcome = true;

  // The page in the language of the request.
  HttpReply Reply(const HttpRequest& request) const;
};
