// What Thor's turntable is made of.
#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/thor/Thor_RandomLayer.h"

namespace SLOTCOMMON_NS {

static Vec2 PlaceOfSign(int index) { return {-164.54f, 138.0f * index - 203.48f}; }

void Thor_RandomLayer::AddWheel() {
    AddSlotPicture(this, "basegame2_zp.png", {159.44f, 2.22f});
    m_pWheel = Node::create();
    m_pWheel->setPosition(366.84f, 74.26f);
    addChild(m_pWheel.get(), 0, "wheel");
    AddSlotPicture(m_pWheel.get(), "basegame2_zp_02.png");
    for (int sector = 0; sector < kSectors; ++sector) {
        Node* holder = Node::create();
        holder->setRotation(360.0f / kSectors * sector);
        m_pWheel->addChild(holder, 10);
        m_pSectorMark[sector] = AddSlotPicture(holder, "basegame2_zp_03.png", {0, 126});
        m_pSectorMark[sector]->setRotation(180);
    }
    m_pWheelEffAni = AddSkeleton(this, Thor_PaiZi::kSkeleton, {.loop = "zp_zd"}, {366, 74.26f});
    m_pWheelEffAni->setVisible(false);
    AddSlotPicture(this, "basegame2_zp_01.png", {366.84f, 87.26f});
}

void Thor_RandomLayer::AddCollectButton() {
    constexpr const char *kActive = "basegame2_BT_collect02.png", *kResting = "basegame2_BT_collect01.png";
    m_pBtnCollect = ui::Button::create(kActive, kActive, kResting, ui::TextureResType::Plist);
    m_pBtnCollect->setPosition({367.78f, -209.39f});
    addChild(m_pBtnCollect.get(), 0, "BtnCollect");
    m_pCollectNode = Node::create();
    m_pCollectNode->setPosition(140, 70);
    m_pBtnCollect->addChild(m_pCollectNode.get());
    m_pCollectWordSpr = Sprite::create();
    m_pCollectWordSpr->setPosition(-96.52f, -29.5f);
    m_pCollectNode->addChild(m_pCollectWordSpr.get());
    AddSlotPicture(m_pCollectNode.get(), "basegame2_BT_wz01.png");
    m_pCollectCover = AddSlotPicture(m_pCollectNode.get(), kResting);
    m_pCollectCover->setColor(Color3B::BLACK);
    m_pCollectCover->setOpacity(155);
}

void Thor_RandomLayer::AddTurnButton() {
    constexpr Vec2 kHub{366.35f, 74.13f};
    m_pBtnTurn = ui::Button::create();
    m_pBtnTurn->setScale9Enabled(true);
    m_pBtnTurn->setContentSize({172, 172});
    m_pBtnTurn->setPosition(kHub);
    addChild(m_pBtnTurn.get(), 0, "BtnTurn");
    m_pSpinAni = AddSkeleton(this, Thor_PaiZi::kSkeleton, {"spin"}, kHub);
    m_pSpinWordSpr = CreateSlotPicture("basegame2_BT_z02.png");
    AttachToSlot(m_pSpinAni.get(), "spin_zi", m_pSpinWordSpr.get());
}

void Thor_RandomLayer::AddFlags() {
    AddSkeleton(this, Thor_PaiZi::kSkeleton, {.loop = "qizi_hong"}, {62.84f, 77.26f});
    AddSkeleton(this, Thor_PaiZi::kSkeleton, {.loop = "qizi_lv"}, {62.84f, 224.84f});
    constexpr int kWonText = 6, kLostText = 7;
    const auto addWord = [this](int text, const Color3B& color, const Color4B& outline, float height) {
        constexpr int kBoldFont = 2;
        Label* word = ComMethod::CreateLocalDefaultTTFLabel(Slot_BaseText::g_szGameText[text], 20, kBoldFont);
        word->setTextColor(Color4B(color));
        word->enableOutline(outline, 2);
        word->setPosition(63.85f, height);
        word->setVisible(false);
        addChild(word, 0, "outcome");
        return word;
    };
    m_pTurnWinLabel = addWord(kWonText, {255, 233, 143}, {16, 78, 30, 255}, 211.4f);
    m_pTurnLoseLabel = addWord(kLostText, {252, 161, 161}, {99, 24, 31, 255}, 62.07f);
}

void Thor_RandomLayer::AddLadder() {
    constexpr const char* kChain = "basegame2_dp_lian02.png";
    for (int gap = 0; gap < Thor::kTopLevel - 1; ++gap) {
        AddSlotPicture(this, kChain, {-74, 139.0f * gap - 126})->setScale(-1);
        AddSlotPicture(this, kChain, {-257, 139.0f * gap - 126});
    }
    for (int index = 0; index < Thor::kTopLevel; ++index) {
        m_pPaiZi[index] = make<Thor_PaiZi>(index);
        m_pPaiZi[index]->setPosition(PlaceOfSign(index));
        addChild(m_pPaiZi[index].get());
    }
    m_pShieldAni = AddSkeleton(this, Thor_PaiZi::kSkeleton, {.loop = "dun_idle_u"});
}

void Thor_RandomLayer::SetContinueBtn(bool on) {
    m_pCollectCover->setVisible(!on);
    m_pBtnCollect->setEnabled(on);
    m_pBtnTurn->setEnabled(on);
    for (Node* word : {m_pCollectNode.get(), static_cast<Node*>(m_pSpinWordSpr.get())}) {
        word->stopAllActions();
        if (on)
            word->runAction(
                RepeatForever::create(Sequence::create(ScaleTo::create(1, 1.1f), ScaleTo::create(1, 1))));
    }
}

void Thor_RandomLayer::ChangeUnLock(bool animate) {
    const int current = m_iZhuanPanStep - Thor::kFirstLevel;
    m_pShieldAni->setPosition(PlaceOfSign(current));
    ChangeSlotPicture(m_pCollectWordSpr.get(), FormatText("basegame2_BT_wz0%d.png", m_iZhuanPanStep + 1));
    for (int index = 0; index < Thor::kTopLevel; ++index)
        m_pPaiZi[index]->SetType(index < current        ? Thor_PaiZi::kPassed
                                 : index == current     ? Thor_PaiZi::kCurrent
                                 : index == current + 1 ? Thor_PaiZi::kNext
                                                        : Thor_PaiZi::kLocked,
                                 animate);
}

}  // namespace SLOTCOMMON_NS
