// The icons of the activity bar, and what taps and dropped props do to them.
#include "app/net/CoinRace.h"
#include "framework/FormatText.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/main/FeatureWindows.h"
#include "slots/windows/activities/Slot_CommonActivity.h"
#include "slots/windows/offers/TurboBetReport.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

using enum Slot_BaseGameLogic::ActKind;

constexpr const char* kRankUpAni = "pCoinRankAni1";

// A placeholder is the player's level in the race for coins.
constexpr struct BlinkingIcon {
    int kind;
    const char *face, *shine;
    bool mayBeDownloaded = false;
} kBlinkingIcons[] = {
    {kBarSpinSkin, "VK_lb_icon_spin.png", "VK_lb_icon_spin_2.png"},
    {kBarTurboBet, "VK_lb_icon_tbet.png", "VK_lb_icon_tbet2.png"},
    {kBarCoinRank, "VK_lb_icon_jbccs_%d_1.png", "VK_lb_icon_jbccs_%d_2.png"},
    {kBarIsland, "VK_lb_icon_hdxb.png", "VK_lb_icon_hdxb_02.png", true},
    {kBarTaskWheel, "VK_lb_icon_testspin.png", "VK_lb_icon_testspin_02.png", true},
    {kBarFeatureCard, "VK_lb_icon_featurecard.png", "VK_lb_icon_featurecard_2.png"},
};

bool IsRectOverlapByAtLeastPercent(const Rect& first, const Rect& second, float share) {
    const float width =
        std::min(first.getMaxX(), second.getMaxX()) - std::max(first.getMinX(), second.getMinX());
    const float height =
        std::min(first.getMaxY(), second.getMaxY()) - std::max(first.getMinY(), second.getMinY());
    const auto area = [](const Rect& rect) { return rect.size.width * rect.size.height; };
    return width > 0 && height > 0 && width * height >= share * std::min(area(first), area(second));
}

}  // namespace

// --- building them

void Slot_CommonActivity::ClearAllActIcon() {
    m_pList->removeAllItems();
    m_icons.clear();
    m_pDigDig = nullptr;
    m_pIslandCount = nullptr;
    KillTimer(kDigDigTimer);
    KillTimer(kTalismanTimer);
}

void Slot_CommonActivity::RefreshActIcon() {
    ClearAllActIcon();
    for (const int kind : m_vcShowAct) {
        Node* icon = AddIconCell(kind == kBarTalisman ? 1 : 0.8f);
        if (BuildIcon(kind, icon)) m_icons[kind] = icon;
        Slot_BaseMainUILayer::enableCascadeOpacityRecursively(icon);
    }
}

bool Slot_CommonActivity::BuildIcon(int kind, Node* icon) {
    switch (kind) {
        case kBarTask: {
            const std::string picture = Slot_BaseGameLogic::m_baseActInfo.m_task.szPicture.Text();
            AddIconButton(kind, icon,
                          ui::Button::create(FileUtils::getInstance()->getWritablePath() + picture));
            return true;
        }
        case kBarTalisman: BuildTalismanIcon(icon); return true;
        case kBarDigDig:
            m_pDigDig = DigDigIcon::create();
            if (!m_pDigDig) return false;
            icon->addChild(m_pDigDig.get());
            AddIconButton(kind, icon, CreateEmptyButton({130, 120}, {}, {}));
            RefreshDigDigActInfo();
            return true;
        default: return BuildBlinkingIcon(kind, icon);
    }
}

bool Slot_CommonActivity::BuildBlinkingIcon(int kind, Node* icon) {
    constexpr float kBlink = 0.4f;
    const BlinkingIcon* look = std::ranges::find(kBlinkingIcons, kind, &BlinkingIcon::kind);
    if (look == std::end(kBlinkingIcons)) return false;
    const int level = VK_QvCoinRankModel::getInstance()->m_iLevel;
    const std::string face = FormatText(look->face, level), shine = FormatText(look->shine, level);
    const PictureSource found = look->mayBeDownloaded ? FindPicture(face) : PictureSource{face};
    AddIconButton(kind, icon, ui::Button::create(found.name, {}, {}, found.type));
    Sprite* overlay = look->mayBeDownloaded ? CreatePicture(shine) : Sprite::createWithSpriteFrameName(shine);
    overlay->setOpacity(0);
    overlay->runAction(BlinkForever(kBlink, kBlink, false));
    icon->addChild(overlay);

    if (kind == kBarCoinRank) AddSkeleton(icon, "slot_jbccicon_Eff_activity", {})->setName(kRankUpAni);
    if (kind == kBarIsland) {
        m_pIslandCount = make<RedCount>("pIslandRedDianSp", "pIslandRedDianLabel");
        m_pIslandCount->Show(VK_QvIslandModel::getInstance()->m_iPearlNum);
        icon->addChild(m_pIslandCount.get());
    }
    return true;
}

void Slot_CommonActivity::BuildTalismanIcon(Node* icon) {
    SetTimer(kTalismanTimer, 1);
    AddIconButton(kBarTalisman, icon, ui::Button::create());
    ExSkeletonAnimation* shine = AddSkeleton(icon, "vorn_YD_Eff_activity", {.loop = "ingame_idle"});
    shine->setName("pYundaoBaoAni");
    const int talisman = VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo.iLuckID;
    AttachToSlot(shine, "icon_1", VK_LuckyTaismanSys::CreateLuckTaisIconNode(talisman));
}

