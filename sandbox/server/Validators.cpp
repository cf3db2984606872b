/*
 * Marks replies with a tag and a date by which a client can ask again, and names content types by
 * file ending.
 */
#include "server/Validators.h"

#include <QCryptographicHash>
#include <QLocale>

HttpReply WithValidators(const HttpRequest& request, HttpReply reply, const QDateTime& changedAt) {
  const QByteArray tag =
      '"' + QCryptographicHash::hash(reply.Body, QCryptographicHash::Md5).toHex().left(16) + '"';
  const QByteArray changed =
      QLocale::c().toString(changedAt.toUTC(), QStringLiteral("ddd, dd MMM yyyy HH:mm:ss 'GMT'")).toLatin1();
  const QByteArray knownTag = request.Headers.Get("If-None-Match");
  // The date counts only when no tag was sent. It is compared as text, so a later date doesn't
  // match either.
  const bool isKnown =
      knownTag.isEmpty() ? request.Headers.Get("If-Modified-Since") == changed : knownTag == tag;
  if (isKnown) reply = {304, {}, {}};
  reply.Headers.Add("ETag", tag);
  reply.Headers.Add("Last-Modified", changed);
  return reply;
}

QByteArray ContentTypeOf(const QString& path) {
  static const QHash<QString, QByteArray> types{
      {"json", "application/json"}, {"png", "image/png"}, {"jpg", "image/jpeg"},
      {"webp", "image/webp"},       {"gif", "image/gif"}, {"html", "text/html;charset=UTF-8"}};
  // A path without a dot is looked up whole and so gets the general type.
  return types.value(path.section('.', -1).toLower(), "application/octet-stream");
}
