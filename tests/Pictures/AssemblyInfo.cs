// One window draws for all tests. Several processes draw side by side.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
