// What the sign-in wheel looks like.
#include <algorithm>

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/news/wheel/VK_QvLobbyWheelSignInLayer.h"

namespace {

constexpr int kLastDay = 7;
constexpr const char *kSpinsFont = "VK_spin_btn_spin_num.fnt", *kSpinsWord = "VK_spin_btn_spin_word.png";

int SignInDay() { return std::clamp(User().iSignInDays, 1, kLastDay); }
int SpinsOnDay(int day) { return VK_LogicLayer::m_LobbyInfo.iSignInSpinNum[day]; }

struct DayLook {
    const char *background, *word, *font, *idle, *mask;
    float wordX;
};

DayLook FindDayLook(int day, int spins) {
    if (day == kLastDay)
        return {"VK_spin_checkin_PU_b_bg.png",   "VK_spin_checkin_PU_word.png",
                "VK_spin_checkin_PU_num.fnt",    "quan3_idle",
                "VK_spin_checkin_bg_b_mask.png", 111};
    if (spins < 2)
        return {"VK_spin_checkin_R_bg.png",    "VK_spin_checkin_PU_word.png",
                "VK_spin_checkin_PU_num.fnt",  "quan1_idle",
                "VK_spin_checkin_bg_mask.png", 55};
    return {"VK_spin_checkin_PU_bg.png",   "VK_spin_checkin_R_word.png",
            "VK_spin_checkin_R_num.fnt",   "quan2_idle",
            "VK_spin_checkin_bg_mask.png", 55};
}

}  // namespace

void VK_QvLobbyWheelSignInLayer::AddWheel() {
    m_pWheel = AddGroup(m_pRoot, kWheelCentre);
    m_pWheel->setName("Wheel");
    AddFrame(m_pWheel, "VK_spin_roulette.png");
    int slot = 0;
    for (const WheelSignPrize& prize : Logic().m_SignInWheel.prizes) {
        Node* cell = Node::create();
        cell->setRotation(static_cast<float>(slot * 45));
        m_pWheel->addChild(cell, 5, FormatText("CellNode_%d", slot++));
        PutAt(cell, CreateWheelSignPropNode(prize.iPropType), {0, 145});
        AddDigits(cell, kAmountFont, GetItemNumStr(prize.iPropType, ToInt64(prize.szAmount)), {0, 208},
                  {.kerning = -2})
            ->setName(kAmountName);
    }
}

void VK_QvLobbyWheelSignInLayer::AddBoard() {
    constexpr Vec2 kPlaces[kLastDay] = {{145, 363}, {262, 363}, {379, 363}, {497, 363},
                                        {163, 191}, {281, 191}, {455, 191}};
    Sprite* board = PutAt(m_pRoot, Sprite::create("VK_spin_bg.png"), {}, 5);
    AddFrame(board, "VK_spin_title.png", {348, 502});
    for (int day = 1; day <= kLastDay; ++day) {
        const bool isToday = day == SignInDay() && Logic().GetWheelSignLeftSpinTimes() >= 1;
        Node* cell =
            PutAt(board, CreateDayNode(isToday || day > SignInDay(), day, SpinsOnDay(day)), kPlaces[day - 1]);
        if (isToday) m_pToday = cell;
    }
}

Node* VK_QvLobbyWheelSignInLayer::CreateDayNode(bool isOpen, int day, int spins) {
    const DayLook look = FindDayLook(day, spins);
    Sprite* cell = CreateFrame(look.background);
    cell->setName(FormatText("DayNode_%d", day));
    const Vec2 middle = MiddleOf(*cell);
    const Sprite* word = AddFrame(cell, look.word, {look.wordX, 142});
    AddDigits(cell, look.font, std::to_string(day), {word->getBoundingBox().getMaxX(), word->getPositionY()},
              {.anchor = kLeft});
    AddSkeleton(cell, kEffects, {.loop = look.idle}, middle);
    AddDigits(cell, "VK_spin_checkin_num.fnt", FormatText("x%d", spins), {middle.x, 28});
    if (isOpen) return cell;
    AddFrame(cell, look.mask, middle);
    AddFrame(cell, "VK_spin_checkin_complete.png", middle, {.name = "Complete"});
    return cell;
}

// The skeleton shows the button; what is here lies on it.
void VK_QvLobbyWheelSignInLayer::AddSpinButton() {
    m_pButtonAni = AddSkeleton(m_pRoot, kEffects, {"anniu_cx", "anniu_dle"}, kWheelCentre, 15);
    Node* face = Node::create();
    m_pHitArea =
        PutAt(face, ui::ImageView::create("VK_spin_pointer.png", ui::TextureResType::Plist), {0, 12});
    m_pHitArea->setName("BtnSpin");
    m_pHitArea->setOpacity(0);
    m_pHitArea->addClickEventListener([this](Ref*) { OnClickBtnStart(); });
    m_pBtnContent = AddFrame(face, "VK_spin_btn_spin.png", {0, 12}, {.name = "pBtnContent"});
    m_pBtnContent->setOpacity(0);
    m_pBtnContent->setCascadeOpacityEnabled(false);  // what lies on it can be seen
    AttachToSlot(m_pButtonAni, "anniu_zi", face);
}

void VK_QvLobbyWheelSignInLayer::AddCloseButton() {
    m_pBtnClose = PutAt(this, CreateButton("VK_jjj_btn_x.png", "BtnClose", [this] { onBtnClose(); }),
                        ScreenMiddle() + Vec2(509, 203), 10);
    FadeInAfter(m_pBtnClose, 0.5f);
}

void VK_QvLobbyWheelSignInLayer::RefreshBtnContent(int left) {
    m_pBtnContent->removeAllChildren();
    m_pHitArea->setTouchEnabled(left >= 1);
    if (left < 1) return ShowWaitingFace();
    const float x = MiddleOf(*m_pBtnContent).x;
    AddDigits(m_pBtnContent, kSpinsFont, std::to_string(left), {x, 106});
    AddFrame(m_pBtnContent, kSpinsWord, {x, 58});
}

// When the next spins come, and how many.
void VK_QvLobbyWheelSignInLayer::ShowWaitingFace() {
    constexpr int kHour = 3600, kAgainInText = 139;
    m_pBtnContent->setOpacity(255);
    m_pBtnContent->setCascadeColorEnabled(true);
    m_pBtnContent->setColor({180, 180, 180});
    const int hours = std::max(Logic().m_iLuckTaisResetTime / kHour, 1);
    Label* wait = CreateText(FormatText(LobbyText(kAgainInText), hours), {18, {226, 70, 1}});
    wait->setDimensions(94, 42);
    wait->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    wait->setAnchorPoint({0.5f, 1});
    PutAt(m_pBtnContent, wait, {MiddleOf(*m_pBtnContent).x, 124});
    const int tomorrow = SpinsOnDay(SignInDay() % kLastDay + 1);
    AddDigits(m_pBtnContent, kSpinsFont, std::to_string(tomorrow), {49, 68}, {.scale = 0.66f});
    AddFrame(m_pBtnContent, kSpinsWord, {91, 62}, {.scale = 0.8f});
}
