// The package with a newer version of the application. It lies in the folder for downloads, into which other
// applications may write too. So the system's installer gets only what was fetched here, and for the version
// that is wanted.
#pragma once

#include <string>

namespace AppPackage {

// It's about to be fetched. What came before counts no longer.
void Begin(const std::string& version);
// It has come. False, and the file is removed, if it's no package.
bool Keep(const std::string& path);
// Whether the file is what came for this version. Any other is removed.
bool IsReady(const std::string& path, const std::string& version);

}  // namespace AppPackage
