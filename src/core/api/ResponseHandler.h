#pragma once

// The body of a reply, and its text in the encoding that the reply names.

#include <QString>
#include <QStringDecoder>

class ResponseHandler {
 public:
  void ReceiveData(QByteArray body, const QString& contentType);

  QString Body() const;
  // UTF-8 when the content type names no charset, or one that isn't known.
  QStringDecoder GetTextEncoder() const;

  QByteArray RawData;

 private:
  QString contentType_;
};
