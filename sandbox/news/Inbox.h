#pragma once

// The messages in a player's news centre.

#include <deque>

#include "platform/Platform.h"

struct InboxMessage {
  QString Category;
  QString Title;
  QString Content;
  // Where the message leads: "deposit", "jackpot", "activity", a page of the sandbox such as "/service", or
  // an address outside.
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

  // The messages, newest first.
  std::deque<InboxMessage> Messages;

 private:
  QString ownerId_;
};

// Puts a message into the player's inbox and pushes it. Returns the record that the client gets.
JsonValue SendMessage(Platform& platform, Account& account, InboxMessage message);
