namespace SableFen.Engine;

/// <summary>
/// Where a picture shows what its screen is about, such as the gun on a turntable: hints and notices leave it free. A picture
/// without one counts as background.
/// </summary>
public sealed class Exhibit : Widget;
