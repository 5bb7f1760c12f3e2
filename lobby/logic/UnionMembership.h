// The one way to change which union the player is in.
#pragma once

// 0 is none. What the records hold of the union before goes; the player's invitations stay.
void ChangeUnionID(int unionId);
