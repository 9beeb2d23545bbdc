namespace SableFen.Pictures;

/// <summary>A test that needs a screen, and says so where there is none.</summary>
public sealed class PictureFactAttribute : FactAttribute
{
    public PictureFactAttribute() => Skip = Studio.Obstacle!;
}

/// <summary>The same with several cases.</summary>
public sealed class PictureTheoryAttribute : TheoryAttribute
{
    public PictureTheoryAttribute() => Skip = Studio.Obstacle!;
}
