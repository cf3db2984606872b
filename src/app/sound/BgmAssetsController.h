#pragma once

// The music, which comes with the program, the click, and the two effects of games, which come from the line.
// It heeds the player's switches, and does nothing at all without a sound device.

#include <QByteArray>
#include <map>
#include <optional>

#include "core/common/Singleton.h"
#include "engine/Task.h"

class BgmAssetsController : public Singleton<BgmAssetsController> {
 public:
  enum class BgmType { loading, lobby };
  enum class SeType { great, jackpot };

  // The music of the moment; none while a game plays its own.
  void PlayAudio(std::optional<BgmType> type);
  // After the player has turned the music's switch, or minimised the window or brought it back.
  void FollowMusicSwitch();

  // Fetches both effects in the language in use. Never fails: one that can't be had stays silent.
  Task<> InitSeAssets();
  void PlaySe(SeType type) const;
  void PlayClick();

 private:
  QByteArray GetClipByPath(const QString& name);
  Task<> DonloadSE(QString urlPath, SeType type);

  std::map<QString, QByteArray> AudioDict;
  std::map<SeType, QByteArray> SeDict;
  std::map<SeType, std::pair<QString, Task<>>> downloads_;
  std::optional<BgmType> wanted_;
  std::optional<BgmType> playing_;
};
