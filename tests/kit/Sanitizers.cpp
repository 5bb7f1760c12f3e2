// The sanitizer guesses where the thread storage of a library that was loaded later lies, such as that of the
// graphics driver. Now and then it guesses wrong, and the leak checker crashes at the end of a good test.
// Freed memory is held back for less long than usual, since every fresh page is dear on a virtual machine.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0:quarantine_size_mb=64"; }
