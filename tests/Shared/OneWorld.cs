// The game keeps one world at a time, as the program does, so its tests run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
