// There is one world, one clock and one pair of hands: tests that step them must not run side by side.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
