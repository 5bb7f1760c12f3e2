// The toolbox of the bonus hold'em table.
#pragma once

#include <functional>
#include <string>

#include "common/animation/ExSkeletonAnimation.h"
#include "games/holdem/HoldemTable.h"

namespace ns_bouns_them_qv_game {

enum TableElement { kAtHead = 1, kAtHandCards, kAtBetChips, kAtPreBet, kAtBonusBet, kAtRaise, kAtBetState };

// For PlaySoundBet; 1 to 4 are the raises by so many stakes.
enum BetVoice { kVoiceBetsOpen = -1, kVoiceBetsClosed = 0, kVoiceCheck = 5, kVoiceFold = 6 };
inline constexpr int kDealersSex = 1;

// Places, chips, texts, touches, chance and sounds.
class BTHem_Tool {
public:
    BTHem_Tool() = delete;

    // --- points of the scene; (0, 0) for what is no place
    static Vec2 GetPosByLocalTablePos(int place) { return GetPosByTypeAndClientPos(place, kAtHead, false); }
    static Vec2 GetPosByTypeAndClientPos(int place, TableElement element, bool isSelf);
    static Vec2 GetDearChipBoxRealPos() { return AtMiddle(g_BankerChipBoxPos); }

    // --- chips
    // The least denomination above the amount, or else the highest.
    static int64_t GetNextChipByMoney(int64_t amount);
    static Sprite* CreateSmallChips(int64_t amount, int chipIndex);
    static int GetBonusRateByCardType(int handClass);

    // With its line breaks.
    static std::string GetTextString(int line);

    // --- touches within the node's size
    static EventListener* SetLayerTouchSwallow(Node* node) { return AddNodeClickListener(node, {}, false); }
    static EventListener* AddNodeClickListener(Node* node, std::function<void()> onClick, bool passThrough,
                                               std::function<void()> onPress = {});

    // --- chance, both ends included. The second one has either sign.
    static int UnsignedRandom(int least, int most);
    static int Random(int least, int most);

    // --- drawing
    // Of all that the button shows; touches reach it as before.
    static void SetNodeGlobalZOrder(ui::Button* button, int order);
    // Cuts an oval with a soft edge out of the layer, unless the shader is missing.
    static void DrawCircle(LayerColor* layer, const Vec2& centre, const Size& size, float blur);
    static void DrawCircleByPos(LayerColor* layer, const Vec2& offset, const Size& size, float blur);

    // --- sounds
    // "0" if the table of sounds doesn't have the key.
    static std::string GetContetnByIndex(const std::string& key);
    static void PlaySoundByIndex(const std::string& key, bool isMusic = false);
    // `hand` is the hand's class less 1.
    static void PlaySoundCardType(int sex, int hand);
    static void PlaySoundBet(int sex, int voice);
};

// --- what several widgets are built of. Those that get a parent are added to it.
// Its lines are centred.
Label* PutLabel(Node* parent, const std::string& text, float fontSize, const Color3B& color,
                const Vec2& place = {}, int zOrder = 0, const std::string& name = {});
// Calls `then` at the end. Where the art is missing, that is after so many seconds.
void PlayOnce(SkeletonAnimation* skeleton, const std::string& animation, std::function<void()> then,
              float secondsWithoutArt = 0);
// The bonus's skeleton; a slot of it gets the rate.
inline constexpr char kSettlementSkeleton[] = "vorn_settlement_EFF_jjdz";
Label* AttachBonusRate(ExSkeletonAnimation* settlement, const std::string& slot, int rate);
Node* CreateTableBubble(const std::string& text, bool growsLeft);

}  // namespace ns_bouns_them_qv_game
