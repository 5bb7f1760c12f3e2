/*
 * A window of offered tasks that ends in one of two ways: the player takes an offer, or closes it
 * and keeps the task he has. Both tell the host first and then remove the window. Asking for other
 * offers leaves it open, so that ShowAllTask can fill it again. ShowAllTask uses nodes that
 * onEnter makes, so the window must have entered before it's called.
 */
#include "games/zuzadu/ZuZaduJL_FreeTaskChooseLayer.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"

namespace ns_zuzadujl_qv_game {

void ZuZaduJL_FreeTaskChooseLayer::onEnter() {
    constexpr int kHintLine = 279;
    PZGameLayer::onEnter();
    AddPlist("VK_viz_jl_word.plist");
    AddPlist("VK_free_room_res.plist");
    AddModalMask(this, 200);

    Node* content = PutAt(this, Node::create(), ScreenMiddle());
    AddFrame(content, "VZ_free_title.png", {0, 230});
    PutText(content, LobbyText(kHintLine), 24, {255, 240, 158}, {-90, -240});
    PutButton(content, "btnOtherTasks", "VZ_free_btn_sx.png", "", {250, -240}, [this] {
        OnBtnChangeTask();
    })->setZoomScale(0.03f);
    m_pCloseBtn = PutButton(content, "btnKeepTask", "VZ_free_zyx_btn_close.png", "", {470, 210},
                            [this] { OnBtnClose(); });
    m_pCloseBtn->setZoomScale(0.03f);
    // Closing means keeping a task, so the button stays hidden until ShowAllTask learns that the
    // player has one.
    m_pCloseBtn->setVisible(false);
    m_pOffers = PutAt(content, Node::create());
}

void ZuZaduJL_FreeTaskChooseLayer::ShowAllTask(const FreeTaskOffers& offers) {
    m_pCloseBtn->setVisible(offers.iHasTask == 1);
    m_pOffers->removeAllChildren();
    for (int index = 0; index < std::ssize(offers.offers); ++index) AddOffer(index, offers.offers[index]);
}

void ZuZaduJL_FreeTaskChooseLayer::AddOffer(int index, const FreeTask& task) {
    // One colour for each offer, so the index must stay below 3.
    constexpr Color3B kInks[] = {{115, 59, 0}, {42, 74, 84}, {196, 65, 8}};
    constexpr char kCard[] = "VZ_free_rk_0%d.png";
    // Offer 1 stands in the middle, 0 lies 290 to its left and 2 lies 290 to its right.
    Node* offer = PutAt(m_pOffers, Node::create(), {290.0f * static_cast<float>(index - 1), -30});
    // Looks the card up first: a level without a picture is drawn as level 1, card and lower
    // picture alike.
    const bool hasPictures =
        SpriteFrameCache::getInstance()->getSpriteFrameByName(FormatText(kCard, task.Level()));
    const int level = hasPictures ? task.Level() : 1;
    AddFrame(offer, FormatText(kCard, level));
    AddFrame(offer, FormatText("VZ_free_nd_0%d.png", level), {0, -45});
    // The closure keeps its own copy of the task, as the tap comes long after the offers were
    // passed in.
    PutInvisibleButton(offer, FormatText("offer%d", index), {250, 320}, {0, 30},
                       [this, task] { OnBtnChooseTask(task); });

    const std::vector<std::string> lines = BaseGlobal::CutString(task.szText, "|");
    // The text hangs from its top edge: a single line at 150, two lines at 160 and 138.
    float y = lines.size() == 1 ? 150 : 160;
    for (const std::string& line : lines) {
        Label* text = PutText(offer, line, 22, kInks[index], {0, y});
        text->setAnchorPoint({0.5f, 1});
        text->setOpacity(200);
        y -= 22;
    }
    Sprite* strip = AddFrame(offer, "VZ_free_bg_jz.png", {0, -92});
    PutCoinReward(strip, BaseGlobal::GetMonyString(task.iReward, kShort, true), MiddleOf(*strip));

    // Works on the nodes that exist now, so it comes after the last child. The fade then scales
    // the 200 of the texts instead of replacing it.
    enableCascadeOpacityRecursively(offer, true);
    offer->setOpacity(0);
    offer->setScale(0.65f);
    offer->runAction(Sequence::create(DelayTime::create(0.1f * static_cast<float>(index)),
                                      Spawn::create(ScaleTo::create(0.2f, 1), FadeIn::create(0.3f))));
}

// By value, because the button's closure that holds the task can go away with the offers while
// this runs.
void ZuZaduJL_FreeTaskChooseLayer::OnBtnChooseTask(FreeTask task) {
    PlayTap();
    m_host.LocalShowChooseFreeTask(task);
    removeFromParent();
}

void ZuZaduJL_FreeTaskChooseLayer::OnBtnChangeTask() {
    PlayTap();
    m_host.SendChangFreeTask();
}

void ZuZaduJL_FreeTaskChooseLayer::OnBtnClose() {
    PlayTap();
    m_host.SitDownAnywhere();
    removeFromParent();
}

}  // namespace ns_zuzadujl_qv_game
