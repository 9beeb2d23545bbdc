namespace SableFen.Engine;

/// <summary>A coroutine: runs over many frames, owned by a component and ending with it.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    internal readonly IEnumerator<Wait> Body;
    internal readonly string Call;
    internal Wait Wait;
    internal double Due;
    internal int StartedIn;

    internal Routine(Component owner, IEnumerator<Wait> body, string call)
    {
        Owner = owner;
        Body = body;
        Call = call;
    }

    public bool IsOver { get; internal set; }

    public void Stop() => IsOver = true;

    /// <summary>"Spawn" names the routine started with Spawn(3) or gate.Spawn(3).</summary>
    internal bool IsNamed(string name)
    {
        int end = Call.IndexOf('(');
        ReadOnlySpan<char> called = end < 0 ? Call : Call.AsSpan(0, end);
        return called.EndsWith(name) && (called.Length == name.Length || called[^(name.Length + 1)] == '.');
    }
}
