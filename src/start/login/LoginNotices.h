#pragma once

// What a player must know of the login that nobody has asked him about. It is told in its turn, when the
// lobby stands.

namespace LoginNotices {

// The guest plays in the place of a member.
void GuestStandsIn();
// Which password holds after a change without an answer.
void PasswordHolds(bool isNewOne);

}  // namespace LoginNotices
