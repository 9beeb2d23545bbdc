// One screen, one window, one pair of hands.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
