#include "games/table/CardRule.h"

#include "engine/core/Random.h"

std::vector<Tile> CardRule::CreateAllCard() {
    std::vector<Tile> left, shuffled;
    for (int high = 0; high < kPipValues; ++high) {
        for (int low = high; low < kPipValues; ++low) left.push_back(MakeCard(high, low));
    }
    while (!left.empty()) {
        const auto drawn = left.begin() + engine::Random::between(0, static_cast<int>(left.size()) - 1);
        shuffled.push_back(*drawn);
        left.erase(drawn);
    }
    return shuffled;
}
