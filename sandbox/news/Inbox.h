#pragma once

// A player's messages.

#include <deque>

#include "platform/Platform.h"

struct InboxMessage {
  QString Category;
  QString Title;
  QString Content;
  // "deposit", "jackpot", "activity", a page of the sandbox such as "/service", or an address outside.
  QString Link;
  QString ActivityType;
  QString ActivityId;
  bool PopsUp = false;
  bool IsRead = false;
  qint64 Time = 0;
  QString Id;
};

struct Inbox {
  // The demonstration account has several pages in each category.
  explicit Inbox(Account& account);

  const InboxMessage& Add(InboxMessage message);

  // The newest first.
  std::deque<InboxMessage> Messages;

 private:
  QString ownerId_;
};

// Gives what the player's client gets; one that is connected hears of it at once.
JsonValue SendMessage(Platform& platform, Account& account, InboxMessage message);
