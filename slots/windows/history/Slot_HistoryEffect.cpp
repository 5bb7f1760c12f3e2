#include "slots/windows/history/Slot_HistoryEffect.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/effects/model/JackpotDancer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/WinArt.h"
#include "slots/framework/windows/SlotWinHistory.h"

namespace SLOTCOMMON_NS {

using namespace WinArt;

namespace {

enum WinType { kBig = 1, kSuper = 3, kMini = 4, kMajor = 6, kGrand = 7, kFirstPlate = 8, kLastPlate = 10 };

constexpr Vec2 kJackpotPlace{0, 40};
constexpr int kAniZ = 50, kAmountZ = 60;
constexpr float kJackpotSeconds = 8;
constexpr const char* kJackpotSound = "slot_result_lanterns47";

constexpr struct FdllJackpot {
    int kind;
    const char* name;
    int dance;
} kFdllJackpots[] = {{4, "MINI", 0},  {5, "MINOR", 0}, {6, "MAJOR", 1},
                     {7, "GRAND", 2}, {11, "MAXI", 1}, {12, "ULTRA", 2}};

const FdllJackpot* FindFdllJackpot(int kind) {
    const FdllJackpot* found = std::ranges::find(kFdllJackpots, kind, &FdllJackpot::kind);
    return found == std::end(kFdllJackpots) ? nullptr : found;
}

// Of a theme's own animation, below its folder.
std::vector<std::string> FilesOf(int game, int kind) {
    const auto named = [](const std::string& name, std::initializer_list<const char*> endings) {
        std::vector<std::string> files;
        for (const char* ending : endings) files.push_back(name + ending);
        return files;
    };
    const bool isJackpot = kind >= kMini && kind <= kGrand, isLarge = kind == kMajor || kind == kGrand;
    if (game == kSlotCsfff && kind >= kFirstPlate && kind <= kLastPlate)
        return named("eff_spine_slot_csfff_qpj", {".png", ".atlas", ".json"});
    if (game == kSlotVozo && isJackpot)
        return named("eff_spine_slot_vozo_mfyx_js", {".png", "2.png", ".atlas", ".json"});
    if (game == kSlotJjbx && isJackpot)
        return named("eff_spine_jjbx_jackpot", {".png", "2.png", "3.png", ".atlas", ".json"});
    if (game == kSlotFdll && FindFdllJackpot(kind))
        return {std::begin(kFdllJackpotFiles), std::end(kFdllJackpotFiles)};
    if (game == kSlotCfzy && isLarge)
        return named("eff_spine_cfzy_jackpotjs", {".png", "2.png", ".atlas", ".skel"});
    if (game == kSlotYnhs && isLarge) {
        auto files = named("eff_spine_ynhs_jpbj", {".png", "2.png", "3.png", "4.png", ".atlas", ".skel"});
        files.push_back("ynhs_result_num.fnt");
        return files;
    }
    if (game == kSlotFmyc && FindFmycJackpot(kind))
        return named("eff/eff_spine_fmyc_jp_",
                     {"up.png", "up2.png", "up3.png", "up4.png", "down.png", "gold.png", "up.atlas",
                      "up.skel", "down.atlas", "down.skel", "gold.atlas", "goldluo.skel", "goldbao.skel"});
    return {};
}

}  // namespace

bool Slot_HistoryEffect::HasItsFiles(const LocalHistoryBigWin& win) {
    const std::string folder = ThemeFolder(win.iGameID);
    return std::ranges::all_of(FilesOf(win.iGameID, win.iWinType), [&](const std::string& file) {
        return FileUtils::getInstance()->isFileExist(folder + file);
    });
}

void Slot_HistoryEffect::onEnter() {
    PZGameLayer::onEnter();
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::StopAllEffectSound();
    const Show show = Build();
    if (!show.sound.empty()) Slot_BaseSound::PlayEffectSound(show.sound);
    if (!m_pMoneyLabel || m_win.iWinMoney < 1) return;
    m_count = {0, m_win.iWinMoney, show.seconds};
    scheduleUpdate();
}

void Slot_HistoryEffect::update(float seconds) {
    if (m_count.Step(seconds)) unscheduleUpdate();
    if (!m_pMoneyLabel) return;
    m_pMoneyLabel->setString(BaseGlobal::GetMonyString(m_count.Shown(), kGrouped));
    if (m_fMaxWidth > 0)
        ComMethod::SetLabelScaleByMaxWidth(m_pMoneyLabel.get(), m_fMaxWidth, 5, m_fLabelScale);
}

// --- what they are made of

void Slot_HistoryEffect::AddAni(const char* skeleton, int index, const Vec2& place, int z) {
    m_pAni = PutAt(this, make<Slot_BaseAniSpine>(skeleton, index), place, z);
    m_iLoopIndex = index + 1;
    scheduleOnce(&Slot_HistoryEffect::changeAniBigWin, m_pAni->CallBackAniStart(false));
}

void Slot_HistoryEffect::changeAniBigWin(float) { m_pAni->CallBackAniChange(true, m_iLoopIndex); }

Label* Slot_HistoryEffect::NewAmount(const char* font, const Vec2& place, float scale) {
    Label* amount = CreateDigits(font, "0", {.scale = scale});
    amount->setName("HistoryAmount");
    amount->setPosition(place);
    m_pMoneyLabel = amount;
    return amount;
}

void Slot_HistoryEffect::AddAmount(const char* font, const Vec2& place, float scale, bool fadesIn) {
    addChild(NewAmount(font, place, scale), kAmountZ);
    if (!fadesIn) return;
    m_pMoneyLabel->setOpacity(0);
    m_pMoneyLabel->runAction(FadeTo::create(0.5f, 255));
}

// --- the wins of all games

Slot_HistoryEffect::Show Slot_HistoryEffect::Build() {
    const int game = m_win.iGameID, kind = m_win.iWinType;
    if (kind >= kBig && kind <= kSuper) return BuildBigWin();
    if (kind >= kFirstPlate && kind <= kLastPlate) return BuildFullPlate();
    if (kind == SlotWinHistory::kMaxWin) return BuildMaxWin();
    if (game == kSlotFdll && FindFdllJackpot(kind)) return BuildFdllJackpot();
    if (game == kSlotFmyc && FindFmycJackpot(kind)) return BuildFmycJackpot();
    if (kind < kMini || kind > kGrand) return {};
    if (game == kSlotVozo) return BuildVozoJackpot();
    if (game == kSlotCfzy) return BuildCfzyJackpot();
    if (game == kSlotYnhs && kind >= kMajor) return BuildYnhsJackpot();
    return BuildJackpot();
}

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildBigWin() {
    const Show shows[] = {{10, "bigwin"}, {11, "slot_megaWin_lanterns47"}, {13, "slot_superWin_lanterns47"}};
    const int level = m_win.iWinType - kBig;
    AddAni("slot_bigwin_EFF_universal", 2 * level, {}, kAniZ);
    AddAmount(kWinFont, {-5, -138}, 0.45f);
    return shows[level];
}

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildJackpot() {
    constexpr int kAnimations[] = {4, 6, 2, 0};
    const bool isJjbx = m_win.iGameID == kSlotJjbx;
    AddAni(isJjbx ? "eff_spine_jjbx_jackpot" : "slot_JPEff_lanterns47", kAnimations[m_win.iWinType - kMini],
           kJackpotPlace, kAniZ);
    if (isJjbx)
        AddAmount(kJackpotFont, {6, -79}, kJjbxScales.Of(m_win.iWinMoney), true);
    else if (m_win.iGameID != kSlotCfzy)
        AddAmount(kJackpotFont, {6, -118}, 0.6f, true);
    return {kJackpotSeconds, kJackpotSound};
}

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildFullPlate() {
    constexpr int kAnimations[] = {2, 0, 4};
    AddAni("eff_spine_slot_csfff_qpj", kAnimations[m_win.iWinType - kFirstPlate], {}, kAniZ);
    AddAmount("csfff_qp_num.fnt", {0, -100}, 0.8f);
    return {15, "csfff_allplate_bgm"};
}

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildMaxWin() {
    auto* skeleton = AddSkeleton(this, "slot_max_Eff_universal", {"maxwin", "maxwin_loop"});
    const std::string multiple = BaseGlobal::GetMonyString(m_win.iMaxMul, kDigits) + "X";
    for (const char* slot : {"text", "text_glow"})
        AttachToSlot(skeleton, slot, CreateDigits("maxwin_num_1.fnt", multiple));
    Label* amount = NewAmount(kWinFont, {}, 0.45f);
    amount->setString("");
    AttachToSlot(skeleton, "num", amount);
    return {15};
}

// --- the jackpots that themes show in their own way

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildFdllJackpot() {
    constexpr const char* kSkeleton = "eff_spine_slot_Vivevedi_jackpotjs";
    constexpr Vec2 kPlace{0, -70};
    const FdllJackpot& jackpot = *FindFdllJackpot(m_win.iWinType);
    const std::string name = jackpot.name;
    AddSkeleton(this, kSkeleton, {name + "_h", name + "_loop_h"}, kPlace);
    AddJackpotDancer(this, jackpot.dance, 2.1f, -85);
    auto* front = AddSkeleton(this, kSkeleton, {name, name + "_loop"}, kPlace, 200);
    m_fMaxWidth = 540;
    m_fLabelScale = 1;
    AttachToSlot(front, "sz", NewAmount("fdll_fgwin_num.fnt", {-9, 2}, m_fLabelScale));
    return {kJackpotSeconds, jackpot.dance == 0 ? "fdll_jackpot1" : "fdll_jackpot2"};
}

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildFmycJackpot() {
    const FmycJackpot& look = *FindFmycJackpot(m_win.iWinType);
    const std::string name = "eff_spine_fmyc_jp_";
    PlayMotion(PutAt(this, CreateSkeleton(name + look.gold, {}, name + "gold"), kJackpotPlace),
               {"cx", "loop"});
    AddSkeleton(this, name + "down", {look.below + "_cx", look.below + "_loop"}, kJackpotPlace);
    auto* above = AddSkeleton(this, name + "up", {look.above + "_cx_d", look.above + "_loop"}, kJackpotPlace);
    AddSkeleton(this, name + "up", {look.front + "_cx_u"}, kJackpotPlace);
    AttachToSlot(above, "Num", NewAmount(kJackpotFont, {0, 10}, kFmycScales.Of(m_win.iWinMoney)));
    m_fMaxWidth = 0;
    return {kJackpotSeconds, kJackpotSound};
}

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildVozoJackpot() {
    AddAni("eff_spine_slot_vozo_mfyx_js", 0, kJackpotPlace, 0);
    Node* holder = PutAt(this, Node::create(), kJackpotPlace);
    holder->setScale(0.1f);
    holder->runAction(ScaleTo::create(0.4f, 1));
    PutAt(holder, CreateVozoWord(m_win.iWinType, this), {0, -40});
    holder->addChild(NewAmount("vozo_js_num.fnt", {0, -120}, kVozoScales.Of(m_win.iWinMoney)));
    const int seconds = 58 + 3 * Random::between(0, 2);
    return {static_cast<float>(seconds), FormatText("vozo_win_%ds", seconds)};
}

// Its small jackpots have the animation of all games.
Slot_HistoryEffect::Show Slot_HistoryEffect::BuildCfzyJackpot() {
    constexpr Scales kScales{kCfzyLimits, {0.63f, 0.58f, 0.52f, 0.5f, 0.47f}};
    constexpr float kStep = 0.2f;
    AddAmount(kJackpotFont, {-32, -103}, kScales.Of(m_win.iWinMoney));
    m_pMoneyLabel->runAction(Sequence::create(DelayTime::create(kStep), ScaleBy::create(kStep, 1.2f),
                                              ScaleBy::create(kStep, 0.83f), ScaleBy::create(kStep, 1.01f)));
    if (m_win.iWinType < kMajor) return BuildJackpot();
    const std::string name = m_win.iWinType == kMajor ? "major" : "grand";
    AddSkeleton(this, "eff_spine_cfzy_jackpotjs", {name, name + "_loop"}, {-30, 40}, kAniZ);
    return {58, "EOF_jackpot_end"};
}

Slot_HistoryEffect::Show Slot_HistoryEffect::BuildYnhsJackpot() {
    constexpr Scales kScales{{1'000'000'000, 10'000'000'000, 100'000'000'000, INT64_MAX},
                             {1, 0.93f, 0.88f, 0.8f, 0.8f}};
    const std::string name = m_win.iWinType == kMajor ? "major" : "grand";
    auto* skeleton = AddSkeleton(this, "eff_spine_ynhs_jpbj", {name + "_cx_down", name + "_loop"}, {0, -60});
    AttachToSlot(skeleton, "fenshu", NewAmount(kJackpotFont, {}, kScales.Of(m_win.iWinMoney)));
    return {kJackpotSeconds, kJackpotSound};
}

}  // namespace SLOTCOMMON_NS
