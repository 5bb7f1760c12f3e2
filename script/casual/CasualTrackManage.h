// The tracks that fish follow, by their ids.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

// Where a fish is at one step of the game, in points of the design size.
struct TrackPoint {
    float angle = 0;  // its heading in degrees, as the file has it
    int16_t x = 0, y = 0;
};
using VectorTrackInfo = std::vector<TrackPoint>;

// A file has any number of tracks: "[3](100,200,90)(104,200,90)[7](0,0,45)". They are drawn for a size of
// their own, and stretched while they are loaded. A fish keeps its track when that is cleared or replaced.
class CasualTrackManage {
public:
    using Track = std::shared_ptr<const VectorTrackInfo>;
    static CasualTrackManage* getInstance();

    // The size that the files from now on are drawn for; one without area is refused.
    void SetTrackResolution(int width, int height);
    float GetScaleX() const { return m_fScaleX; }
    float GetScaleY() const { return m_fScaleY; }
    // Types 1 and 2 share their ids, and hide those of type 3, which hide those of type 4.
    void LoadTrackFromFile(const std::string& file, int trackType);
    void ClearAll() { m_tables = {}; }

    // Null, 0 and zeros for an unknown id.
    Track GetTackByTackID(int id) const;
    int GetTrackSize(int id) const;
    TrackPoint GetStartTrackPoint(int id) const;

    static inline int g_iTrackDesignWidth = 960, g_iTrackDesignHeight = 640;
    static inline bool g_bTrackReversal = false;  // the whole field is turned by 180 degrees

private:
    TrackPoint ReadPoint(std::string_view fields) const;
    // Empties the points. False if they or the id make no track.
    bool Store(int trackType, int id, VectorTrackInfo& points);

    float m_fScaleX = 1, m_fScaleY = 1;
    std::array<std::map<int, Track>, 3> m_tables;
};
