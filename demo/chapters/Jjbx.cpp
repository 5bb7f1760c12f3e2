// Jjbx, a slot game with a choice between free games and the step-up game.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/jjbx/JjbxCase.h"

void Play(Walk& walk) {
    SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kJjbxCase, SLOTCOMMON_NS::LetTipsPass);
}
