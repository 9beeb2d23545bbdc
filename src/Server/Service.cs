namespace SableFen.Server;

/// <summary>What a port of the server is for.</summary>
public enum Service
{
    /// <summary>Commands 100 to 114, and the content host.</summary>
    Game,
    Mail,

    /// <summary>Commands from 200 on.</summary>
    Seasons,
}
