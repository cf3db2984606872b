#pragma once

// Whether the site has an agent centre, from which friends are invited.
bool CanInviteFriend();
// Opens the agent centre on the page that tells how friends earn unlock coins. False without an agent centre.
bool InviteFriend();
