#pragma once

// Signs the site's files with a key of the test's own, which the client trusts while this object lives.

#include <QDateTime>
#include <QTemporaryDir>

#include "SigningKey.h"
#include "core/assets/SiteSignature.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "support/servers/TestServer.h"

class SiteSigner {
 public:
  SiteSigner() {
    AtomicFile::Write(folder_.filePath("catalog_key.pub"), key_.PublicHalf().toBase64());
    Paths::SetShipped(folder_.path());
  }
  ~SiteSigner() { Paths::SetShipped(formerShipped_); }

  QByteArray Sign(const QString& url, const QByteArray& bytes,
                  qint64 moment = QDateTime::currentMSecsSinceEpoch()) const {
    return key_.SignFile(SiteSignature::PathOf(url), moment, bytes);
  }
  // Makes the server answer every address with this file, and with its signature where that is asked for.
  void Serve(TestServer& server, const TestServer::Answer& file) const {
    server.Handle([this, file](const TestServer::Received& request) -> TestServer::Answer {
      const QString path = QString::fromUtf8(request.Path());
      if (!path.endsWith(SiteSignature::kSuffix)) return file;
      return {.Body = Sign(path.chopped(SiteSignature::kSuffix.size()), file.Body)};
    });
  }

 private:
  QTemporaryDir folder_;
  SigningKey key_ = SigningKey::MadeIfMissing(folder_.path());
  QString formerShipped_ = Paths::Shipped();
};
