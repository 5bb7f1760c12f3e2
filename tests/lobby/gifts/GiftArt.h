// What the windows of gifts are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Feature cards, the paid wheel, talismans, the lucky gift and the islands. Beside this they need the art of
// the lobby and the shop.
void WriteGiftArt(const TempFolder& shipped);
// Invitations, the referral programme and the windows that share.
void WriteInvitationArt(const TempFolder& shipped);
