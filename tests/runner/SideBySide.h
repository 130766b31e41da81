#pragma once

// Runs the chosen tests on all processors, each in a process of its own: one that dies or hangs takes no other along.
// Answers how many failed.
int RunSideBySide();
