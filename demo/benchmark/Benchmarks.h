// The parts of the benchmark. Each prints its figures.
#pragma once

#include <functional>
#include <string>

class World;

// False if they couldn't be played to their end: the start, the frames of every game (or only of the one with
// this name), the memory after them, and what there can be much of.
bool MeasureVisit(const std::string& onlyGame);
// A made-up scene.
bool MeasureEngine();

// What there can be much of, played from the lobby and back to it.
void MeasureFriends(World& world);
void MeasureChat(World& world);
void MeasurePartners(World& world);

// The longest frame of what a player does, in milliseconds of the processor.
double LongestFrame(const std::function<void()>& play);
