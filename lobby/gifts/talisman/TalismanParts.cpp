#include "lobby/gifts/talisman/TalismanParts.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/ProfileParts.h"

namespace gifts {

namespace {

std::vector<int> GamesOf(const Talisman& talisman) {
    std::vector<int> games;
    std::ranges::copy_if(talisman.iGameID, std::back_inserter(games), [](int game) { return game != 0; });
    return games;
}

void AddGameIcons(Node* panel, const std::vector<int>& games, Vec2 place, float apart, float scale) {
    for (const int game : games) {
        PutAt(panel, CreateGameIcon(game), place)->setScale(scale);
        place.x += apart;
    }
}

void AddLevel(Node* panel, const Talisman& talisman, const Vec2& place, float scale) {
    if (Sprite* level = CreateYunLevelText(talisman.iLuckLevel)) PutAt(panel, level, place)->setScale(scale);
}

}  // namespace

Node* CreateTalismanIcon(const Talisman& talisman) {
    constexpr int kDay = 86400;
    Node* icon = VK_LuckyTaismanSys::CreateLuckTaisIconNode(talisman.iLuckID);
    const int64_t left = int64_t{talisman.iEndTime} - VK_LogicLayer::GetServerTime();
    if (left > 0) AddDigits(icon, "YD_lb_djs_num.fnt", FormatText("%dx", left / kDay + 1), {0, -150});
    return icon;
}

Sprite* CreateYunLevelText(int level) {
    const std::string picture = FormatText("YD_cq_dj_%d.png", level);
    return level > 0 && HasPicture(picture) ? CreatePicture(picture) : nullptr;
}

void AddPanelInfo(Sprite* panel, const Talisman& talisman) {
    const std::vector<int> games = GamesOf(talisman);
    const float apart = games.size() > 2 ? 150 : 200;
    AddGameIcons(panel, games, {287 - apart * static_cast<float>(std::ssize(games) - 1) / 2, 266}, apart,
                 0.7f);
    AddLevel(panel, talisman, {287, 96}, 1);
}

void AddThPanelInfo(Sprite* panel, const Talisman& drawn, const Talisman& present) {
    const auto addSide = [panel](const Talisman& talisman, float captionX, float gamesX, float levelX) {
        const std::vector<int> games = GamesOf(talisman);
        AddFrame(panel, "YD_xk_bt_2.png", {captionX, 154});
        AddGameIcons(panel, games, {gamesX, 156}, games.size() > 2 ? 55 : 60, 0.26f);
        AddLevel(panel, talisman, {levelX, 105}, 0.74f);
    };
    addSide(drawn, 178, 248, 257);
    if (present.iLuckID > 0) addSide(present, 571, 639, 639);
    AddFrame(panel, "YD_xk_z.png", {437, 65});
}

Sprite* CreateTalismanPanel(const Talisman& talisman) {
    Sprite* panel = CreateFrame("YD_cq_wy.png");
    AddPanelInfo(panel, talisman);
    return panel;
}

void AddPanelButton(Sprite* panel, ui::Button* button) { PutAt(panel, button, {MiddleOf(*panel).x, 22}); }

void AskAboutTalisman(Node* window, const TalismanQuestion& question) {
    Node* root = SceneFile::createNode("csd/VornHallYunDaoTip.csb");
    window->addChild(root, 100, "pYunDaoTip");
    Node* frame = FindPart(root, "Frame_Tip");
    if (!frame) return;
    AddModalMask(root, 0);
    frame->setPosition(ScreenMiddle());
    if (!question.picture.empty()) SetPicture(root, "YD_cxcq_cq_2", question.picture);

    const auto closeAnd = [root](const Handler& then) {
        return WithClick([root, then] {
            root->removeFromParent();
            if (then) then();
        });
    };
    OnCross(root, [root] { root->removeFromParent(); });
    const auto addAnswer = [&](const char* place, const char* name, const TalismanQuestion::Answer& answer) {
        ButtonLook look;
        (answer.isFrame ? look.icon : look.caption) = answer.caption;
        PutInto(root, place, CreateButton(answer.picture, name, closeAnd(answer.then), look));
    };
    addAnswer("Node_Left", "pBtnTipLeft", question.left);
    addAnswer("Node_Right", "pBtnTipRight", question.right);
}

}  // namespace gifts
