// Answers the news centre's requests: for the categories, for pages of messages, and to mark them as read.

#include <QRegularExpression>

#include "news/Inbox.h"
#include "platform/Area.h"
#include "server/Translations.h"

namespace {

constexpr std::pair<const char*, const char*> kInboxCategories[] = {
    {"SYSTEM_ANNOUNCEMENT", "Announcements"},
    {"BENEFITS_NOTIFICATION", "Benefits"},
    {"ACCOUNT_INFO", "Account"},
    {"RECENT_ACTIVITY", "Events"},
    {"MEMBER_CENTER", "Member centre"},
};

QString KnownInboxCategory(const QString& code) {
  for (const auto& category : kInboxCategories)
    if (code == category.first) return code;
  throw Refused("There is no such category");
}

JsonValue MessageRecord(const Platform& platform, const Account& account, const InboxMessage& message) {
  const bool isPage = message.Link.startsWith('/');
  const bool isOutside = isPage || message.Link.contains("://");
  const bool isInside = !isOutside && !message.Link.isEmpty();
  return JsonValue::Object({{"id", message.Id},
                            {"category", message.Category},
                            {"userId", account.Id},
                            {"title", message.Title},
                            {"content", message.Content},
                            {"isPopup", message.PopsUp ? "true" : "false"},
                            {"jumpLinkType", isOutside  ? "OUTSIDE"
                                             : isInside ? "INSIDE"
                                                        : "EMPTY"},
                            {"linkType", isInside ? message.Link : QString()},
                            {"linkUrl", isPage      ? platform.Url() + message.Link
                                        : isOutside ? message.Link
                                                    : QString()},
                            {"activityType", message.ActivityType},
                            {"activityId", message.ActivityId},
                            {"createTime", message.Time}});
}

// The number of unread messages in the category, or in all if none is named.
int UnreadMessages(Account& account, const QString& category = {}) {
  return static_cast<int>(
      std::ranges::count_if(account.State<Inbox>().Messages, [&](const InboxMessage& message) {
        return !message.IsRead && (category.isEmpty() || message.Category == category);
      }));
}

HttpReply ListInboxCategories(Account& account, const HttpRequest&) {
  const auto& messages = account.State<Inbox>().Messages;
  JsonValue list = JsonValue::Array();
  for (const auto& [code, name] : kInboxCategories) {
    JsonValue& row = list.Append(JsonValue::Object({{"id", QString::number(list.Items().size() + 1)},
                                                    {"category", code},
                                                    {"name", name},
                                                    {"unread", UnreadMessages(account, code)}}));
    const auto newest = std::ranges::find(messages, QString(code), &InboxMessage::Category);
    const bool isEmpty = newest == messages.end();
    row.Set("content",
            isEmpty ? QString("") : QString(newest->Content).remove(QRegularExpression("<[^>]*>")));
    row.Set("publishTime", isEmpty ? QString("") : QString::number(newest->Time));
  }
  return Success(list);
}

// Gives a page of a category's messages, and marks the whole category as read.
HttpReply OpenInboxCategory(const Platform& platform, Account& account, const HttpRequest& request) {
  const QString category = KnownInboxCategory(request.Needed("category").ToText());
  const int64_t number = request.Needed("pageNumber").ToInt64();
  const int64_t size = request.Needed("pageSize").ToInt64();
  const bool hadUnread = UnreadMessages(account, category) > 0;
  std::vector<JsonValue> records;
  for (InboxMessage& message : account.State<Inbox>().Messages) {
    if (message.Category != category) continue;
    message.IsRead = true;
    records.push_back(MessageRecord(platform, account, message));
  }
  JsonValue page = PageOf(records, number, size);
  page.Set("isUnread", hadUnread);
  return Success(page);
}

HttpReply ListPopupMessages(const Platform& platform, Account& account, const HttpRequest&) {
  JsonValue list = JsonValue::Array();
  for (const InboxMessage& message : account.State<Inbox>().Messages)
    if (message.PopsUp && !message.IsRead) list.Append(MessageRecord(platform, account, message));
  return Success(list);
}

HttpReply MarkMessageRead(Account& account, const HttpRequest& request) {
  auto& messages = account.State<Inbox>().Messages;
  const auto message = std::ranges::find(messages, request.Needed("id").ToText(), &InboxMessage::Id);
  if (message == messages.end()) return Refusal("There is no such message");
  message->IsRead = true;
  return Success(true);
}

JsonValue OrderedMessage(Platform& platform, const JsonValue& order) {
  const auto text = [&](const char* key, const char* otherwise = nullptr) {
    return order[key].IsNull() ? QString(otherwise) : order[key].ToText();
  };
  return SendMessage(platform, platform.Named(order),
                     {.Category = KnownInboxCategory(text("category", "SYSTEM_ANNOUNCEMENT")),
                      .Title = text("title", "A message for you"),
                      .Content = text("content", "Thank you for playing with us."),
                      .Link = text("link"),
                      .ActivityType = text("activityType"),
                      .ActivityId = text("activityId"),
                      .PopsUp = order["popup"].ToBool()});
}

}  // namespace

JsonValue SendMessage(Platform& platform, Account& account, InboxMessage message) {
  const InboxMessage& sent = account.State<Inbox>().Add(std::move(message));
  JsonValue record = MessageRecord(platform, account, sent);
  for (const char* text : {"title", "content"})
    record.Set(text, TranslationOf(record[text].ToText(), platform.Language));
  platform.Push(account, "SITE_MSG");
  if (sent.PopsUp) platform.Push(account, "SITE_MSG_POPUP", record);
  return record;
}

SANDBOX_AREA(Inbox) {
  const QString folder = QStringLiteral("/merchant-api/userMessage/");
  router.Get(folder + "list", platform.ForPlayer(ListInboxCategories));
  // Takes a player's letter to the operator, and drops it.
  router.Post("/message-api/userMessage/send",
              platform.ForPlayer([](Account&, const HttpRequest&) { return Success(true); }));
  router.Post(folder + "details",
              platform.ForPlayer(std::bind_front(OpenInboxCategory, std::cref(platform))));
  router.Post(folder + "popupDetails",
              platform.ForPlayer(std::bind_front(ListPopupMessages, std::cref(platform))));
  router.Put(folder + "read", platform.ForPlayer(MarkMessageRead));
  router.Put(folder + "readAll", platform.ForPlayer([](Account& account, const HttpRequest&) {
    for (InboxMessage& message : account.State<Inbox>().Messages) message.IsRead = true;
    return Success(true);
  }));
  router.Get(folder + "unread", platform.ForPlayer([](Account& account, const HttpRequest&) {
    return Success(UnreadMessages(account));
  }));
  router.Control("POST", "message", [&](const JsonValue& order) { return OrderedMessage(platform, order); });
}
