namespace SableFen.Engine;

/// <summary>For how long a slot keeps its value.</summary>
public enum SlotLife
{
    /// <summary>One life of the game: after <see cref="Run.Restart"/> the next one begins without it.</summary>
    Game,

    /// <summary>The whole run: the window, files, and whatever was chosen before the game began.</summary>
    Run,
}
