#include "games/holdem/BTHem_Tool.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/messages/LineStack.h"
#include "common/sound/GameSound.h"
#include "framework/ConfigStore.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr int64_t kMillion = 1'000'000;
constexpr int64_t g_ChipsTypeNum[] = {kMillion,          2 * kMillion,      5 * kMillion,    10 * kMillion,
                                      20 * kMillion,     50 * kMillion,     100 * kMillion,  200 * kMillion,
                                      500 * kMillion,    1000 * kMillion,   2000 * kMillion, 5000 * kMillion,
                                      10'000 * kMillion, 100'000 * kMillion};

bool IsTouched(const Node* node, const Touch* touch) {
    const Size size = node->getContentSize();
    return Rect(0, 0, size.width, size.height).containsPoint(TouchPoint(node, touch));
}

// The line of the table of sounds has placeholders for the folder and a number.
std::string VoiceName(const std::string& key, const char* folder) {
    const int language = VK_LogicLayer::GetSysLanguageType() == 2 ? 2 : 1;
    return FormatText(BTHem_Tool::GetContetnByIndex(key), FormatText(folder, language), 1);
}

}  // namespace

Vec2 BTHem_Tool::GetPosByTypeAndClientPos(int place, TableElement element, bool isSelf) {
    if (!kRing.Has(place)) return {};
    switch (element) {
        case kAtHead: return AtMiddle(isSelf ? g_selfHeadPos : g_vEmptySeat[place]);
        case kAtHandCards: return AtMiddle(isSelf ? g_selfHandCardPos : g_vHandCardPos[place]);
        case kAtBetChips: return AtMiddle(g_vBetChipsPos[place]);
        case kAtPreBet: return AtMiddle(g_vPreBetPos[place]);
        case kAtBonusBet: return AtMiddle(g_vBonusBetPos[place]);
        case kAtRaise: return AtMiddle(g_vAddAntePos[place]);
        case kAtBetState: return AtMiddle(isSelf ? g_selfBetStatePos : g_vBetStatePos[place]);
    }
    return ScreenMiddle();
}

// --- chips and texts

int64_t BTHem_Tool::GetNextChipByMoney(int64_t amount) {
    return *std::upper_bound(std::begin(g_ChipsTypeNum), std::end(g_ChipsTypeNum) - 1, amount);
}

Sprite* BTHem_Tool::CreateSmallChips(int64_t amount, int chipIndex) {
    Sprite* chip =
        CreateFrame(FormatText("bonusdz_game_s_chips%d.png", std::min(chipIndex, kChipValues) + 1));
    AddDigits(chip, "bonusdz_game_l_chips6_num.fnt", Money(amount), MiddleOf(*chip) + Vec2{0, 4},
              {.kerning = -1})
        ->setName("pLabNum");
    return chip;
}

int BTHem_Tool::GetBonusRateByCardType(int handClass) {
    return handClass >= 1 && handClass <= std::ssize(g_vBonusRate) ? g_vBonusRate[handClass - 1] : 0;
}

std::string BTHem_Tool::GetTextString(int line) {
    std::string text = GameText(kGameId, line);
    ReplaceStr(text, kLineEnd, "\n");
    return text;
}

// --- touches and chance

EventListener* BTHem_Tool::AddNodeClickListener(Node* node, std::function<void()> onClick, bool passThrough,
                                                std::function<void()> onPress) {
    auto* listener = EventListenerTouchOneByOne::create();
    listener->setSwallowTouches(!passThrough);
    listener->onTouchBegan = [node, onPress = std::move(onPress)](Touch* touch, Event*) {
        if (!IsTouched(node, touch)) return false;
        if (onPress) onPress();
        return true;
    };
    listener->onTouchEnded = [node, onClick = std::move(onClick)](Touch* touch, Event*) {
        if (onClick && IsTouched(node, touch)) onClick();
    };
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, node);
    return listener;
}

int BTHem_Tool::UnsignedRandom(int least, int most) { return engine::Random::between(least, most); }

int BTHem_Tool::Random(int least, int most) {
    const int value = UnsignedRandom(least, most);
    return engine::Random::next() % 2 == 0 ? -value : value;
}

// --- drawing

