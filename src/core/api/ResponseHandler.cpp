#include "core/api/ResponseHandler.h"

#include <QRegularExpression>

#include "engine/Console.h"

void ResponseHandler::ReceiveData(QByteArray body, const QString& contentType) {
  RawData = std::move(body);
  contentType_ = contentType;
}

QString ResponseHandler::Body() const {
  return RawData.isEmpty() ? QString() : QString(GetTextEncoder().decode(RawData));
}

QStringDecoder ResponseHandler::GetTextEncoder() const {
  static const QRegularExpression kCharset(QStringLiteral(R"(charset[^=]*=[\s"']*([^\s"';]*))"),
                                           QRegularExpression::CaseInsensitiveOption);
  if (const auto charset = kCharset.match(contentType_); charset.hasMatch()) {
    QStringDecoder named(qUtf8Printable(charset.captured(1)));
    if (named.isValid()) return named;
    Console::Warning(QStringLiteral("Unsupported encoding '%1': not known here").arg(charset.captured(1)));
  }
  return QStringDecoder(QStringDecoder::Utf8);
}
