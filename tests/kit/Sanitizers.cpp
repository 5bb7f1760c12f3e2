// The sanitizer guesses where the thread storage of a library that was loaded later lies, such as that of the
// graphics driver. Now and then it guesses wrong, and the leak checker crashes at the end of a good test.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }
