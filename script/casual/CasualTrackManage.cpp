/*
 * Reads track files into three tables and looks tracks up by id. LoadTrackFromFile walks through
 * the brackets, ReadPoint scales each point to the design size, and Store files a track once the
 * next id or the end is reached. SetTrackResolution has to come before loading, as the scale is
 * built into the stored points.
 */
#include "script/casual/CasualTrackManage.h"

#include <algorithm>
#include <cmath>

#include "framework/Text.h"
#include "framework/framework.h"

namespace {

// Its low 16 bits.
int16_t ToCoordinate(float place) {
    // Keeps the value within int64_t, as casting a larger float is undefined. After that, 70000
    // wraps to 4464.
    constexpr float kFarthest = 1e15f;
    return static_cast<int16_t>(static_cast<int64_t>(std::clamp(place, -kFarthest, kFarthest)));
}

}  // namespace

CasualTrackManage* CasualTrackManage::getInstance() {
    static auto* instance = new CasualTrackManage;
    return instance;
}

void CasualTrackManage::SetTrackResolution(int width, int height) {
    if (width < 1 || height < 1) return log("tracks can't be drawn for %d by %d", width, height);
    g_iTrackDesignWidth = width;
    g_iTrackDesignHeight = height;
    const Size design = Director::getInstance()->getWinSize();
    m_fScaleX = design.width / static_cast<float>(width);
    m_fScaleY = design.height / static_cast<float>(height);
    log("SetTrackResolution width[%d] height[%d] scalex[%f] scaley[%f]", width, height, double{m_fScaleX},
        double{m_fScaleY});
}

void CasualTrackManage::LoadTrackFromFile(const std::string& file, int trackType) {
    constexpr size_t kLongestId = 15, kLongestPoint = 253;  // without their brackets
    const std::string content = FileUtils::getInstance()->getStringFromFile(file);
    if (content.empty())
        return log("CasualTrackManage::loadTrackFromFile fileLen Error! fileName=%s ", file.c_str());

    int id = 0;
    VectorTrackInfo points;
    for (size_t open = 0; (open = content.find_first_of("[(", open)) != content.npos;) {
        const bool isId = content[open] == '[';
        // The next id closes the track before it. At the very start there is none, so a file has
        // to begin with its bracket: after any other text Store would fail with id 0, and loading
        // would stop.
        if (isId && open > 0 && !Store(trackType, id, points)) return;
        const size_t close = content.find(isId ? ']' : ')', open);
        // A bracket that is left open or too long ends the reading, but the points so far still go
        // to Store below.
        if (close == content.npos || close - open - 1 > (isId ? kLongestId : kLongestPoint)) break;
        const std::string_view inside = std::string_view(content).substr(open + 1, close - open - 1);
        if (isId)
            id = ToInt(inside);
        else
            points.push_back(ReadPoint(inside));
        open = close;
    }
    Store(trackType, id, points);
}

TrackPoint CasualTrackManage::ReadPoint(std::string_view fields) const {
    std::vector<std::string> numbers = SplitAtAny(fields, ",");
    numbers.resize(3);
    const float angle = std::strtof(numbers[2].c_str(), nullptr);
    // strtof also accepts "inf" and "nan", which become 0 here. For tracks drawn 960 wide and a
    // design of 1920, an x of 100 becomes 200.
    return {std::isfinite(angle) ? angle : 0, ToCoordinate(m_fScaleX * static_cast<float>(ToInt(numbers[0]))),
            ToCoordinate(m_fScaleY * static_cast<float>(ToInt(numbers[1])))};
}

bool CasualTrackManage::Store(int trackType, int id, VectorTrackInfo& points) {
    if (id < 1 || points.empty()) return false;
    const Track track = std::make_shared<VectorTrackInfo>(std::exchange(points, {}));
    // Types 1 and 2 go to table 0, type 3 to table 1 and type 4 to table 2. Tracks of other types
    // are read but dropped.
    if (trackType >= 1 && trackType <= 4) m_tables[std::max(trackType, 2) - 2][id] = track;
    return true;
}

CasualTrackManage::Track CasualTrackManage::GetTackByTackID(int id) const {
    for (const auto& table : m_tables) {
        if (const auto found = table.find(id); found != table.end()) return found->second;
    }
    return nullptr;
}

int CasualTrackManage::GetTrackSize(int id) const {
    const Track track = GetTackByTackID(id);
    return track ? static_cast<int>(track->size()) : 0;
}

TrackPoint CasualTrackManage::GetStartTrackPoint(int id) const {
    const Track track = GetTackByTackID(id);
    if (!track) return {};
    // Store refuses empty tracks, so there is a first point.
    const TrackPoint first = track->front();
    if (!g_bTrackReversal) return first;
    const Size design = Director::getInstance()->getWinSize();
    // In a field of 1280 by 720, (100, 200) at 90 degrees becomes (1180, 520) at 270.
    return {first.angle + 180, ToCoordinate(design.width - first.x), ToCoordinate(design.height - first.y)};
}
