#include "app/ScreenShape.h"
#include "app/net/GameViewBase.h"
#include "games/zuzadu/ZuZaduJL_SendCard.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"
#include "tests/kit/GameTest.h"

using namespace ns_zuzadujl_qv_game;

namespace {

class LineOfPlay : public GameTest {
protected:
    LineOfPlay() {
        BasePT::g_iDesignWidth = 1280;
        BasePT::g_iDesignHeight = 720;
        line = PutAt(scene, make<ZuZaduJL_SendCard>());
        Clear();
    }
    void Clear() {
        State().Reset();
        line->Reset();
    }
    float Half() const { return 38 * line->GetAllSendCard().front().m_pSprite->getScale(); }
    // The middle of the half that is high, or low.
    Vec2 HalfOf(const ZuzaduSpriteCard& card, bool isHigh) const {
        constexpr Vec2 kToHigh[] = {{0, 1}, {1, 0}, {-1, 0}, {0, -1}};
        return card.m_ptPos + kToHigh[card.m_cDir] * (Half() / (isHigh ? 2 : -2));
    }
    // Whether a half of each with the same pips lie side by side.
    bool Touch(const ZuzaduSpriteCard& one, const ZuzaduSpriteCard& other) const {
        for (const bool oneHigh : {false, true}) {
            for (const bool otherHigh : {false, true}) {
                const Vec2 apart = HalfOf(one, oneHigh) - HalfOf(other, otherHigh);
                const bool match = (oneHigh ? HighHalf(one.m_cCard) : LowHalf(one.m_cCard)) ==
                                   (otherHigh ? HighHalf(other.m_cCard) : LowHalf(other.m_cCard));
                if (match && apart.length() < Half() * 1.13f) return true;
            }
        }
        return false;
    }
    bool Overlap(const ZuzaduSpriteCard& one, const ZuzaduSpriteCard& other) const {
        const auto reach = [this](const ZuzaduSpriteCard& card) {
            return (IsLying(card.m_cDir) ? Vec2{1, 0.5f} : Vec2{0.5f, 1}) * Half();
        };
        const Vec2 apart = one.m_ptPos - other.m_ptPos, least = reach(one) + reach(other);
        return std::abs(apart.x) < least.x - 0.1f && std::abs(apart.y) < least.y - 0.1f;
    }

    RefPtr<ZuZaduJL_SendCard> line;
};

TEST_F(LineOfPlay, DoublesLieAcrossAndTheLineTurnsAtItsEnd) {
    struct Step {
        Tile tile;
        End end;
        Vec2 place;
        int direction;
    };
    const Step kSteps[] = {
        {0x34, kLeftEnd, {640, 400}, kHighOnLeft},    {0x44, kRightEnd, {697, 400}, kHighOnTop},
        {0x46, kRightEnd, {754, 400}, kHighOnLeft},   {0x13, kLeftEnd, {564, 400}, kHighOnLeft},
        {0x56, kRightEnd, {830, 400}, kHighOnRight},  {0x25, kRightEnd, {906, 400}, kHighOnRight},
        {0x24, kRightEnd, {982, 400}, kHighOnLeft},   {0x04, kRightEnd, {1001, 343}, kHighAtBottom},
        {0x00, kRightEnd, {1001, 286}, kHighOnRight}, {0x03, kRightEnd, {925, 286}, kHighOnRight}};
    for (const Step& step : kSteps) {
        line->AddSendCard(step.tile, step.end, false);
        const ZuzaduSpriteCard& laid =
            step.end == kLeftEnd ? line->GetAllSendCard().front() : line->GetAllSendCard().back();
        EXPECT_EQ(laid.m_ptPos, step.place) << int{step.tile};
        EXPECT_EQ(laid.m_cDir, step.direction) << int{step.tile};
    }
    EXPECT_EQ(std::pair(State().m_cLeftPoint, State().m_cRightPoint), std::pair(1, 3));

    line->SetResultCard(0x03, 4);
    std::string bright;
    for (const ZuzaduSpriteCard& card : line->GetAllSendCard())
        bright += card.m_pSprite->getColor() == Color3B::WHITE ? '#' : '.';
    EXPECT_EQ(bright, "#.......##");
}

TEST_F(LineOfPlay, AnyLineMatchesStaysInsideAndNeverOverlaps) {
    int shrunk = 0;
    for (int round = 0; round < 300; ++round) {
        Clear();
        std::vector<Tile> left = CardRule::CreateAllCard();
        for (auto tile = left.begin(); tile != left.end();) {
            const End end = EndOf(round % 3 < 2 ? round % 3 : Random::between(0, 1));
            if (!State().IsLineEmpty() && !State().Fits(*tile, end)) {
                ++tile;
                continue;
            }
            line->AddSendCard(*tile, end, false);
            left.erase(tile);
            tile = left.begin();
        }
        const auto& laid = line->GetAllSendCard();
        shrunk += Half() < 38;
        for (size_t i = 0; i < laid.size(); ++i) {
            ASSERT_GE(laid[i].m_ptPos.y, line->GetArea().getMinY() - 0.1f) << round;
            ASSERT_LE(laid[i].m_ptPos.y, line->GetArea().getMaxY() + 0.1f) << round;
            ASSERT_TRUE(i == 0 || Touch(laid[i - 1], laid[i])) << round << " " << i;
            for (size_t j = 0; j < i; ++j) ASSERT_FALSE(Overlap(laid[i], laid[j])) << round << " " << i;
        }
    }
    EXPECT_GT(shrunk, 0);
}

TEST_F(LineOfPlay, AResetTakesAFlyingTileAndItsHoldAlong) {
    line->PlaySendCardAni(0x12, kLeftEnd, {}, true, kLeftPlace);
    Step(5);
    Clear();
    EXPECT_EQ(GameViewBase::m_iLockMainMsgCount, 0);
    line->PlaySendCardAni(0x66, kLeftEnd, {}, true, kLeftPlace);
    StepSeconds(2);
    ASSERT_EQ(line->GetAllSendCard().size(), 1u);
    EXPECT_EQ(line->GetAllSendCard().front().m_cCard, 0x66);
}

}  // namespace
