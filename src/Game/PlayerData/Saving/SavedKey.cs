using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

/// <summary>Where the game keeps a value that is saved.</summary>
internal delegate ref T Place<T>(VSystem game);

/// <summary>One named value of the player's saved profile: how it is written, read, and put back when the load fails.</summary>
internal sealed class SavedKey(
    string name,
    Action<VSystem, string> save,
    Action<VSystem, string> load,
    Func<VSystem, Action> keep
)
{
    private Action<VSystem>? begin;
    private Func<VSystem, bool>? isPossible;
    private bool fallsBack;

    public string Name => name;

    public void Save(VSystem game) => save(game, name);

    /// <summary>Saves the value and reads it back. Throws where the next start would.</summary>
    public void Rehearse(VSystem game)
    {
        try
        {
            Save(game);
        }
        catch (Exception fault)
        {
            throw new InvalidDataException($"\"{name}\" cannot be saved: {fault.Message}", fault);
        }

        if (Preferences.HasKey(name))
        {
            Read(game);
        }

        if (!fallsBack)
        {
            RequirePossible(game);
        }
    }

    /// <summary>The next start would leave the present value out.</summary>
    public bool IsLeftOut(VSystem game) => fallsBack && !isPossible!(game);

    /// <summary>A value that is not stored stays as it is, unless it has one of its own for that case.</summary>
    public void Load(VSystem game)
    {
        begin?.Invoke(game);
        if (!Preferences.HasKey(name))
        {
            return;
        }

        Action restore = keep(game);
        Read(game);
        if (!fallsBack)
        {
            RequirePossible(game);
        }
        else if (!isPossible!(game))
        {
            Log.Warning($"The saved value \"{name}\" is out of range and is left out.");
            restore();
        }
    }

    /// <summary>Snapshots the value; the returned action restores it.</summary>
    public Action Keep(VSystem game) => keep(game);

    /// <summary>What each load begins with.</summary>
    public SavedKey From(Action<VSystem> start)
    {
        begin = start;
        return this;
    }

    /// <summary>For progress: a value that fails the test fails the load, because no guess at it may be saved.</summary>
    public SavedKey Only(Func<VSystem, bool> possible)
    {
        isPossible = possible;
        return this;
    }

    /// <summary>For settings and timers: a value that fails the test counts as absent, and costs nobody his profile.</summary>
    public SavedKey DefaultUnless(Func<VSystem, bool> possible)
    {
        fallsBack = true;
        return Only(possible);
    }

    private void Read(VSystem game)
    {
        try
        {
            load(game, name);
        }
        catch (Exception fault)
        {
            throw new InvalidDataException($"The saved value \"{name}\" is damaged: {fault.Message}", fault);
        }
    }

    private void RequirePossible(VSystem game)
    {
        if (isPossible?.Invoke(game) == false)
        {
            throw new InvalidDataException($"The saved value \"{name}\" is damaged: the game never writes such a one.");
        }
    }
}
