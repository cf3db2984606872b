#include "news/Inbox.h"

namespace {

struct DemoMessage {
  const char* Category;
  const char* Title;
  const char* Content;
  const char* Link = "";
};

constexpr DemoMessage kDemoMessages[] = {
    {"SYSTEM_ANNOUNCEMENT", "Planned maintenance",
     "Live tables pause tonight from <b>04:00 to 04:30</b>. Open bets are settled as usual, and your "
     "balance is not affected."},
    {"BENEFITS_NOTIFICATION", "Your deposit bonus is ready",
     "Deposit today and get up to <b>10% extra</b> in your bonus wallet.", "deposit"},
    {"ACCOUNT_INFO", "New login to your account",
     "Your account was opened on a new device. If that wasn't you, change your password and tell our "
     "support."},
    {"RECENT_ACTIVITY", "The daily draw is open",
     "Join with your coins before midnight. The more you stake, the better your chance.", "jackpot"},
    {"MEMBER_CENTER", "Every bet counts",
     "Thank you for playing with us. Every bet brings you closer to the next VIP level and its rewards."},
    {"SYSTEM_ANNOUNCEMENT", "Faster withdrawals",
     "Most bank withdrawals now arrive within ten minutes. Read how they are reviewed.", "/service"},
    {"BENEFITS_NOTIFICATION", "Coins for every bet",
     "Each game you play earns coins. Exchange them for money, or join a draw.", "jackpot"},
    {"ACCOUNT_INFO", "Keep your account safe",
     "We never ask for your password or a verification code. Don't share them with anybody."},
    {"RECENT_ACTIVITY", "Climb today's ranking",
     "The ten players with the highest turnover share the day's prizes. The ranking closes at midnight.",
     "jackpot"},
    {"MEMBER_CENTER", "Play within your limits",
     "Set yourself a budget and take breaks. Our support is there for you day and night.", "/service"},
    {"SYSTEM_ANNOUNCEMENT", "Twelve new games",
     "Draws, scratch cards and new tables have arrived in the lobby. Most of them can be tried for free."},
};
constexpr int kDemoRounds = 12;
constexpr int kDemoUnread = 8;

}  // namespace

Inbox::Inbox(Account& account) : ownerId_(account.Id) {
  if (!account.IsDemo) return;
  constexpr int kKinds = std::size(kDemoMessages);
  for (int age = kKinds * kDemoRounds - 1; age >= 0; --age) {
    const DemoMessage& text = kDemoMessages[age % kKinds];
    Add({.Category = text.Category,
         .Title = text.Title,
         .Content = text.Content,
         .Link = text.Link,
         .PopsUp = age == 1,
         .IsRead = age >= kDemoUnread,
         .Time = PlatformTime::Now() - (20 + age * 227) * PlatformTime::kMinute});
  }
}

const InboxMessage& Inbox::Add(InboxMessage message) {
  message.Id = QStringLiteral("M%1-%2").arg(ownerId_).arg(Messages.size() + 1);
  if (message.Time == 0) message.Time = PlatformTime::Now();
  return Messages.emplace_front(std::move(message));
}
