namespace SableFen.Art.Sound.Synthesis;

/// <summary>Shares work out in small pieces among half of the processors: the game itself wants the others.</summary>
public static class Crew
{
    private static readonly int Members = Math.Max(1, Environment.ProcessorCount / 2);

    public static ParallelQuery<T> ByCrew<T>(this IEnumerable<T> pieces) =>
        pieces.AsParallel().AsOrdered().WithDegreeOfParallelism(Members).WithMergeOptions(ParallelMergeOptions.NotBuffered);
}
