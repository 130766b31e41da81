#pragma once

// What the game itself takes of the machine's memory, in MB: its code and data, and the pictures if the processor
// draws. A graphics card would have those in a memory of its own. What any empty window takes isn't counted: without a
// card, that is mostly a compiler.
class MemoryUse {
public:
    static void WeighEmptyWindow();  // to be called before the first window opens
    static double Now();
    static double Most();  // so far

private:
    static inline double emptyWindow = -1;
};
