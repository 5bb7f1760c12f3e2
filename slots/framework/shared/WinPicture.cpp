#include "slots/framework/shared/WinPicture.h"

#include <algorithm>
#include <array>

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "common/animation/SpineCache.h"
#include "common/pieces/Texts.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/shared/WinArt.h"

namespace SLOTCOMMON_NS {

using namespace WinArt;

namespace {

constexpr struct {
    int game;
    const char* picture;
} kBackgrounds[] = {
    {kSlotRivo, "bs_share_bg_rivo.jpg"},      {kSlotCsfff, "bs_share_bg_csfff.jpg"},
    {kSlotVozo, "bs_share_bg_wl.jpg"},        {kSlotVU777Zavoda, "bs_share_bg_Cz777.jpg"},
    {kSlotJjbx, "bs_share_bg_jjbx.jpg"},      {kSlotAztec, "bs_share_bg_vodo.jpg"},
    {kSlotVodo, "bs_share_bg_vodo.jpg"},      {kSlotZezo, "bs_share_bg_zezo.jpg"},
    {kSlotVegas, "Slot_record_bg_vegas.jpg"}, {kSlotBingo, "bs_share_bg_vodo.jpg"},
    {kSlotRoma, "Slot_record_bg_roma.jpg"},   {kSlotLuckyNeko, "Slot_record_bg_neko.jpg"},
    {kSlotPanda, "Slot_record_bg_panda.png"}, {kSlotMahjong, "bs_share_bg_mj.jpg"},
    {kSlotMahjong2, "bs_share_bg_mj2.jpg"},   {kSlotFdll, "bs_share_bg_vodo.jpg"},
    {kSlotCfzy, "Slot_record_bg_cfzy.jpg"},   {kSlotPearl, "bs_share_bg_pearl.jpg"},
    {kSlotMmkf, "bs_share_bg_mmkf.jpg"},      {kSlotXrzm, "bs_share_bg_xrzm.jpg"},
    {kSlotThor, "bs_share_bg_thor.jpg"},      {kSlotJnnf, "bs_share_bg_vodo.jpg"},
    {kSlotYnhs, "bs_share_bg_vodo.jpg"},      {kSlotQilin, "slot_share_qilin_bg.jpg"},
    {kSlotFmyc, "bw_share_flyhorse.jpg"},     {kSlotTgrc, "bw_share_candy2.jpg"},
    {kSlotZaza2, "slot_bw_bg_zsqb.jpg"},      {kSlotRara3, "slot_bw_bg_abzeus.jpg"},
    {kSlotKyxb, "slot_bw_bg_goldenwest.jpg"}, {kSlotAce, "bs_share_bg_vodo.jpg"},
    {kSlotAce2, "bs_share_bg_vodo.jpg"},      {kSlotRivo2, "slot_bw_bg_dfdcg.jpg"},
    {kSlotBandito, "slot_bw_bg_dezav.jpg"},   {kSlotTrain, "slot_bw_bg_vado.jpg"},
    {kSlotSakura, "bs_share_bg_vodo.jpg"},
};

constexpr Scales kCfzyScales{kCfzyLimits, {0.58f, 0.52f, 0.5f, 0.47f, 0.43f}};

struct WinLook {
    int game, firstKind, kinds;
    const char* skeleton;
    std::array<int, 4> animations;  // by kind
    Vec2 place;
    const char* font;
    Vec2 amountPlace;
    float amountScale = 1;
    const Scales* scales = nullptr;
    bool isNeeded = false;  // without its pictures there is nothing to share
};
// The first that fits counts.
constexpr WinLook kLooks[] = {
    {kAnyGame, 1, 3, "slot_bigwin_EFF_universal", {0, 2, 4}, {}, kWinFont, {-5, -138}, 0.45f},
    {kSlotJjbx,
     4,
     4,
     "eff_spine_jjbx_jackpot",
     {4, 6, 2, 0},
     {0, 40},
     kJackpotFont,
     {6, -79},
     0.7f,
     &kJjbxScales,
     true},
    {kSlotVozo,
     4,
     4,
     "eff_spine_slot_vozo_mfyx_js",
     {},
     {0, 40},
     "vozo_js_num.fnt",
     {0, -80},
     1,
     &kVozoScales,
     true},
    {kSlotCfzy, 4, 2, "slot_JPEff_lanterns47", {4, 6}, {0, 40}, kJackpotFont, {6, -99}, 0.7f, &kCfzyScales},
    {kSlotCfzy,
     6,
     2,
     "eff_spine_cfzy_jackpotjs",
     {3, 1},
     {0, 40},
     kJackpotFont,
     {6, -99},
     0.7f,
     &kCfzyScales},
    {kAnyGame, 4, 4, "slot_JPEff_lanterns47", {4, 6, 2, 0}, {0, 40}, kJackpotFont, {6, -118}, 0.6f},
    {kAnyGame,
     8,
     3,
     "eff_spine_slot_csfff_qpj",
     {2, 0, 4},
     {},
     "csfff_qp_num.fnt",
     {0, -100},
     0.8f,
     nullptr,
     true},
};

constexpr int kMaxWin = 99;

Label* NewAmount(int64_t money, const char* font, float scale, const Scales* scales = nullptr) {
    return CreateDigits(font, BaseGlobal::GetMonyString(money, kGrouped),
                        {.scale = scales && money > 0 ? scales->Of(money) : scale});
}

// At the end of the animation, or at its beginning if it has none.
SkeletonAnimation* AddPosed(Node* picture, SkeletonAnimation* skeleton, const std::string& animation,
                            const Vec2& place, bool atEnd = true) {
    if (!skeleton) return nullptr;
    skeleton->setAnimation(0, animation, !atEnd);
    PutAt(picture, skeleton, place);
    skeleton->update(atEnd ? SpineCache::GetInstance()->getSpineAniDuration(skeleton, animation) : 0);
    return skeleton;
}

// False if it's another kind of win.
bool DrawFmycJackpot(const SlotWin& win, Node* picture) {
    const FmycJackpot* look = FindFmycJackpot(win.kind);
    if (!look) return false;
    SpineCache* cache = SpineCache::GetInstance();
    const std::string name = "eff_spine_fmyc_jp_";
    AddPosed(picture, cache->getSpine(name + "gold", name + look->gold), "loop", {0, 40}, false);
    AddPosed(picture, cache->getSpine(name + "down"), look->below + "_loop", {0, 40}, false);
    auto* above = AddPosed(picture, cache->getSpine(name + "up"), look->above + "_loop", {0, 40}, false);
    if (!above) return true;
    Node* holder = Node::create();
    Label* amount = NewAmount(win.money, kJackpotFont, 1, &kFmycScales);
    PutAt(holder, amount, {0, 10});
    above->attachNode("Num", holder);
    above->update(0);
    return true;
}

void DrawMaxWin(const SlotWin& win, Node* picture) {
    auto* skeleton = SpineCache::GetInstance()->getSpine("slot_max_Eff_universal");
    if (!skeleton) return;
    const std::string multiple = BaseGlobal::GetMonyString(win.multiple, kDigits) + "X";
    for (const char* slot : {"text", "text_glow"})
        skeleton->attachNode(slot, CreateDigits("maxwin_num_1.fnt", multiple));
    Node* holder = Node::create();
    holder->addChild(NewAmount(win.money, kWinFont, 0.45f));
    skeleton->attachNode("num", holder);
    AddPosed(picture, skeleton, "maxwin", {});
}

// Its jackpots are only drawn once the theme's files have come.
bool LacksFdllFiles(const SlotWin& win) {
    if (win.game != kSlotFdll || win.kind < 4 || win.kind > 7) return false;
    return !std::ranges::all_of(kFdllJackpotFiles,
                                [](const char* file) { return FileUtils::getInstance()->isFileExist(file); });
}

}  // namespace

std::string FindWinBackground(int gameId) {
    SearchThemeFolder(gameId);
    for (const auto& [game, picture] : kBackgrounds)
        if (game == gameId && FileUtils::getInstance()->isFileExist(picture)) return picture;
    return {};
}

bool DrawWin(const SlotWin& win, Node* picture, PZGameLayer* layer) {
    if (win.kind == kMaxWin) {
        DrawMaxWin(win, picture);
        return true;
    }
    if (win.game == kSlotFmyc && DrawFmycJackpot(win, picture)) return true;
    if (LacksFdllFiles(win)) return true;
    const auto fits = [&](const WinLook& look) {
        return (look.game == kAnyGame || look.game == win.game) && win.kind >= look.firstKind &&
               win.kind < look.firstKind + look.kinds;
    };
    const WinLook* look = std::ranges::find_if(kLooks, fits);
    if (look == std::end(kLooks)) return true;
    SpineCache* cache = SpineCache::GetInstance();
    SkeletonAnimation* skeleton = cache->getSpine(look->skeleton);
    if (!skeleton) return !look->isNeeded;
    AddPosed(picture, skeleton, cache->getAniName(skeleton, look->animations[win.kind - look->firstKind]),
             look->place);
    if (look->game == kSlotVozo) picture->addChild(CreateVozoWord(win.kind, layer));
    Label* amount = NewAmount(win.money, look->font, look->amountScale, look->scales);
    PutAt(picture, amount, look->amountPlace, 60);
    return true;
}

}  // namespace SLOTCOMMON_NS
