// Faces and chat at the table.
#include "app/net/GameLogicLayer.h"
#include "app/table/A_GameTopLayer.h"
#include "app/table/A_GameView.h"
#include "app/table/ChatData.h"
#include "app/table/FaceAni.h"
#include "common/sound/GameSound.h"
#include "engine/core/Clock.h"
#include "lobby/logic/UsageType.h"

namespace ns_agame_qv_game {

namespace {

constexpr int kPhrasePause = 6;  // seconds between two phrases that are sent

enum ChatRecord { kRecordPhrase = 0, kRecordMyFace = 1, kRecordThrownFace = 2 };

void RecordChat(ChatRecord kind, int number) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseTableChat, kind,
                                                              GlobalInfoDef::Get().m_iEnterGameID, number, 0);
}

const ChatTextInfo* FindPhrase(int number) {
    const auto& phrases = ChatData::GetInstance()->m_vcQuickText;
    return number >= 0 && number < static_cast<int>(phrases.size()) ? &phrases[number] : nullptr;
}

void PlayVoice(const A_PlayerNode* player, const ChatTextInfo* phrase) {
    if (!player || !phrase || phrase->szSoundName.size() < 2) return;
    GameSound::shareGameSound()->PlayGameSound(player->cSex, phrase->szSoundName, true);
}

}  // namespace

// --- sending

void A_GameView::SendChat(TableChat::Kind kind, int index, const std::string& text) {
    Send(TableChat{.cKind = kind, .cIndex = static_cast<uint8_t>(index), .szText = std::string_view(text)});
}

void A_GameView::CallBackSendChatText(const std::string& text) {
    SendChat(TableChat::kText, TableChat::kFreeText, text);
    if (m_iRoomType == kFriendRoom) ShowPlayerChatText(text, kMyPos);
}

// The player sees each phrase of his, the others not more than one every few seconds.
void A_GameView::CallBackSendQuickChat(int, int number, const std::string& text) {
    ChatData* chat = ChatData::GetInstance();
    const auto now = static_cast<int32_t>(engine::Clock::bootSeconds());
    if (now - chat->m_iLastSendTime >= kPhrasePause) {
        SendChat(TableChat::kText, number, text);
        chat->m_iLastSendTime = now;
    }
    RecordChat(kRecordPhrase, number);
    ShowPlayerChatText(text, kMyPos);
    PlayVoice(Me(), FindPhrase(number));
}

void A_GameView::CallBackSendFace(int face) { SendChat(TableChat::kFace, face); }

void A_GameView::CallBackSendMyFace(int face) {
    CallBackSendFace(face);
    RecordChat(kRecordMyFace, face);
    ShowPlayerMyFace(face, kMyPos);
    AddNextFrmaeToDoNew([](Ref*) { A_GameTopLayer::sharedAGameTopLayer()->CloseChatFaceUI(); });
}

// It flies when the server sends it back.
void A_GameView::CallBackSendFaceAni(int face, int target) {
    const bool toAll = target == TableFace::kEverybody;
    const A_PlayerNode* me = Me();
    const A_PlayerNode* player = toAll ? nullptr : Table().GetPlayer(target);
    if (!me || (!toAll && !player)) return;
    RecordChat(kRecordThrownFace, face);
    const int8_t from = me->cServerSeat;
    const int8_t to = toAll ? TableFace::kEverybody : player->cServerSeat;
    if (from == -1 || to == -1 || from == to) return;
    Send(TableFace{.cFromSeat = from, .cToSeat = to, .cFace = static_cast<int8_t>(face)});
}

// --- arrivals

void A_GameView::HandleGameChatInfo(Bytes message) {
    const auto chat = ReadRecord<TableChat>(message);
    if (!chat) return;
    const int pos = Table().GetClientTablePos(chat->cSeat);
    if (pos < 0 || Table().GetPlayer(pos) == Me()) return;  // own chat is on the screen already
    if (chat->cKind == TableChat::kFace) return ShowPlayerMyFace(chat->cIndex, pos);
    // The free text of others isn't shown.
    if (chat->cKind != TableChat::kText || chat->cIndex >= 128) return;
    const ChatTextInfo* phrase = FindPhrase(chat->cIndex);
    if (!phrase) return;
    ShowPlayerChatText(phrase->szText, pos);
    PlayVoice(Table().GetPlayer(pos), phrase);
}

void A_GameView::HandleGameFaceInfo(Bytes message) {
    const auto face = ReadRecord<TableFace>(message);
    if (!face || !isRunning() || face->cResult != 0) return;
    const int from = Table().GetClientTablePos(face->cFromSeat);
    const int to = face->cToSeat == TableFace::kEverybody ? TableFace::kEverybody
                                                          : Table().GetClientTablePos(face->cToSeat);
    if (face->iCost >= 1 && from == kMyPos && Me() && Table().m_iTableState == kTableInHand)
        AddMoney(-int64_t{face->iCost});
    if (from != -1 && to != -1) PlayFaceAni(face->cFace, from, to);
}

void A_GameView::ShowFaceAni(int face, const Vec2& start, const Vec2& end, int zOrder) {
    if (PZGameLayer* flight = AniFace::Create(face, start, end, this)) addChild(flight, zOrder);
    CallBackSetCameraMask(1);
}

}  // namespace ns_agame_qv_game
