#pragma once

// What the player is told and offered before a missed day is signed.

#include "services/activity/sign_in/SignIn.h"

struct ReSignOffer {
  ReSignCheckData CheckData;
  // The activity's way to make up for a missed day, for a check that names none.
  ReSignWayType UsualWay = ReSignWayType::FALSE;

  // The text that tells what signing the missed day costs, and what is still missing.
  QString GetReSignContent() const;
  // The caption of the prompt's button. Empty for the prompt's own one.
  QString GetReSignComfirmBtnName() const;
  // The way by which the player is to make up for what is missing; FALSE when there is none.
  ReSignWayType WayToMakeUp() const;
};
