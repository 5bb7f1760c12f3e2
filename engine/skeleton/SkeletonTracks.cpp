/*
 * Keeps the time of the clips on each track and collects what happens as news. A queue's front
 * entry plays and the others wait; set replaces the whole queue, add appends to it. advance moves
 * the time, hands over from one entry to the next through takeOver, and lets run tell events and
 * finished rounds. apply only reads this state and puts it on a pose. A queue in the map always
 * has at least one entry, which hasBegun, advance and apply rely on.
 */
#include "engine/skeleton/SkeletonTracks.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// After a very long step only the last rounds of a looped animation are told.
constexpr double kToldRounds = 100;
// Shorter ones would be told without end.
constexpr double kShortestRound = 0.001;

}  // namespace

// The entry keeps a pointer to the clip, so the clip must outlive it. Without a mix for this pair
// of names the duration is 0 and the change is sudden.
SkeletonTracks::EntryPtr SkeletonTracks::makeEntry(int track, const SkeletonClip& clip, bool loop,
                                                   const Entry* before) const {
    auto entry = std::make_shared<Entry>();
    entry->trackIndex = track;
    entry->animation = &clip;
    entry->loop = loop;
    const auto mix = before ? m_mixes.find({before->animation->name, clip.name}) : m_mixes.end();
    if (mix != m_mixes.end()) entry->mixDuration = mix->second;
    return entry;
}

TrackEntry* SkeletonTracks::set(int track, const SkeletonClip& clip, bool loop) {
    Queue& queue = m_queues[track];
    // A copy of the pointer, since the assignment below drops the queue's own. Waiting entries
    // vanish without news.
    const EntryPtr before = queue.empty() ? nullptr : queue.front();
    const EntryPtr entry = makeEntry(track, clip, loop, before.get());
    queue.assign({entry});
    if (before) takeOver(*entry, before);
    return entry.get();
}

TrackEntry* SkeletonTracks::add(int track, const SkeletonClip& clip, bool loop, float delay) {
    Queue& queue = m_queues[track];
    const Entry* before = queue.empty() ? nullptr : queue.back().get();
    EntryPtr entry = makeEntry(track, clip, loop, before);
    if (delay > 0) {
        // Counted from the start of the entry before, not from now.
        entry->startsAt = delay;
    } else if (before) {
        // Waits for the end of the round: in a loop of 2 seconds at 5, the round began at 4 and
        // the new entry starts at 6. If the one before ended long ago, it starts at once.
        const double roundEnd = before->roundStart + before->animation->duration;
        entry->startsAt = std::max(roundEnd, before->elapsed);
    }
    queue.push_back(entry);
    return entry.get();
}

TrackEntry* SkeletonTracks::current(int track) const {
    const auto queue = m_queues.find(track);
    return queue == m_queues.end() || queue->second.empty() ? nullptr : queue->second.front().get();
}

bool SkeletonTracks::hasBegun(int track) const {
    const auto queue = m_queues.find(track);
    return queue != m_queues.end() && queue->second.front()->started;
}

// Compares addresses without reading the entry, so it can be asked about one that is gone.
SkeletonTracks::Entry* SkeletonTracks::find(const TrackEntry* entry) const {
    for (const auto& [track, queue] : m_queues) {
        for (const EntryPtr& one : queue) {
            if (one.get() == entry) return one.get();
        }
    }
    return nullptr;
}

void SkeletonTracks::clear(int track) {
    const auto queue = m_queues.find(track);
    if (queue == m_queues.end()) return;
    const EntryPtr entry = queue->second.front();
    m_queues.erase(queue);
    // An entry that never started has told no Start, so it tells no End either.
    if (entry->started) tell(News::Kind::End, entry);
}

void SkeletonTracks::clear() {
    while (!m_queues.empty()) clear(m_queues.begin()->first);
}

void SkeletonTracks::takeOver(Entry& entry, const EntryPtr& before) {
    entry.startsAt = 0;
    if (!before->started) {
        // The entry is replaced before it was ever seen, so the new one takes over from what is
        // still showing.
        entry.before = before->before;
        return;
    }
    // Cuts the chain, so that at most one older entry is mixed in.
    before->before = nullptr;
    entry.before = before;
    tell(News::Kind::End, before);
}

