#pragma once

// ChannelNames tells what the site calls its payment channels, of which offers know only the codes.

#include <QString>
#include <map>

#include "engine/Task.h"

class ChannelNames {
 public:
  static Task<ChannelNames> Load();
  // The channel's name, or the code in capitals where the site tells none.
  QString Of(const QString& code) const;

 private:
  std::map<QString, QString> names_;
};
