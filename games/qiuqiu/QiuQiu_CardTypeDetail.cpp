#include "games/qiuqiu/QiuQiu_CardTypeDetail.h"

#include "framework/FormatText.h"
#include "framework/PZTouchManager.h"
#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableParts.h"
#include "games/table/ZuzaduSpriteCardManage.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr Size kDetailSize{554, 610};

// From the best type down.
constexpr Hand kExampleHands[] = {{0x06, 0x15, 0x24, 0x33}, {0x00, 0x11, 0x22, 0x33},
                                  {0x00, 0x01, 0x03, 0x04}, {0x55, 0x46, 0x56, 0x66},
                                  {0x03, 0x06, 0x11, 0x25}, {0x01, 0x26, 0x04, 0x12}};

}  // namespace

void QiuQiu_CardTypeDetail::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    Build();
    AddNextFrmaeToDoNew([this](Ref*) { SetShow(true); });
}

void QiuQiu_CardTypeDetail::Build() {
    constexpr float kHalfRow = 49;
    AddPlist("VK_QiuQiu_CardTypeDetail.plist");
    m_pDetail = PutAt(this, Node::create(), {}, 0, "detail");
    m_pDetail->setVisible(false);
    Sprite* panel = AddStretched(m_pDetail, "VZ_qiuqiu_pxsm_bg.png", kDetailSize,
                                 {-kDetailSize.width / 2, -kDetailSize.height / 2});

    float y = kDetailSize.height - 8 - kHalfRow;
    int row = 0;
    for (const Hand& hand : kExampleHands) {
        constexpr float kTileX[kHandTiles] = {36, 70, 106, 140};
        for (int slot = 0; slot < kHandTiles; ++slot)
            PutAt(panel, ZuzaduSpriteCardManage::CreateCardSprite(hand[slot]), {kTileX[slot], y})
                ->setScale(0.45f);
        if (row++ > 0) AddFrame(panel, "VZ_qiuqiu_pxsm_line.png", {kDetailSize.width / 2, y + kHalfRow});
        AddFrame(panel, FormatText("VZ_qiuqiu_pxsm_word%d.png", row), {164, y + 38}, {.anchor = kTopLeft});
        Label* text = PutText(panel, GameText(kGameId, row + 1), 22, {187, 113, 139}, {164, y + 12});
        text->setDimensions(370, 54);
        text->setAlignment(TextHAlignment::Left);
        text->setAnchorPoint({0, 1});
        y -= 2 * kHalfRow;
    }
}

void QiuQiu_CardTypeDetail::SetShow(bool show) {
    if (!m_pDetail || show == IsShow()) return;
    m_pDetail->setVisible(show);
    PZTouchManager* touches = PZTouchManager::sharedTouchManager();
    if (!show) return touches->RecoverAllTouch(this);
    touches->DisableAllTouch(this);
    setTouchSwitches({.touch = true});
    m_pDetail->stopAllActions();
    m_pDetail->setScale(0.85f);
    m_pDetail->runAction(ScaleTo::create(0.1f, 1));
}

void QiuQiu_CardTypeDetail::onTouchEnded(Touch* touch, Event*) {
    const Rect panel({-kDetailSize.width, -kDetailSize.height}, kDetailSize);
    if (!panel.containsPoint(convertToNodeSpace(touch->getLocation()))) removeFromParent();
}

}  // namespace ns_qiuqiu_qv_game
