namespace SableFen.Art.Sound.Synthesis;

/// <summary>Runs jobs on half of the processors, leaving the rest to the game.</summary>
public static class ParallelJobs
{
    private static readonly int Workers = Math.Max(1, Environment.ProcessorCount / 2);

    public static ParallelQuery<T> InParallel<T>(this IEnumerable<T> pieces) =>
        pieces.AsParallel().AsOrdered().WithDegreeOfParallelism(Workers).WithMergeOptions(ParallelMergeOptions.NotBuffered);
}
