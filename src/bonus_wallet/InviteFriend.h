#pragma once

// Opens the agent centre on the page that tells how friends earn unlock coins. False on a site without one.
bool InviteFriend();
