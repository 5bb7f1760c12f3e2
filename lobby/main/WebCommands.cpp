// What web pages may ask of the game, as short texts that begin with a name.
#include "app/GameScene.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/ISceneCallBack.h"
#include "common/PropId.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvWebView.h"
#include "platform/OsApiBase.h"
#include "platform/WebEvent.h"

namespace {

template <class Host>
struct Command {
    std::string_view name;
    void (*run)(Host& host, const std::string& argument);
};

// The first command whose name the text begins with. Only names are logged: arguments may hold passwords.
template <class Host, size_t kCount>
bool RunCommand(const Command<Host> (&commands)[kCount], Host& host, const std::string& text) {
    for (const auto& [name, run] : commands) {
        if (!text.starts_with(name)) continue;
        log("CallbackWebReturnParam [%s]", std::string(name).c_str());
        run(host, text.substr(name.size()));
        return true;
    }
    return false;
}

bool IsNumber(std::string_view text) {
    if (text.starts_with('-') || text.starts_with('+')) text.remove_prefix(1);
    return !text.empty() && std::isdigit(static_cast<unsigned char>(text[0]));
}

std::string SecondPiece(const std::string& argument) {
    const std::vector<std::string> pieces = SplitAtAny(argument, "_");
    return pieces.size() >= 2 ? pieces[1] : "";
}

// Any page may say what the player has, so that only stands until the server has told it.
void SetCoins(LobbyHost& host, const std::string& amount) {
    if (!IsNumber(amount)) return;
    const int64_t coins = std::max<int64_t>(ToInt64(amount), 0);
    Logic().AddExtraMoney(Minus(coins, User().iMoney));
    Purse::TakeOver(Purse::kCoins, coins);
    host.CallBackRefreshMoney(0);
    PurchaseHooks::checkBalance();
}

void SetTickets(LobbyHost& host, const std::string& amount) {
    if (!IsNumber(amount)) return;
    Purse::TakeOver(Purse::kTickets, std::max<int64_t>(ToInt64(amount), 0));
    host.CallBackRefreshMoney(0);
    PurchaseHooks::checkBalance();
}

// The player has uploaded a picture: the old one goes everywhere, and the server tells where the new one is.
void FetchNewHead(VK_QvLobbyLayer& lobby, const std::string&) {
    if (Logic().GetPropInfo(kPropHeadCard).iPropNum > 0) Logic().AddPropNum(kPropHeadCard, -1);
    FileUtils& files = *FileUtils::getInstance();
    const std::string folder = files.getWritablePath() + "head_file/" + std::to_string(User().iUserID);
    for (const char* file : {"_3d_img.dat", "_3d_url.dat", "_vip_img.dat", "_vip_url.dat"}) {
        files.removeFile(folder + file);
        TextureCache::getInstance()->removeTextureForKey(folder + file);
    }
    Logic().SendCustomSelfImgUrlReq(&lobby);
}

void AddProp(LobbyHost&, const std::string& argument) {
    const std::vector<std::string> pieces = SplitAtAny(argument, "_");
    if (pieces.size() < 2) return;
    Logic().AddPropNum(ToInt(pieces[0]), ToInt64(pieces[1]));
    PurchaseHooks::checkBalance();
}

constexpr Command<LobbyHost> kCommonCommands[] = {
    {"update_money_", SetCoins},
    {"update_lottery_", SetTickets},
    {"show_web_page_", [](LobbyHost&, const std::string& url) { VK_QvLobbyLayer::ShowWebPage(url); }},
    {"game_again_login",
     [](LobbyHost&, const std::string&) {
         if (GameScene* scene = GameScene::Current()) scene->QuitLobbyView(kLikeLastTime);
     }},
    {"game_share_",
     [](LobbyHost& host, const std::string& argument) {
         const std::string kind = SecondPiece(argument);
         if (!kind.empty()) host.CallBackShare(ToInt(kind), {});
     }},
    {"copy_text_",
     [](LobbyHost&, const std::string& text) {
         if (!text.empty()) OsApiBase::shareOsApi()->CopyTextToSysClipBoard(text);
     }},
    {"set_second_pwd_",
     [](LobbyHost&, const std::string& isSet) {
         if (ToInt(isSet) == 1) SetFlag(UserFlag::kHasSecondPassword, true);
     }},
    {"add_prop_", AddProp},
    {"change_pwd_suc",
     [](LobbyHost&, const std::string&) { User().change_pwd_suc = VK_LogicLayer::GetServerTime(); }},
    {"change_phone_suc",
     [](LobbyHost&, const std::string&) { User().change_phone_suc = VK_LogicLayer::GetServerTime(); }},
    {"close_web", [](LobbyHost&, const std::string&) { VK_QvWebView::Close(); }},
};

using Lobby = VK_QvLobbyLayer;
constexpr Command<Lobby> kLobbyCommands[] = {
    {"auto_game_", [](Lobby& lobby, const std::string& game) { lobby.IntoGame(ToInt(game), 0, 0, false); }},
    {"lobby_event_id_",
     [](Lobby& lobby, const std::string& id) {
         if (ToInt(id) > 0) lobby.CallBackLobbyEvent(ToInt(id));
     }},
    {"delete_account",
     [](Lobby& lobby, const std::string&) {
         constexpr int kDeletionAsked = 3;
         VK_QvWebView::Close();
         User().iDeleteAccountState = kDeletionAsked;
         // After a game it's the first thing that pops up.
         if (lobby.PlayerPlace() == Lobby::kInLobby) lobby.OnShowDeleteAccount();
     }},
    {"custom_imgurl_success", FetchNewHead},
};

}  // namespace

void LobbyHost::CallbackWebReturnParam(const std::string& command) {
    const RefPtr<Node> keep = Screen();
    if (!RunCommand(kCommonCommands, *this, command)) RunWebCommand(command);
}

bool VK_QvLobbyLayer::RunWebCommand(const std::string& command) {
    return RunCommand(kLobbyCommands, *this, command);
}

// The platform hands over several at once, behind "enter?" and parted by "###".
void VK_QvLobbyLayer::onWebReturn(Ref* text) {
    const auto* event = dynamic_cast<const WebEvent*>(text);
    if (!event) return;
    const std::vector<std::string> parts = CutString(event->text, "enter?");
    if (parts.size() != 2) return;
    const RefPtr<Node> keep = this;
    for (const std::string& command : CutString(parts[1], "###")) CallbackWebReturnParam(command);
}
