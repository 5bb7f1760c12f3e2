#include "lobby/rankings/challenge/ChallengeParts.h"

#include "common/ComMethod.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"

namespace rankings {

void LogChallenge(ChallengeStep step) { LogLobbyUse(kUseSlotChallenge, static_cast<int>(step)); }

std::string DateText(int64_t time) { return ComMethod::TimeToString(time, ComMethod::kDayMonthYear); }

std::string MultipleText(int64_t multiple, AmountStyle style) { return Amount(multiple, style) + "X"; }

std::string LinesOf(int activityText) {
    std::string text = ActivityText(activityText);
    ReplaceStr(text, "!@", "\n");
    return text;
}

Label* AddCentredText(Node* parent, const std::string& text, const TextLook& look, const Vec2& place) {
    Label* label = AddText(parent, text, look, place);
    label->setHorizontalAlignment(TextHAlignment::Center);
    return label;
}

}  // namespace rankings
