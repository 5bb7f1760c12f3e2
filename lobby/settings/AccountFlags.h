// The player's switches that the settings ask about his account.
#pragma once

enum AccountFlag { kHasSecondPwdBit = 12, kProtectsAccountBit = 35, kMayDeleteAccountBit = 55 };
