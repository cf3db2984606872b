#include "core/assets/SiteFile.h"

#include "core/api/ApiOperation.h"
#include "core/assets/SiteSignature.h"
#include "core/json/Json.h"
#include "engine/Clock.h"
#include "engine/assets/AssetNetworking.h"
#include "engine/assets/Authenticity.h"
#include "engine/storage/Preferences.h"

namespace {

// Twice as long as a signature can be.
constexpr qsizetype kReadOfSignature = 256;

ApiOperation::Pointer AskAssetHost(const QString& url) {
  const auto operation = ApiOperation::Create(url, true)->Events(false, false);
  operation->Request().Timeout = AssetNetworking::REQ_TIMEOUT_SECONDS;
  return operation->Get();
}

// The moment of the latest signature that this installation has seen for a path.
class LatestSignature {
 public:
  explicit LatestSignature(const QString& path) : key_(QStringLiteral("SignedAt_") + path) {}

  qint64 Moment() const { return Preferences::GetString(key_).toLongLong(); }
  // Notes when the known file was signed. A moment in the future counts as now, or it would shut out all
  // files that are signed until then.
  void Remember(qint64 moment) const {
    moment = std::min<qint64>(moment, Clock::Instance().Now().time_since_epoch().count());
    if (moment > Moment()) Preferences::SetString(key_, QString::number(moment));
  }

 private:
  QString key_;
};

// Whether this can be one of the site's files, which are all objects in JSON. Where a file is missing or
// still being copied, some hosts say 200 and give a page or a word of their own, half the file or nothing.
bool IsAnObject(const QByteArray& bytes) {
  const auto read = Json::TryRead<JsonValue>(bytes);
  return read && read->IsObject();
}

// Object stores say 403 of a file that isn't there.
bool IsMissing(int status) {
  return status == 404 || status == 403;
}

}  // namespace

Task<SiteFile> SiteFile::Download(QString url) {
  const auto asked = AskAssetHost(url);
  // No redirect leads from https to http, so what was asked for by https has come by it all the way.
  const bool isByHttps = asked->Request().Uri.scheme() == u"https";
  const auto askedForSignature = isByHttps ? nullptr : AskAssetHost(url + SiteSignature::kSuffix);
  const Ref<ApiResponse> reply = co_await asked;

  // Some editors write byte-order marks, which mean nothing, but belong to what is signed.
  const QByteArray received = reply->BodyUtf8();
  SiteFile file{.Status = reply->Status,
                .Bytes = QByteArray(received).replace("\xEF\xBB\xBF", ""),
                .ErrorMessage = reply->ErrorMessage};
  if (IsMissing(file.Status)) file.Answer = HostAnswer::Given;
  if (isByHttps && file.Status == 200) {
    if (!IsAnObject(file.Bytes)) {
      Console::Error(url + " doesn't count: it is no JSON object");
      co_return SiteFile{.ErrorMessage = "no JSON object"};
    }
    file.Answer = HostAnswer::Given;
  }
  if (isByHttps) co_return file;
  const Ref<ApiResponse> signature = co_await askedForSignature;
  if (file.Status != 200) co_return file;

  const QString path = SiteSignature::PathOf(url);
  const QList<QByteArray> parts = signature->BodyUtf8().left(kReadOfSignature).simplified().split(' ');
  const qint64 moment = parts.first().toLongLong();
  // Some networks answer everything with a page of their own.
  const bool isASignature = signature->Status == 200 && parts.size() == 2 && moment > 0;
  if (!isASignature && !IsMissing(signature->Status)) co_return file;

  const bool isOfTheBuild = co_await OnWorker([=] {
    return Authenticity::IsSigned(SiteSignature::Content(path, moment, received),
                                  QByteArray::fromBase64(parts.last()), Authenticity::BuildKey());
  });
  const LatestSignature latest(path);
  const bool isLatest = moment >= latest.Moment();
  if (isOfTheBuild && isLatest) latest.Remember(moment);
  file.Answer = isOfTheBuild && isLatest ? HostAnswer::Given : HostAnswer::Unsigned;
  if (file.Answer == HostAnswer::Unsigned)
    Console::Error(QStringLiteral("%1 %2").arg(
        url, isOfTheBuild ? "was replaced by a later one" : "has no valid signature beside it"));
  co_return file;
}
