#pragma once

// Makes the rows below the head of a rebate's list.

#include "activities/bet_rebates/RebackWaterGames.h"
#include "ui/lists/CellViewData.h"

namespace RebackWaterCells {

// A tap on a provider's row raises the list's RowTapped.
CellRow Provider(const ApiInfo& provider);
CellRow Games(const RebackWaterGames::Row& games);
CellRow End();
CellRow ActivityStrip(const QString& activityId, std::function<void()> backAction);

// Opens a game for real money, so a visitor logs in first.
void Play(const QString& name, const QString& apiId, const QString& gameId);

}  // namespace RebackWaterCells
