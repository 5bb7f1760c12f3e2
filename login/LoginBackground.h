// What is behind the login.
#pragma once

#include "framework/framework.h"

// The usual picture with the logo; or a picture with animations, if an update has brought one.
void AddLoginBackground(Node* login);
