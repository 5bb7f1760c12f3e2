// The package with a newer version of the application. It's fetched into the game's own folder, where a whole
// file can only be ours, also if the game has ended before it could take note of it. For the system's
// installer it moves to the folder for downloads, into which other applications may write too: there it only
// counts if it's still what was fetched, and for the version that is wanted.
#pragma once

#include <string>

namespace AppPackage {

// It's about to be fetched, into the file that this returns. What came before counts no longer.
std::string Begin(const std::string& version);
// It has come, and moves to its place, or else within the game's own folder: `path` then leads there. False,
// and it's removed, if it's no package.
bool Keep(std::string& path);
// Whether what lies there is what came for this version, or in the place that `Keep` has told. Any other is
// removed.
bool IsReady(std::string& path, const std::string& version);
// Nobody waits for it any more: it's removed.
void Forget();

}  // namespace AppPackage
