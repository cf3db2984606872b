/*
 * Alters replies by the faults ordered for their paths, and keeps count of the requests. Deliver
 * picks one fault for a request, uses up one of its statuses, and then shapes the reply and the
 * way it is sent. For late replies it turns to LateReads, whose memory is filled by RememberReads
 * and so depends on that call coming before each request.
 */
#include "server/Faults.h"

#include <algorithm>

#include "server/Router.h"

namespace {

bool Fits(const QString& pattern, const QString& path) {
  return pattern.endsWith('*') ? path.startsWith(QStringView(pattern).chopped(1)) : path == pattern;
}

// Replies older than this are dropped, so a longer delay gets the oldest one still kept.
constexpr std::chrono::seconds kLongestMemory{10};

}  // namespace

void LateReads::Remember(const std::function<HttpReply(const HttpRequest&)>& answer) {
  const auto now = std::chrono::steady_clock::now();
  // Repeats each known read with its stored request. Replies are added in order of time, so the
  // outdated ones are all at the front.
  for (auto& [key, read] : reads_) {
    while (!read.Past.empty() && read.Past.front().first < now - kLongestMemory) read.Past.pop_front();
    read.Past.emplace_back(now, answer(read.Request));
  }
}

HttpReply LateReads::Of(const HttpRequest& request, int milliseconds,
                        const std::function<HttpReply()>& answer) {
  // The session and the body belong to the key, so that two players who read the same path don't
  // get each other's data.
  const QByteArray key =
      (request.Path + '?' + request.Query.toString() + ' ' + request.Session()).toUtf8() + request.Body;
  // Creates the entry on the first read; only from then on does Remember repeat it.
  Read& read = reads_[key];
  read.Request = request;
  // Each stored reply was taken right before a request, so the first one after that moment tells what held
  // then.
  const auto then = std::chrono::steady_clock::now() - std::chrono::milliseconds(milliseconds);
  // Say replies were stored at 0 s and 3 s, and at 4 s one asks for 2000 ms ago. The moment meant
  // is 2 s, so the reply of 3 s is taken: it was stored before that request could change anything.
  const auto held = std::ranges::find_if(read.Past, [&](const auto& past) { return past.first >= then; });
  return held == read.Past.end() ? answer() : held->second;
}

// Adding at the back also makes this fault the newest, which the search from the end in Deliver
// relies on.
void Faults::Set(const Fault& fault) {
  Remove(fault.Path);
  faults_.push_back(fault);
}

void Faults::Remove(const QString& path) {
  std::erase_if(faults_, [&](const Fault& fault) { return fault.Path == path; });
}

void Faults::RememberReads(const std::function<HttpReply(const HttpRequest&)>& answer) const {
  for (const Fault& fault : faults_) fault.Reads->Remember(answer);
}

Delivery Faults::Deliver(const HttpRequest& request, const std::function<HttpReply()>& answer) {
  // A fault of exactly this path goes before a pattern, and a newer fault before an older one.
  auto found = std::find_if(faults_.rbegin(), faults_.rend(),
                            [&](const Fault& fault) { return fault.Path == request.Path; });
  if (found == faults_.rend())
    found = std::find_if(faults_.rbegin(), faults_.rend(),
                         [&](const Fault& fault) { return Fits(fault.Path, request.Path); });
  if (found == faults_.rend()) return {answer()};

  // A copy, since the erasure below may remove the element that is still needed afterwards.
  const Fault fault = *found;
  int status = 200;
  if (!fault.Statuses.empty()) {
    status = fault.Statuses.front();
    found->Statuses.erase(found->Statuses.begin());
    // The fault goes with its last status, because an empty list would make it permanent. For
    // {500, 200} the first request fails, the second is answered normally, and then the fault is
    // gone. A reverse iterator's base lies one past its element, hence the step with next.
    if (found->Statuses.empty()) faults_.erase(std::next(found).base());
  }

  Delivery delivery;
  // The request is handled only where answer() runs. A status other than 200 or a body of the
  // fault's own leaves the platform's data untouched.
  if (status != 200)
    delivery.Reply = PlainJson(
        JsonValue::Object({{"code", QString::number(status)}, {"data", {}}, {"message", ""}}), status);
  else if (!fault.Body)
    delivery.Reply = fault.Late > 0 ? fault.Reads->Of(request, fault.Late, answer) : answer();
  if (fault.Body) {
    // Replaces all headers of the reply, but keeps its status. Location is added later and so
    // survives.
    delivery.Reply.Headers = {{"Content-Type", fault.ContentType.toUtf8()}};
    delivery.Reply.Body = fault.Body->toUtf8();
  }
  if (!fault.Location.isEmpty()) delivery.Reply.Headers.Add("Location", fault.Location.toUtf8());
  // Flips the lowest bit, so the length stays right: "abcd" becomes "abbd".
  if (QByteArray& body = delivery.Reply.Body; fault.Alter && !body.isEmpty())
    body[body.size() / 2] = static_cast<char>(body[body.size() / 2] ^ 1);
  delivery.DelayMilliseconds = fault.Delay;
  delivery.TrickleBytes = fault.Trickle;
  if (fault.Cut) delivery.End = Delivery::Ending::CutShort;
  // Comes after Cut, so it wins when both are set.
  if (fault.Close) delivery.End = Delivery::Ending::Unanswered;
  return delivery;
}

void RequestCounts::Add(const HttpRequest& request) {
  Entry& entry = paths_[request.Path];
  ++entry.Count;
  entry.Last = request;
}

JsonValue RequestCounts::Of(const QString& path) const {
  const auto found = paths_.find(path);
  if (found == paths_.end()) return JsonValue::Object({{"count", 0}, {"last", {}}});
  const HttpRequest& last = found->second.Last;
  JsonValue headers = JsonValue::Object();
  for (const auto& [name, value] : last.Headers.Lines)
    headers.Set(QString::fromLatin1(name.toLower()), QString::fromUtf8(value));
  return JsonValue::Object({{"count", found->second.Count},
                            {"last", JsonValue::Object({{"method", QString::fromLatin1(last.Method)},
                                                        {"query", last.Query.toString()},
                                                        {"headers", headers},
                                                        {"body", QString::fromUtf8(last.Body)}})}});
}

JsonValue RequestCounts::All() const {
  JsonValue counts = JsonValue::Object();
  for (const auto& [path, entry] : paths_) counts.Set(path, entry.Count);
  return counts;
}
