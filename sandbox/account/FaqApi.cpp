#include "account/Faq.h"
#include "platform/Area.h"

std::span<const std::pair<const char*, const char*>> QuestionsAndAnswers() {
  static constexpr std::pair<const char*, const char*> kQuestionsAndAnswers[] = {
      {"How do I deposit?",
       "Open Deposit, choose a channel and an amount, and pay on the page that opens. Your balance changes "
       "as "
       "soon as the payment is confirmed."},
      {"How long does a withdrawal take?",
       "Every withdrawal is reviewed first. Most are paid within an hour; a refused one returns to your "
       "balance."},
      {"Why can't I withdraw my whole balance?",
       "Deposits and bonuses ask for a turnover before they can be withdrawn. Bonus details shows how much "
       "is "
       "left."},
      {"I have forgotten my password.",
       "Tap \"Forgot password\" on the login page and we send a code to your phone or mail address."},
      {"Do I lose my balance when I register as a guest?",
       "No. Your guest account becomes your member account, with its balance and records."},
      {"Is this real money?", "No. This is a demonstration site: its players and amounts are made up."},
  };
  return kQuestionsAndAnswers;
}

SANDBOX_AREA(FaqApi) {
  router.Get("/cms-api/playerFaq/list.html", [](const HttpRequest&) {
    JsonValue list = JsonValue::Array();
    for (const auto& [question, answer] : QuestionsAndAnswers()) {
      const size_t place = list.Items().size() + 1;
      list.Append(JsonValue::Object(
          {{"id", QString::number(place)}, {"title", question}, {"content", answer}, {"orderNum", place}}));
    }
    return Success(list);
  });
}
