#pragma once

// A file that the operator changes by himself on the asset hosts, such as the site's settings, with word of
// whether it is his. By https the host's certificate vouches for it, else only its signature does.

#include <QByteArray>
#include <QString>

#include "engine/Task.h"

// The answer of an asset host that was asked for a file. That there is no such file is an answer, too.
enum class HostAnswer { None, Unsigned, Given };

struct SiteFile {
  HostAnswer Answer = HostAnswer::None;
  int Status = 0;  // 0 when no reply came, or none that can be the file
  QByteArray Bytes;
  QString ErrorMessage;

  bool IsGenuine() const { return Status == 200 && Answer == HostAnswer::Given; }

  // Asks the current host. Fails only if that has no valid address. Once a signed file was seen, an older
  // signature doesn't count any more: its file may name a server that has changed hands since.
  static Task<SiteFile> Download(QString url);
};
