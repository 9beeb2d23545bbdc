namespace SableFen.Pictures;

/// <summary>A test that needs a display, and is skipped where there is none.</summary>
public sealed class PictureFactAttribute : FactAttribute
{
    public PictureFactAttribute() => Skip = Studio.SkipReason!;
}

/// <summary>The same with several cases.</summary>
public sealed class PictureTheoryAttribute : TheoryAttribute
{
    public PictureTheoryAttribute() => Skip = Studio.SkipReason!;
}
