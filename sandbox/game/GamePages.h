#pragma once

// Plays the part of the game providers: their host, the games' pages and the rounds.

#include "game/GameLaunches.h"
#include "platform/Platform.h"

// The address of the providers' host, "http://127.0.0.77:…". The first call opens it.
QString GameHost(const Router& router, Platform& platform);
JsonValue LinkTo(const QString& gameHost, const GameLaunch& launch, const QString& token,
                 const QString& language);

// The page of a reels game. "{{game}}" in it stands for the JSON that describes the game.
extern const char* const kReelsPage;
extern const char* const kSportsStyle;
extern const char* const kSportsLibrary;
