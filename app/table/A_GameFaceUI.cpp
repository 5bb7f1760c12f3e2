/*
 * Builds a grid of twelve emote buttons, lays a cool-down timer and a mark over each, and passes a
 * clicked emote on to the throw callback. One of the initGameFaceUI calls must come before the
 * panel enters the scene, because onEnter adds nothing without a host. A click stores the time at
 * which the emote is ready again in an array shared by all panels. onEnter reads that array back
 * through ShowHistory, so a reopened panel goes on with the waits that are still running.
 */
#include "app/table/A_GameFaceUI.h"

#include "app/table/TopBarPictures.h"
#include "common/LobbyTexts.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pieces/Pictures.h"
#include "engine/core/Clock.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_agame_qv_game {

namespace {
constexpr double kCoolDown = 10;  // seconds
}

void A_GameFaceUI::initGameFaceUI(IGameCallBack* host, int target) {
    initGameFaceUI(host, target, [host](int face, int to) { host->CallBackSendFaceAni(face, to); });
}

void A_GameFaceUI::initGameFaceUI(IGameBaseCallBack* host, int target, ThrowCallback throwFace) {
    m_pCallBack = host;
    m_iTarget = target;
    m_throwFace = std::move(throwFace);
}

void A_GameFaceUI::onEnter() {
    PZGameLayer::onEnter();
    if (!m_pCallBack) return;
    AddPlist(m_look.sheet);
    for (int face = 0; face < kFaces; ++face) AddFace(face);
    // Must follow AddFace, since StartCoolDown skips slots that are still empty.
    ShowHistory();
    setTouchEnabled(true);
}

void A_GameFaceUI::onExit() {
    PZGameLayer::onExit();
    m_slots.fill({});
}

void A_GameFaceUI::AddFace(int face) {
    const auto picture = [this](const std::string& own, ENUM_TOP_UI_ID id) {
        return own.empty() ? m_pCallBack.get()->CallBackGetTopLayerUIFileName(id) : own;
    };
    const bool vip = face >= kFirstVip;
    // By default face 0 takes icon 1, and face 7 takes VIP icon 7 - 6 + 1 = 2.
    const std::string icon = vip ? FormatText(m_look.vipIcon, face - kFirstVip + m_look.firstVipIcon)
                                 : FormatText(m_look.icon, face + 1);
    const std::string background = picture(m_look.button, kTopFaceButton);
    ui::Button* button =
        ui::Button::createWithExtraAbove(background, background, "", icon, ui::TextureResType::Plist);
    // Six columns centred on x = 0: face 8 is in column 2 of row 1, so it lies at (2 - 2.5) * 74 =
    // -37 and -78.
    const Vec2 place{(static_cast<float>(face % 6) - 2.5f) * 74, static_cast<float>(face / 6) * -78};
    button->setPosition(place);
    // The timer and the mark are siblings of the button, so a press zoom would scale the button
    // alone beneath them.
    button->setPressedActionEnabled(false);
    button->addClickEventListener([this, face](Ref*) { OnBtnChatFace(face); });
    if (vip && !m_look.vipBadge.empty()) {
        button->AddExtraImgAboveBtn(m_look.vipBadge, {21, button->getContentSize().height - 21});
    }
    addChild(button);

    ProgressTimer* coolDown =
        PutAt(this, ProgressTimer::create(CreateFrame(picture(m_look.coolDown, kTopFaceCoolDown))), place, 1);
    if (m_look.isBar) {
        coolDown->setType(ProgressTimer::Type::Bar);
        coolDown->setMidpoint({0.5f, 0});
        coolDown->setBarChangeRate({0, 1});
    }
    Sprite* mark = AddFrame(this, picture(m_look.mark, kTopFaceThrown), place, {.z = 2});
    mark->setVisible(false);
    m_slots[face] = {button, coolDown, mark};
}

void A_GameFaceUI::OnBtnChatFace(int face) {
    constexpr int kOnlyForVip = 236;
    if (face >= kFirstVip && VK_LogicLayer::GetVip() < m_look.leastVip) {
        VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(VK_QvGameText::g_szGameText[kOnlyForVip],
                                                                   this, 2, {0, -30});
        m_pCallBack.Call(&IGameBaseCallBack::CallBackSetCameraMask, 1);
        return;
    }
    if (CoolDownLeft(face) > 0) return;
    // Noted before the throw, so a panel that the callback opens already finds this emote cooling
    // down.
    m_dReadyAt[face] = Clock::steadySeconds() + kCoolDown;
    StartCoolDown(face, kCoolDown);
    const RefPtr<A_GameFaceUI> keep(this);  // the host may close its window
    // With firstVipFace at 20, face 7 is sent as 7 - 6 + 20 = 21.
    m_throwFace(face < kFirstVip ? face : face - kFirstVip + m_look.firstVipFace, m_iTarget);
}

void A_GameFaceUI::ShowHistory() {
    for (int face = 0; face < kFaces; ++face) {
        if (const double left = CoolDownLeft(face); left > 0) StartCoolDown(face, left);
    }
}

void A_GameFaceUI::StartCoolDown(int face, double seconds) {
    const Slot& slot = m_slots[face];
    if (!slot.coolDown || !slot.mark) return;
    slot.mark->setVisible(true);
    // A wait of 4 seconds starts at 40 percent and ends in 4 seconds, at the same speed as a full
    // one.
    const auto percent = static_cast<float>(seconds / kCoolDown * 100);
    // A leftover run would hide the mark in the middle of the new wait.
    slot.coolDown->stopAllActions();
    slot.coolDown->setPercentage(percent);
    slot.coolDown->runAction(Sequence::create(ProgressFromTo::create(static_cast<float>(seconds), percent, 0),
                                              CallFunc::create([this, face] {
                                                  if (m_slots[face].mark)
                                                      m_slots[face].mark->setVisible(false);
                                              })));
}

double A_GameFaceUI::CoolDownLeft(int face) { return m_dReadyAt[face] - Clock::steadySeconds(); }

}  // namespace ns_agame_qv_game
