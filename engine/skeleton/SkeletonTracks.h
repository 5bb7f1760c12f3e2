// What plays on a skeleton, and what happens while it plays.
#pragma once

#include <functional>
#include <list>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/skeleton/SkeletonPose.h"

namespace engine {

// One run of an animation on a track; valid until another one has taken its place.
struct TrackEntry {
    int trackIndex = 0;
    const SkeletonClip* animation = nullptr;
    bool loop = false;
    float timeScale = 1;  // 0 pauses it
    float trackTime = 0;  // seconds since it began; it holds its last pose when that is longer than it lasts
    float mixDuration = 0;  // seconds in which it takes over from the one before
};

using TrackCallback = std::function<void(TrackEntry*)>;
using TrackEventCallback = std::function<void(TrackEntry*, const std::string& event)>;

// On each track one animation plays and others wait; where two tracks move the same thing, the higher one
// wins. It only keeps time: the skeleton's node shows the pose and tells the listeners.
class SkeletonTracks {
public:
    struct Entry : TrackEntry {
        TrackCallback onComplete;
        TrackEventCallback onEvent;

    private:
        friend class SkeletonTracks;
        double elapsed = 0;     // since it began
        double roundStart = 0;  // in `elapsed`
        double startsAt = 0;    // in the `elapsed` of the one before; seconds to wait if there is none
        size_t nextEvent = 0;   // of this round
        bool started = false, completed = false;
        bool isDelayed() const { return !started && startsAt > 0; }
        std::shared_ptr<Entry> before;  // while this one takes over
    };
    struct News {
        enum class Kind { Start, End, Complete, Event };
        Kind kind;
        std::shared_ptr<Entry> entry;
        std::string event;
    };

    TrackEntry* set(int track, const SkeletonClip& clip, bool loop);
    TrackEntry* add(int track, const SkeletonClip& clip, bool loop, float delay);
    void setMix(const std::string& from, const std::string& to, float seconds) {
        m_mixes[{from, to}] = seconds;
    }
    // Null if nothing plays there.
    TrackEntry* current(int track) const;
    // False as long as what is there waits for its first update.
    bool hasBegun(int track) const;
    // The same entry, if it still plays or waits.
    Entry* find(const TrackEntry* entry) const;
    void clear(int track);
    void clear();

    void advance(double seconds);
    // What hasn't begun yet is shown by what plays before it, or else by its own first moment.
    void apply(SkeletonPose& pose) const;
    // What has happened and wasn't told yet, in order.
    std::list<News> news;

private:
    using EntryPtr = std::shared_ptr<Entry>;
    using Queue = std::vector<EntryPtr>;

    EntryPtr makeEntry(int track, const SkeletonClip& clip, bool loop, const Entry* before) const;
    void advance(Queue& queue, double seconds);
    void run(const EntryPtr& entry, double until);
    void takeOver(Entry& entry, const EntryPtr& before);
    void tell(News::Kind kind, const EntryPtr& entry, const std::string& event = {}) {
        news.push_back({kind, entry, event});
    }

    std::map<int, Queue> m_queues;  // the first one plays
    std::map<std::pair<std::string, std::string>, float> m_mixes;
};

}  // namespace engine
