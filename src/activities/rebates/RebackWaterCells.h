#pragma once

// The rows below the rebate's head.

#include "activities/rebates/RebackWaterGames.h"
#include "ui/lists/CellViewData.h"

namespace RebackWaterCells {

// A tap on it is the list's RowTapped.
CellRow Provider(const ApiInfo& provider);
CellRow Games(const RebackWaterGames::Row& games);
CellRow End();
CellRow ActivityStrip(const QString& activityId, std::function<void()> backAction);

// For real money, so a visitor logs in first.
void Play(const QString& name, const QString& apiId, const QString& gameId);

}  // namespace RebackWaterCells
