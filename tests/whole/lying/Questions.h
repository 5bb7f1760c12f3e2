// The requests whose answers only their callers read.
#pragma once

// Sends each of them once. They wait for the answers, which change the lobby's records.
void AskEverything();
