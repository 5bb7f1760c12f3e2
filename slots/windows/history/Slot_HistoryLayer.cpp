#include "slots/windows/history/Slot_HistoryLayer.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/sound/GameSound.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/effects/WindowParts.h"
#include "slots/framework/shared/Slot_BaseShareLayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/WinArt.h"
#include "slots/windows/history/Slot_HistoryEffect.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kBackgroundZ = -1, kControlsZ = 1;

// Null for a game that the window doesn't know.
const char* BackgroundOf(int gameId) {
    constexpr std::pair<int, const char*> kOwn[] = {
        {kSlotRivo, "Slot_record_bg_rivo.jpg"},       {kSlotCsfff, "Slot_record_bg_csfff.jpg"},
        {kSlotVozo, "Slot_record_bg_wl.jpg"},         {kSlotVU777Zavoda, "Slot_record_bg_Crazy777.jpg"},
        {kSlotJjbx, "Slot_record_bg_jjbx.jpg"},       {kSlotZezo, "Slot_record_bg_zezo.jpg"},
        {kSlotVegas, "Slot_record_bg_vegas.jpg"},     {kSlotRoma, "Slot_record_bg_roma.jpg"},
        {kSlotLuckyNeko, "Slot_record_bg_neko.jpg"},  {kSlotPanda, "Slot_record_bg_panda.png"},
        {kSlotMahjong, "Slot_record_bg_mahjong.jpg"}, {kSlotMahjong2, "Slot_record_bg_mj2.jpg"},
        {kSlotCfzy, "Slot_record_bg_cfzy.jpg"},       {kSlotPearl, "Slot_record_bg_pearl.jpg"},
        {kSlotMmkf, "Slot_record_bg_mmkf.jpg"},       {kSlotXrzm, "Slot_record_bg_xrzm.jpg"},
        {kSlotThor, "Slot_record_bg_thor.jpg"},       {kSlotQilin, "slot_share_qilin_bg.jpg"},
        {kSlotFmyc, "bw_share_flyhorse.jpg"},         {kSlotTgrc, "bw_share_candy2.jpg"},
        {kSlotZaza2, "slot_bw_bg_zsqb.jpg"},          {kSlotRara3, "slot_bw_bg_abzeus.jpg"},
        {kSlotKyxb, "slot_bw_bg_goldenwest.jpg"},     {kSlotRivo2, "slot_bw_bg_dfdcg.jpg"},
        {kSlotBandito, "slot_bw_bg_dezav.jpg"},       {kSlotTrain, "slot_bw_bg_vado.jpg"},
    };
    for (const auto& [game, picture] : kOwn)
        if (game == gameId) return picture;
    return VK_LogicLayer::IfVerticalSlotGame(gameId) ? "Slot_record_bg_vodo.jpg" : nullptr;
}

}  // namespace

void Slot_HistoryLayer::onEnter() {
    PZGameLayer::onEnter();
    m_vcSearchPaths = FileUtils::getInstance()->getSearchPaths();
    AddSheets(this, {"gamebase_box_msg_u.plist", "gamebase_ranking_u.plist"});
    for (const char* sheet : Slot_BaseShareLayer::kSheets) AddPlist(sheet);
    AddModalMask(this, 255);
    AddControls();
    AddNextFrameToDo(&Slot_HistoryLayer::NextFramePlayAni);
}

void Slot_HistoryLayer::onExit() {
    PZGameLayer::onExit();
    FileUtils::getInstance()->setSearchPaths(m_vcSearchPaths);
    Slot_BaseSound::StopAllEffectSound();
    GameSound::shareGameSound()->PlayBackMusic("slot_lobby_vorn.mp3", true);
}

void Slot_HistoryLayer::AddControls() {
    AddTab(Slot_HistoryBigWin::kNewest, "HistoryNewest", {-500, 310});
    AddTab(Slot_HistoryBigWin::kTop, "HistoryTop", {-290, 310});
    // It's drawn as large as a line of text.
    constexpr const char* kArrow = "slot_base_share_arrow.png";
    ui::Button* previous = AddControl("HistoryPrevious", kArrow, {-570, 0}, [this] { Turn(-1); });
    previous->setRotation(180);
    ui::Button* next = AddControl("HistoryNext", kArrow, {570, 0}, [this] { Turn(1); });
    for (ui::Button* arrow : {previous, next}) arrow->setScale(2);
    AddControl("HistoryShare", "slot_base_share_btn.png", {0, -287}, [this] { Share(); });
    AddControl("HistoryClose", "Slot_btn_close.png", {590, 310}, [this] { removeFromParent(); });
    m_pTitle =
        AddText(this, "", {.size = 28, .font = kBold, .outline = Color3B::BLACK}, {190, 310}, kControlsZ);
    m_pTitle->setName("HistoryTitle");
}