// Without a picture it fills its cell.
void Slot_CommonActivity::AddIconButton(int kind, Node* icon, ui::Button* button) {
    if (button->getContentSize() == Size()) button->setContentSize({g_sizeActIcon.x, g_sizeActIcon.y});
    button->setZoomScale(0);
    button->addClickEventListener([this, kind](Ref*) { OnClickAcivityBtn(kind); });
    icon->addChild(button, 0, FormatText("Activity%d", kind));
}

// --- finding them

Node* Slot_CommonActivity::IconOf(int kind) const {
    const auto found = m_icons.find(kind);
    return found == m_icons.end() ? nullptr : found->second.get();
}

bool Slot_CommonActivity::CheckActIconIsShow(int kind, Vec2& middle) const {
    const Node* icon = IconOf(kind);
    if (!icon) return false;
    const auto areaOf = [this](const Node& node) {
        return Rect(convertToNodeSpace(node.convertToWorldSpace({})), node.getContentSize());
    };
    const Rect cell = areaOf(*icon->getParent());
    if (!IsRectOverlapByAtLeastPercent(cell, areaOf(*m_pList.get()), 0.2f)) return false;
    middle = cell.origin + g_sizeActIcon / 2;
    return true;
}

// --- what happens to them

void Slot_CommonActivity::OnClickAcivityBtn(int kind) {
    PlayClick();
    Slot_BaseMainUILayer* screen = m_pMainUILayer.get();
    if (!screen) return;
    if (!screen->CanShowShop()) return screen->ShowTopUIColor();
    switch (kind) {
        case kBarTask:
            screen->CallBackShowActiGuideLayer(Slot_BaseGameLogic::m_baseActInfo.m_task.szLink.Text());
            return LogLobbyUse(kUsePopupActivity, kActivityInGame, Player().m_iGameID);
        case kBarSpinSkin: return screen->CallBackCreateSpinSkinJm();
        case kBarTurboBet:
            log("Show TurboBet layer");
            ReportTurboBet(TurboStep::kIconTapped);
            return screen->CallBackShowTurboBetLayer();
        case kBarCoinRank:
            screen->ShowCoinRankLayer();
            // The panel takes the bar's place, and brings it back.
            if (FindWidget<ICoinRankPanel>(*screen)) ShowBody(false);
            return;
        case kBarTalisman: return screen->CallBackShowYunDaoInfoLayer();
        case kBarDigDig: return screen->CreateDigDigLayer();
        case kBarIsland: m_vcTipsAct.insert(kind); return CheckShowTips();
        case kBarTaskWheel: return screen->CallBackShowActiGuideLayer("VK_ad_testspin.png");
        case kBarFeatureCard: return screen->ShowFeatureGiftLayer();
    }
}

void Slot_CommonActivity::upCoinRankLevelPlayeAni(int change) {
    Node* icon = IconOf(kBarCoinRank);
    if (icon && (change == CoinRace::kRankUp || change == CoinRace::kRankFarUp))
        PlayMotion(icon->child<ExSkeletonAnimation>(kRankUpAni), {"icon"});
}

void Slot_CommonActivity::RefreshDigDigActInfo() {
    if (!m_pDigDig) return;
    m_pDigDig->ShowBet(true);
    SetDigDigTimeNode();
    SetDigDigNumNode();
    SetTimer(kDigDigTimer, 1);
}

void Slot_CommonActivity::ChangeDigIconByBet(int betIndex) {
    const std::vector<int> shown = m_vcShowAct;
    CheckShowActNum();
    if (m_vcShowAct != shown) return RefreshAll();
    if (m_pDigDig) m_pDigDig->ShowBet(betIndex == -1);
}

void Slot_CommonActivity::SetDigDigTimeNode() {
    if (m_pDigDig) m_pDigDig->ShowTime();
}

void Slot_CommonActivity::SetDigDigNumNode() {
    if (m_pDigDig) m_pDigDig->ShowShovels();
}

void Slot_CommonActivity::CallBackAddDropProp(int activityId, int propId, int count, int) {
    if (activityId == kActDigDig && m_pDigDig) m_pDigDig->Collect(propId, count);
    if (activityId != kActIsland) return;
    int& pearls = VK_QvIslandModel::getInstance()->m_iPearlNum;
    pearls = static_cast<int>(std::clamp<int64_t>(int64_t{pearls} + count, 0, INT_MAX));
    if (m_pIslandCount) m_pIslandCount->Show(pearls);
}

int Slot_CommonActivity::GetDropPropPosByActID(int activityId, Vec2& position) {
    if (activityId != kActIsland && activityId != kActDigDig) return false;
    const int kind = activityId == kActIsland ? kBarIsland : kBarDigDig;
    if (!Lobby().CheckActOpenFlag(activityId) || !IconOf(kind)) return false;
    if (!CheckActIconIsShow(kind, position)) position = {DragStrip().getMidX(), DragStrip().getMinY()};
    return true;
}

}  // namespace SLOTCOMMON_NS
