#pragma once

// What the player is told and offered before a missed day is signed.

#include "services/activity/sign_in/SignIn.h"

struct ReSignOffer {
  ReSignCheckData CheckData;
  // Of the activity, for a check that names none.
  ReSignWayType UsualWay = ReSignWayType::FALSE;

  // What it costs, and what is still missing.
  QString GetReSignContent() const;
  // Empty for the prompt's own caption.
  QString GetReSignComfirmBtnName() const;
  // The way by which the player is to make up for what is missing; FALSE when there is none.
  ReSignWayType WayToMakeUp() const;
  // What is missing by that way; 0 where the check doesn't say it.
  Decimal AmountToMakeUp() const;
};
