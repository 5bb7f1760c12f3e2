#include "slots/framework/entry/Slot_ZezoChooseLayer.h"

#include "common/animation/SpineCache.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/LobbyAction.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kDontAsk = "not_prompting_when_entering_the_game", *kVersionKey = "ZEZO_TYPE";

int DoesntAsk() { return UserDefault::getInstance()->getIntegerForKey(kDontAsk); }
// While the other version comes, no window answers.
bool IsSwitching() { return Logic().m_iZezoChooser == 1; }

}  // namespace

struct Slot_ZezoChooseLayer::Version {
    void (Slot_ZezoChooseLayer::*choose)(Ref*);
    float x;
    const char *skeleton, *slot, *name, *caption, *button;
};

Slot_ZezoChooseLayer::Slot_ZezoChooseLayer(Slot_BaseMainUILayer* screen, int mode)
    : m_pMainUILayer(screen), m_iMode(mode) {}

void Slot_ZezoChooseLayer::onEnter() {
    static const Version kVersions[] = {
        {&Slot_ZezoChooseLayer::OnBtnChooseZezoOld, -274, "eff_spine_VK_DAVU_xz_pt", "pt_zi_1",
         "DAVU_xz_pt.png", "DAVU_xz_pt_wz.png", "DAVU_xz_pt_bnt.png"},
        {&Slot_ZezoChooseLayer::OnBtnChooseZezoNew, 274, "eff_spine_VK_DAVU_xz_gj", "gj_zi_1",
         "DAVU_xz_gj.png", "DAVU_xz_gj_wz.png", "DAVU_xz_gj_bnt.png"},
    };
    PZGameLayer::onEnter();
    Logic().m_iZezoChooserShown = 1;
    AddPlist("zaza2_option_ui.plist");
    AddPlist("zaza2_option_word_ui.plist");
    AddModalMask(this, 0);
    addChild(Sprite::create("DAVU_xz_bj.jpg"));
    if (m_iMode == kCover) return;

    AddFrame(this, "DAVU_xz_bt.png", {0, 295});
    for (const Version& version : kVersions) AddVersion(version);
    AddTickBox();
}

void Slot_ZezoChooseLayer::AddVersion(const Version& version) {
    const Vec2 middle{version.x, -23};
    if (SkeletonAnimation* skeleton = SpineCache::GetInstance()->getSpine(version.skeleton)) {
        skeleton->setAnimation(0, "idle", true);
        skeleton->attachNode(version.slot, CreateFrame(version.name));
        PutAt(this, skeleton, middle);
    }
    AddFrame(this, version.caption, {version.x, -197});

    auto* button = ui::Button::createWithExtraAbove(version.button, "", "", "DAVU_xz_start.png",
                                                    ui::TextureResType::Plist);
    button->setPosition({version.x, -270});
    auto* picture = ui::Button::create();  // the whole picture may be tapped too
    picture->setContentSize({384, 516});
    picture->setPosition(middle);
    for (ui::Button* each : {button, picture}) {
        each->addClickEventListener(
            [this, choose = version.choose](Ref* sender) { (this->*choose)(sender); });
        addChild(each);
    }
}

void Slot_ZezoChooseLayer::AddTickBox() {
    const Sprite* text = AddFrame(this, "DAVU_xz_tc.png", {0, -328});
    const Vec2 place = text->getPosition() + Vec2{-MiddleOf(*text).x - 20, 4};
    const auto click = [this](Ref* sender) { OnBtnGouXuan(sender); };
    PutAt(this, CreateButton("DAVU_xz_tc_dk.png", "BtnGouXuan", click, {.zoom = 0.1f}), place);
    m_pTickMark = AddFrame(this, "DAVU_xz_tc_dl.png", place + Vec2{-1, 0});
    m_iNotPromptAtEntry = DoesntAsk();
    m_pTickMark->setVisible(m_iNotPromptAtEntry == 1);
}

void Slot_ZezoChooseLayer::OnBtnGouXuan(Ref*) {
    const int changed = DoesntAsk() == 0;
    UserDefault::getInstance()->setIntegerForKey(kDontAsk, changed);
    UserDefault::getInstance()->flush();
    if (m_pTickMark) m_pTickMark->setVisible(changed == 1);
}

void Slot_ZezoChooseLayer::DaDian() {
    constexpr int kStopsAsking = 1, kAsksAgain = 2;
    log("DaDian");
    const int now = DoesntAsk();
    if (now == m_iNotPromptAtEntry) return;
    Logic().RecordGameStateNew2(kUseZezoChooser, now != 0 ? kStopsAsking : kAsksAgain,
                                Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID);
}

void Slot_ZezoChooseLayer::OnBtnChooseZezoOld(Ref*) { Choose(kSlotZezo); }
void Slot_ZezoChooseLayer::OnBtnChooseZezoNew(Ref*) { Choose(kSlotZaza2); }

void Slot_ZezoChooseLayer::Choose(int gameId) {
    if (IsSwitching()) return;
    DaDian();
    const int running = Slot_BaseGameLogic::m_baseLogicInfo.m_iGameID;
    if (running != kSlotZezo && running != kSlotZaza2) return;
    UserDefault::getInstance()->setIntegerForKey(kVersionKey, gameId);
    UserDefault::getInstance()->flush();
    if (gameId == running) return Close();

    Logic().m_iZezoChooser = 1;
    Logic().m_iSlotQuitEvent = kActionGame + gameId;
    log("m_iSlotQuitEvent is OnBtnChooseZezo%s [%d]", gameId == kSlotZezo ? "Old" : "New",
        Logic().m_iSlotQuitEvent);
    if (m_pMainUILayer && m_pMainUILayer->isRunning()) m_pMainUILayer->OnBtnSureExitGame(nullptr);
}

void Slot_ZezoChooseLayer::OnBtnCloseZezoChooseLayer(Ref*) {
    if (!IsSwitching()) Close();
}

void Slot_ZezoChooseLayer::Close() {
    const RefPtr<Node> keep(this);  // the screen may remove the window
    if (m_pMainUILayer) m_pMainUILayer->CallBackToSlot();
    removeFromParent();
}

}  // namespace SLOTCOMMON_NS
