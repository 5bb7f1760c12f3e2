#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

BaseInfoBase InFreeGames(int left, int total, int64_t won, int multiple) {
    BaseInfoBase base = UsualBets(multiple);
    base.iGameType = left < total;
    base.iFreeLeft = left;
    base.iFreeTotal = total;
    base.llFreeWin = won;
    return base;
}

Sight ReelsStopped() {
    return [](const Stage&, Slot_BaseMainUILayer& screen) {
        const int state = screen.GetMainUiType();
        return state == Slot_BaseMainUILayer::kSpinStopped || state == Slot_BaseMainUILayer::kSpinIdle;
    };
}

Sight Seen(const std::string& name) {
    return [name](const Stage& stage, Slot_BaseMainUILayer&) { return stage.Find(name) != nullptr; };
}

Sight Opened(WeakRef<Node> Slot_BaseMainUILayer::*popUp) {
    return [popUp](const Stage&, Slot_BaseMainUILayer& screen) { return screen.*popUp != nullptr; };
}

ThemeStep Asked(int request, int kind, const std::string& answer, int64_t coins) {
    return {.request = request, .kind = kind, .messages = {{answer}}, .coins = coins};
}

ThemeStep ThemeStep::After(const std::string& notice, RoomServer::Connection connection) const {
    ThemeStep step = *this;
    step.messages.insert(step.messages.begin(), {notice, connection});
    return step;
}

ThemeStep ThemeStep::Then(const std::string& notice, RoomServer::Connection connection) const {
    ThemeStep step = *this;
    step.messages.push_back({notice, connection});
    return step;
}

ThemeStep ThemeStep::Tap(std::vector<std::string> names) const {
    ThemeStep step = *this;
    step.taps = std::move(names);
    return step;
}

ThemeStep ThemeStep::Show(const std::string& name, const std::string& line, Sight sight,
                          float seconds) const {
    ThemeStep step = *this;
    step.pictures.push_back({name, line, std::move(sight), seconds});
    return step;
}

std::vector<const ThemeEntry*>& ThemeEntry::All() {
    static std::vector<const ThemeEntry*> all;
    return all;
}

}  // namespace SLOTCOMMON_NS
