/*
 * Inserts a run of random letters and digits into a host name and notes its start and length.
 * Validate cuts the run out again by those two numbers and compares the rest with the original
 * host. The offset isn't part of the signature, so both sides must use the same one.
 */
#include "core/crypto/HostSigner.h"

#include <QRandomGenerator>
#include <QStringList>
#include <cstdio>
#include <stdexcept>

namespace HostSigner {
namespace {

constexpr QStringView CHARACTERS = u"abcdefghijklmnopqrstuvwxyz0123456789";
constexpr int kUntouchedEnd = 4;

}  // namespace

SignHostResult Sign(const QString& host, int offset, int minimumStart, int minimumLength, int maximumLength) {
  if (host.trimmed().isEmpty()) throw std::invalid_argument("host 不能為空");
  if (host.size() < kUntouchedEnd) {
    std::puts("加密失败,已忽略,不支持长度小于4位的域名");
    return {host, {}};
  }
  // The largest start that still leaves the last four characters whole. For "example.com" with
  // offset 1 it is 11 - 4 - 1 = 6, so the run goes in at 7 at the latest, just before ".com".
  const int maximumStart = static_cast<int>(host.size()) - kUntouchedEnd - std::max(offset, 0);
  if (offset + minimumStart < 0 || maximumStart < std::max(minimumStart, 0)) return {host, {}};

  const int start = GetRandom(minimumStart, maximumStart);
  const QString run = GenerateRandomString(GetRandom(minimumLength, maximumLength));
  // The signature holds the start without the offset: a run of 5 inserted at 7 with offset 1 gives
  // "6,5".
  return {QString(host).insert(offset + start, run), QStringLiteral("%1,%2").arg(start).arg(run.size())};
}

bool Validate(const QString& sig, const QString& sigHost, const QString& originalHost, int offset) {
  const QStringList parts = sig.split(u',');
  if (parts.size() != 2 || originalHost.trimmed().isEmpty()) return false;
  bool hasStart = false;
  bool hasLength = false;
  // Added as qsizetype, so that a large number in the signature can't overflow an int.
  const qsizetype position = qsizetype{offset} + parts[0].toInt(&hasStart);
  const qsizetype length = parts[1].toInt(&hasLength);
  if (!hasStart || !hasLength || position < 0 || length < 0 || sigHost.size() < position + length)
    return false;
  return QString(sigHost).remove(position, length) == originalHost && !originalHost.contains(u"..");
}

int GetRandom(int min, int max) {
  if (min > max) throw std::invalid_argument("min 不能大於 max");
  // The upper bound of bounded() is exclusive. In 64 bits, max + 1 also works for the largest int.
  return static_cast<int>(QRandomGenerator::global()->bounded(qint64{min}, qint64{max} + 1));
}

QString GenerateRandomString(int length) {
  QString text;
  while (text.size() < length) text += CHARACTERS[QRandomGenerator::global()->bounded(CHARACTERS.size())];
  return text;
}

}  // namespace HostSigner
