namespace SableFen.Art.Places;

/// <summary>What closes a doorway. All can be seen through: a drowned man waits behind one for others to break it.</summary>
public enum GateKind
{
    None,

    /// <summary>Two leaves that burst open.</summary>
    DoubleDoor,

    /// <summary>A wire gate that is torn off its hinges and falls.</summary>
    WireGate,

    /// <summary>Bars that slide aside.</summary>
    Bars,

    /// <summary>Rolls up into the wall, which must be twice as high as the doorway.</summary>
    Shutter,
}