// Listeners aren't called from here; what happens is only added to the news.
void SkeletonTracks::advance(double seconds) {
    for (auto& [track, queue] : m_queues) advance(queue, seconds);
}

void SkeletonTracks::advance(Queue& queue, double seconds) {
    for (;;) {
        const EntryPtr entry = queue.front();
        if (!entry->started) {
            const double wait = std::min(seconds, entry->startsAt);
            entry->startsAt -= wait;
            seconds -= wait;
            if (entry->startsAt > 0) return;
            entry->started = true;
            tell(News::Kind::Start, entry);
        }
        const double speed = std::max(0.0f, entry->timeScale);
        const double end = entry->elapsed + seconds * speed;
        const EntryPtr next = queue.size() > 1 ? queue[1] : nullptr;
        if (!next || end < next->startsAt) {
            if (end > entry->elapsed) run(entry, end);
            return;
        }
        // Only the time up to the change is used up; the rest goes to the next entry. From 0.9 to
        // a start at 1.0 at double speed takes 0.05 of the step.
        if (speed > 0) seconds -= std::max(0.0, next->startsAt - entry->elapsed) / speed;
        run(entry, std::max(next->startsAt, entry->elapsed));
        queue.erase(queue.begin());
        takeOver(*next, entry);
    }
}

// Tells all that lies between the last time and this one.
void SkeletonTracks::run(const EntryPtr& entry, double until) {
    const SkeletonClip& clip = *entry->animation;
    const double length = clip.duration;
    const bool repeats = entry->loop && length >= kShortestRound;
    if (entry->before) {
        // The old entry moves on while it fades, but no longer goes through run, so it tells no
        // events.
        entry->before->elapsed += until - entry->elapsed;
        if (until >= entry->mixDuration) entry->before = nullptr;
    }
    entry->elapsed = until;
    entry->trackTime = static_cast<float>(until);
    if (repeats) {
        // For a clip of 1 second at 250.5 this skips 150 rounds and tells the last 100.
        const double untold = std::floor((until - entry->roundStart) / length) - kToldRounds;
        if (untold > 0) entry->roundStart += untold * length;
    }
    for (;;) {
        // In a finished round all events left are told, even those later than the duration, and
        // they come before Complete.
        const bool whole = until >= entry->roundStart + length;
        size_t& next = entry->nextEvent;
        for (; next < clip.events.size(); ++next) {
            if (!whole && clip.events[next].time > until - entry->roundStart) return;
            tell(News::Kind::Event, entry, clip.events[next].name);
        }
        if (!whole || entry->completed) return;
        tell(News::Kind::Complete, entry);
        entry->completed = !repeats;
        if (!repeats) return;
        entry->roundStart += length;
        next = 0;
    }
}

void SkeletonTracks::apply(SkeletonPose& pose) const {
    const auto show = [](SkeletonPose& target, const Entry& entry) {
        // The round start of a fading entry stands still, so its time can exceed the length: fmod
        // wraps a loop, and min holds the last pose otherwise.
        const double length = entry.animation->duration, time = entry.elapsed - entry.roundStart;
        const bool repeats = entry.loop && length > 0;
        target.apply(*entry.animation,
                     static_cast<float>(repeats ? std::fmod(time, length) : std::min(time, length)));
    };
    const bool allAreDelayed = std::all_of(m_queues.begin(), m_queues.end(),
                                           [](const auto& one) { return one.second.front()->isDelayed(); });
    // The map goes from low to high tracks, so higher ones overwrite lower ones.
    for (const auto& [track, queue] : m_queues) {
        const Entry& entry = *queue.front();
        if (entry.isDelayed() && !allAreDelayed) continue;
        if (!entry.started && entry.before) {
            show(pose, *entry.before);
            continue;
        }
        if (!entry.before || entry.mixDuration <= 0) {
            show(pose, entry);
            continue;
        }
        // Both clips start from what the lower tracks have left, so parts that neither moves stay
        // the same in the mix.
        SkeletonPose old = pose;
        show(old, *entry.before);
        show(pose, entry);
        // With a mix of 0.2 seconds, 0.75 of the old pose is left after 0.05.
        pose.blendBack(old, std::max(0.0f, 1 - entry.trackTime / entry.mixDuration));
    }
}

}  // namespace engine
