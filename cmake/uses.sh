#!/usr/bin/env bash
# Writes into the file $1 which folders' headers the sources of each folder include, as lists for CMake. A
# folder's tests count apart from what lies beside them, and so does each chapter of the demo. The file is
# touched only if something has changed.
set -euo pipefail
cd "$(dirname "$0")/.."
uses=$(grep -rE '^#include "[^"]+/' --include='*.cpp' --include='*.h' --exclude-dir=build --exclude-dir=.git . |
  awk -F'"' '{
    file = substr($1, 3); sub(/:#include $/, "", file)
    user = file; sub(/\/[^\/]*$/, "", user)
    if (file ~ /^tests\/.*Test\.cpp$/) user = user ".tests"
    if (user == "demo/chapters") user = file
    used = $2; sub(/\/[^\/]*$/, "", used)
    print "list(APPEND uses_" user " " used ")"
  }' | LC_ALL=C sort -u)
[ -f "$1" ] && [ "$uses" = "$(cat "$1")" ] || echo "$uses" >"$1"
