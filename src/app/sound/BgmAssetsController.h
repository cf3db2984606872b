#pragma once

// BgmAssetsController plays the music and the click, which come with the program, and two effects for games,
// which come from the server. It heeds the player's switches, and does nothing without a sound device.

#include <QByteArray>
#include <map>
#include <optional>

#include "core/common/Singleton.h"
#include "engine/Task.h"

class BgmAssetsController : public Singleton<BgmAssetsController> {
 public:
  enum class BgmType { loading, lobby };
  enum class SeType { great, jackpot };

  // Sets the music that is to play, or none while a game plays its own.
  void PlayAudio(std::optional<BgmType> type);
  // Starts or stops the music. Call it when the player has turned the music's switch, or has minimised the
  // window or brought it back.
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