void BTHem_Tool::SetNodeGlobalZOrder(ui::Button* button, int order) {
    if (!button) return;
    ComMethod::SetGlobalZOrder(button, order, true);
    button->setGlobalZOrder(0);
}

// The shader counts in pixels of the window, from its lower left corner.
void BTHem_Tool::DrawCircle(LayerColor* layer, const Vec2& centre, const Size& size, float blur) {
    Program* program = Program::createWithFilenames("shader/oval_circle.vsh", "shader/oval_circle.fsh");
    if (!layer || !program) return;
    const Window* window = Director::getInstance()->getWindow();
    const Vec2 fromAbove = window->pointToPixel(centre);
    ProgramState* state = ProgramState::create(program);
    state->setUniformVec2("point", {fromAbove.x, window->getFrameSize().height - fromAbove.y});
    state->setUniformFloat("length", window->getScaleY() * size.width);
    state->setUniformFloat("height", window->getScaleY() * size.height);
    state->setUniformFloat("blurryLength", window->getScaleY() * blur);
    layer->setProgramState(state);
}

void BTHem_Tool::DrawCircleByPos(LayerColor* layer, const Vec2& offset, const Size& size, float blur) {
    const Size window = Director::getInstance()->getWinSize();
    DrawCircle(layer, Vec2{window.width / 2, window.height / 2} + offset, size, blur);
}

// --- sounds

std::string BTHem_Tool::GetContetnByIndex(const std::string& key) {
    constexpr char kFile[] = "bonusdz_sound.conf";
    static bool isFresh = false;
    if (!std::exchange(isFresh, true)) ClearConfInfo(kFile);
    std::string name;
    GetConfValue(name, key, kFile, "sound_name", "0");
    return name;
}

void BTHem_Tool::PlaySoundByIndex(const std::string& key, bool isMusic) {
    const std::string name = GetContetnByIndex(key);
    isMusic ? GameSound::shareGameSound()->PlayBackMusic(name, true) : PlaySound(name);
}

void BTHem_Tool::PlaySoundCardType(int sex, int hand) {
    constexpr int kHighCardKey = 9;
    PlaySound(VoiceName(FormatText("index%d", kHighCardKey + hand),
                        sex == 1 ? "%d_woman/cardtype/woman" : "%d_man/cardtype/man"));
}

void BTHem_Tool::PlaySoundBet(int sex, int voice) {
    constexpr int kKeys[] = {23, 24, 19, 20, 21, 22, 25, 26};  // from kVoiceBetsOpen on
    const bool isKnown = voice >= kVoiceBetsOpen && voice <= kVoiceFold;
    const std::string name = VoiceName(isKnown ? FormatText("index%d", kKeys[voice - kVoiceBetsOpen]) : "",
                                       sex == 1 ? "%d_woman/woman" : "%d_man/man");
    log("++++++++++++ BTHem_Tool::PlaySoundBet=%s", name.c_str());
    PlaySound(name);
}

// --- what several widgets are built of

Label* PutLabel(Node* parent, const std::string& text, float fontSize, const Color3B& color,
                const Vec2& place, int zOrder, const std::string& name) {
    Label* label = PutAt(parent, CreateText(text, {fontSize, color}), place, zOrder, name);
    label->setHorizontalAlignment(TextHAlignment::Center);
    return label;
}

void PlayOnce(SkeletonAnimation* skeleton, const std::string& animation, std::function<void()> then,
              float secondsWithoutArt) {
    if (TrackEntry* entry = skeleton->setAnimation(0, animation, false)) {
        skeleton->setTrackCompleteListener(entry, [then = std::move(then)](TrackEntry*) { then(); });
    } else {
        RunLater(skeleton, secondsWithoutArt, std::move(then));
    }
}

Label* AttachBonusRate(ExSkeletonAnimation* settlement, const std::string& slot, int rate) {
    Label* label = CreateDigits("bonusdz_common_text1.fnt", FormatText("x%d", rate));
    settlement->addSlotExAttachment(slot, label, false, true, true, true, true, true);
    return label;
}

Node* CreateTableBubble(const std::string& text, bool growsLeft) {
    return CreateBubble(CreateText(text, {20, {231, 211, 165}}), "bonusdz_game_tips_bottom1.png",
                        {70, 30, 2, 2}, 50, 7, growsLeft, 30, 120);
}

}  // namespace ns_bouns_them_qv_game