// No words ship for the lists: the day of the newest win and the coins of the largest tell them apart.
void Slot_HistoryLayer::AddTab(int list, const char* name, const Vec2& place) {
    std::string caption;
    if (const auto wins = Slot_HistoryBigWin::GetHistoryInfo(list); !wins.empty())
        caption = list == Slot_HistoryBigWin::kNewest
                      ? ComMethod::TimeToString(wins[0].iGameTime, ComMethod::kDayMonthYear)
                      : ComMethod::GetMonyString(wins[0].iWinMoney);
    Node* button = AddControl(name, "Slot_rank_btn_wxz.png", place, [this, list] { SetHistoryType(list); });
    Node* mark = PutAt(this, CreateSlotPicture("Slot_rank_btn_xz.png"), place, kControlsZ);
    for (Node* face : {button, mark}) AddText(face, caption, {.size = 26, .font = kBold}, MiddleOf(*face));
    mark->setVisible(false);
    m_pTabBtn[list] = button;
    m_pTabMark[list] = mark;
}

ui::Button* Slot_HistoryLayer::AddControl(const char* name, const char* face, const Vec2& place,
                                          std::function<void()> action) {
    ui::Button* button = AddSlotButton(this, {name, face, "", place}, WithClick(std::move(action)));
    button->setLocalZOrder(kControlsZ);
    return button;
}

void Slot_HistoryLayer::NextFramePlayAni(Ref*) { SetHistoryType(Slot_HistoryBigWin::kNewest); }

void Slot_HistoryLayer::SetHistoryType(int type) {
    for (const int list : {Slot_HistoryBigWin::kNewest, Slot_HistoryBigWin::kTop}) {
        m_pTabMark[list]->setVisible(list == type);
        m_pTabBtn[list]->setVisible(list != type);
    }
    m_vcHistory = Slot_HistoryBigWin::GetHistoryInfo(type);
    SetHistoryPage(0);
}

// Beyond both ends the other one follows.
void Slot_HistoryLayer::Turn(int pages) {
    const int count = static_cast<int>(m_vcHistory.size());
    if (count > 0) SetHistoryPage((m_iPage + pages + count) % count);
}

void Slot_HistoryLayer::SetHistoryPage(int page) {
    if (page < 0 || page >= std::ssize(m_vcHistory)) return;
    m_iPage = page;
    if (!Slot_HistoryEffect::HasItsFiles(m_vcHistory[page])) return;
    m_shown = m_vcHistory[page];
    WinArt::SearchThemeFolder(m_shown.iGameID);
    if (m_pEffect) m_pEffect->removeFromParent();
    m_pEffect = PutAt(this, make<Slot_HistoryEffect>(m_shown));
    ShowScenery();
}

void Slot_HistoryLayer::ShowScenery() {
    const char* picture = BackgroundOf(m_shown.iGameID);
    if (!picture) return m_pTitle->setString("");
    if (m_pBackground) m_pBackground->removeFromParent();
    m_pBackground = PutAt(this, Sprite::create(picture), {}, kBackgroundZ);
    m_pTitle->setString(FormatText("%s %s", VK_LogicLayer::GetGameName(m_shown.iGameID),
                                   ComMethod::TimeToString(m_shown.iGameTime, ComMethod::kDayAndMinute)));
}

void Slot_HistoryLayer::Share() {
    if (m_shown.iWinType < 1 || m_shown.iGameID < 1 || m_shown.iWinMoney < 1) return;
    auto* share = make<Slot_BaseShareLayer>();
    share->setData(m_shown.iWinType, m_shown.iGameID, m_shown.iWinMoney, m_shown.iMaxMul);
    share->m_bFromHistory = true;
    share->setVisible(false);
    addChild(share, kControlsZ);
    share->CallBackShot(true, {});
}

}  // namespace SLOTCOMMON_NS
