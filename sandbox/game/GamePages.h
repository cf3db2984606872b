#pragma once

// The providers' side: their host, their pages and their rounds.

#include "game/GameLaunches.h"
#include "platform/Platform.h"

// "http://127.0.0.77:…", opened with the first link.
QString GameHost(const Router& router, Platform& platform);
JsonValue LinkTo(const QString& gameHost, const GameLaunch& launch, const QString& token,
                 const QString& language);

// "{{game}}" in it stands for the JSON that tells the page of its game.
extern const char* const kReelsPage;
extern const char* const kSportsStyle;
extern const char* const kSportsLibrary;
