// The bar above the paid wheel that tells who has won what.
#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/labels/CutToWidth.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/PlayerCards.h"
#include "lobby/main/RunningLobby.h"

static Node* CreateWinnerLine(const PayTurnTableBullInfo& winner) {
    constexpr int kHasWonText = 2, kAndGotText = 4;
    constexpr Color3B kWords = {174, 252, 255};
    const auto piece = [](const std::string& text, const Color3B& color, TextFont font = kRegular) {
        return CreateText(text, {.size = 20, .color = color, .font = font});
    };
    Label* name = piece(winner.szNickName.Text(), kWords, kSystem);
    CutToWidth(name, 100);
    return CreateRow(
        {name, piece(ActivityText(kHasWonText), kWords),
         piece(Amount(winner.iNum, kDigits) + "x", {26, 255, 91}), piece(ActivityText(kAndGotText), kWords),
         piece(Amount(ToInt64(winner.szMoney), kGrouped), {255, 247, 28})},
        10);
}

void QvPayTurnTableLayer::AddWinnersBar() {
    const Size size{700, 36};
    m_pBullBar = AddStretched(this, "VK_lb_gg_bg.png", size, ScreenMiddle() + Vec2{0, 312}, {.z = 1});
    m_pBullBar->setVisible(false);
    m_pBtnBull = PutAt(m_pBullBar, CreateEmptyButton(size, "pBtnBull", [this] { onBtnShowUserInfo(); }),
                       MiddleOf(*m_pBullBar));
    AddGroup(m_pBullBar, MiddleOf(*m_pBullBar))->setName("infoNode");
}

void QvPayTurnTableLayer::SetBullShow(bool on) {
    m_pBullBar->stopAllActions();
    if (!on) return m_pBullBar->setVisible(false);
    m_pBullBar->runAction(RepeatForever::create(
        Sequence::create(FadeOut::create(0.5f), CallFunc::create([this] { ShowNextWinner(); }),
                         FadeIn::create(0.5f), DelayTime::create(4))));
}

void QvPayTurnTableLayer::ShowNextWinner() {
    constexpr size_t kFew = 9;
    std::vector<PayTurnTableBullInfo>& waiting = Model().m_vcShowBull;
    if (waiting.size() <= kFew)
        waiting.insert(waiting.end(), Model().m_vcBullInfo.begin(), Model().m_vcBullInfo.end());
    if (waiting.empty()) return SetBullShow(false);

    Node* line = m_pBullBar->child("infoNode");
    line->removeAllChildren();
    line->addChild(CreateWinnerLine(waiting.back()));
    m_iBullUserID = waiting.back().iUserID;
    waiting.pop_back();
    m_pBullBar->setVisible(true);
}

void QvPayTurnTableLayer::onBtnShowUserInfo() {
    if (m_iBullUserID < 1) return;
    if (m_iBullUserID != User().iUserID) return ShowPlayerCard(this, m_iBullUserID);
    if (Node* profile = Windows::Open(windows::kMyDetails, {.host = RunningLobby()})) addChild(profile, 100);
}
