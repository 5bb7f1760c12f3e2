#include "slots/windows/activities/Slot_DropPropFlyAni.h"

#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/records/Activities.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kCopies = 5;

}  // namespace

void Slot_DropPropFlyAni::InitDropPropData(const Vec2& icon, int propId, int count, int total) {
    m_ptEndPos = icon;
    m_iPropID = propId;
    m_iPropNum = count;
    m_iPropTotal = total;
}

void Slot_DropPropFlyAni::onEnter() {
    PZGameLayer::onEnter();
    const Size window = Director::getInstance()->getWinSize();
    const Vec2 start{window.width / 2, window.height / 2}, end = start + m_ptEndPos;
    log("CreateDropPropIcon-----ptEndPos2[%.2f,%.2f]", end.x, end.y);
    if (const std::string picture = PictureName(); HasPicture(picture))
        for (int index = 0; index < kCopies; ++index) AddCopy(picture, index, start);
    scheduleOnce(&Slot_DropPropFlyAni::DoCallBackAddProp, 1);
}

std::string Slot_DropPropFlyAni::PictureName() {
    if (m_iActID == kActIsland) return "VK_HDXB_zy_icon.png";
    if (m_iActID != kActDigDig) return {};
    AddPlist("DigDig_frame_ui.plist");
    return FormatText("VK_slot_dig_icon_b_c%d.png", m_iPropID % 800);
}

void Slot_DropPropFlyAni::AddCopy(const std::string& picture, int index, const Vec2& start) {
    constexpr float kGap = 0.05f, kGrowing = 0.26f, kShrinking = 0.6f;
    Sprite* copy = PutAt(this, CreatePicture(picture), start, kCopies - 1 - index);
    copy->setName("DroppedProp");
    copy->setOpacity(255 * (10 - index) / 10);
    copy->setVisible(false);
    const BezierConfig curve = ComMethod::createBezierConf(start, start + m_ptEndPos, true);
    copy->runAction(Sequence::create(
        DelayTime::create(kGap * index), Show::create(),
        Spawn::create(EaseIn::create(BezierTo::create(kGrowing + kShrinking, curve), 2),
                      Sequence::create(ScaleTo::create(kGrowing, 1.7f), ScaleTo::create(kShrinking, 0.8f))),
        RemoveSelf::create()));
}

void Slot_DropPropFlyAni::DoCallBackAddProp(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackAddDropProp(m_iActID, m_iPropID, m_iPropNum, m_iPropTotal);
    RemoveAfter(this, 0.013f);
}

}  // namespace SLOTCOMMON_NS
