/*
 * Renews the unread count, and logs a failure instead of passing it on.
 */
#include "messages/news/NewsUnread.h"

#include "services/news/NewsCenterService.h"

Task<> NewsUnread::Recount() {
  try {
    co_await NewsCenterService::GetUnread();
  } catch (...) {
    LogError("the unread messages", std::current_exception());
  }
}
