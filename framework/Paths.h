// Where the local stores lie, such as the remembered accounts, and what all need for their paths.
#pragma once

#include <string>
#include <string_view>

// The external resource folder, ending in "/", with `name` behind it. Until it's set, it's the platform's, or
// else the writable folder. Main thread only.
std::string GetExternalResourcePath(std::string_view name = {});
// Creates the folder if it's missing.
void SetExternalResourcePath(std::string_view path);

// Creates all missing folders of a path, up to its last separator: what follows it is a file.
bool CheckLocalDir(std::string path);

// Backslashes, alone or in pairs, become "/".
void ReplaceStringGap(std::string& path);
std::string WithSlashes(std::string path);
// With a "/" at its end, unless it's empty.
std::string AsFolder(std::string_view path);
