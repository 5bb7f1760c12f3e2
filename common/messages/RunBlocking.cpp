#include "common/messages/RunBlocking.h"

#include "common/BaseText.h"
#include "common/ISceneCallBack.h"
#include "common/messages/GameMsgBox.h"
#include "framework/FormatText.h"

namespace {

void LogOut() {
    auto* scene = dynamic_cast<ISceneCallBack*>(Director::getInstance()->getRunningScene());
    if (scene) scene->QuitLobbyView(kWaitForPlayer);
}

}  // namespace

std::string NetworkError(int code) { return FormatText("%s code[%d]", g_szBaseText[kLineNoServer], code); }

RequestResult WithText(RequestResult result) {
    const bool needsText = result.code != 0 && result.code != kAskedInstead;
    if (needsText && result.text.empty()) result.text = NetworkError(result.code);
    return result;
}

void ShowWaiting(PZGameLayer* layer) {
    constexpr float kSeconds = 70;  // a request takes 61 at most
    GameMsgBox::shareMessageBox()->ShowMessageNew(0, g_szBaseText[kLineWait], kMsgStrip, layer, {}, {},
                                                  kSeconds);
}

void ShowRefusal(PZGameLayer* layer, const RequestResult& result) {
    std::string text = result.text;
    PZGameLayer::Job confirm;
    if (result.code == kLoginExpired) {
        if (text.empty()) text = NetworkError(result.code);
        confirm = [](Ref*) { LogOut(); };
    }
    if (text.empty()) return GameMsgBox::shareMessageBox()->CloseDialog();
    GameMsgBox::shareMessageBox()->ShowMessageNew(0, text, kMsgTell, layer, confirm);
}

void RunBlocking(PZGameLayer* layer, std::function<RequestResult()> request, std::function<void()> done,
                 std::function<bool(const RequestResult& result)> refused) {
    ShowWaiting(layer);
    layer->AddNextFrmaeToDoNew(
        [layer, request = std::move(request), done = std::move(done), refused = std::move(refused)](Ref*) {
            const RefPtr<PZGameLayer> keep = layer;
            const RequestResult result = request();
            if (!layer->isRunning()) return;
            if (result.code != 0) {
                if (!refused || !refused(result)) ShowRefusal(layer, result);
                return;
            }
            GameMsgBox::shareMessageBox()->CloseDialog();
            if (done) done();
        });
}
