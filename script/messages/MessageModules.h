// The modules with which scripts talk to servers of their own.
#pragma once

// "msg_proto": signed messages of fixed layout, field by field.
void lua_module_msg_proto();
// "tcp_sock": connections by name, which carry those messages.
void lua_module_tcp_sock();
