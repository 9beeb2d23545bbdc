namespace SableFen.Art.Characters;

public enum Beard
{
    None,
    Moustache,
    Full,

    /// <summary>A moustache that hangs down to the jaw on both sides.</summary>
    Walrus,

    /// <summary>From the ears along the jaw into the moustache; the chin is shaved.</summary>
    Whiskers,

    /// <summary>On the chin alone.</summary>
    Goatee,

    /// <summary>Full, and down to the collar.</summary>
    Long,
}
