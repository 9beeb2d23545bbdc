namespace SableFen.Engine;

/// <summary>
/// Parts of a mesh of which a figure has only one: several heads for one body. Whoever shows or hides the usual one means the one that
/// the figure has.
/// </summary>
/// <param name="All">A bit for each of them.</param>
public readonly record struct PartChoice(int Usual, int Own, uint All)
{
    /// <summary>What is not drawn when the figure's owner hides these parts.</summary>
    public uint Hide(uint parts) => (parts & (1u << Usual)) != 0 ? parts | All : (parts | All) & ~(1u << Own);
}
