namespace SableFen.Support;

/// <summary>
/// For a test class that takes long: about how many seconds of CPU time. The longest begin first, so that no processor waits for
/// one of them alone at the end.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TakesAttribute(int seconds) : Attribute
{
    public int Seconds => seconds;
}
