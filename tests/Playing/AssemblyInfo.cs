// The tests share one display, one window and one pointer.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
