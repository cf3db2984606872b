#pragma once

// What the site calls its payment channels, of which offers know only the codes.

#include <QString>
#include <map>

#include "engine/Task.h"

class ChannelNames {
 public:
  static Task<ChannelNames> Load();
  // In capitals the code itself, where the site tells no name.
  QString Of(const QString& code) const;

 private:
  std::map<QString, QString> names_;
};
