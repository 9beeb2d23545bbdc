/*
 * Holds a balance as its XOR with Mask and undoes this at each conversion to int, through which
 * equality, hashing and text go too.
 */
namespace SableFen.Game.PlayerData;

/// <summary>A balance that is masked in memory, against memory editors. It reads and writes like an int.</summary>
public readonly struct ProtectedInt(int value) : IEquatable<ProtectedInt>
{
    private const int Mask = 0x2F6E2B1;

    private readonly int hidden = value ^ Mask;
    /// <summary>
    /// Tells a constructed balance from default(ProtectedInt), which skips the constructor and
    /// leaves hidden at 0. Without it, such a balance would read as 0 ^ Mask, which is 49,734,321,
    /// instead of 0.
    /// </summary>
    private readonly bool set = true;

    public static implicit operator int(ProtectedInt balance) => balance.set ? balance.hidden ^ Mask : 0;

    public static implicit operator ProtectedInt(int value) => new(value);

    public static bool operator ==(ProtectedInt left, ProtectedInt right) => left.Equals(right);

    public static bool operator !=(ProtectedInt left, ProtectedInt right) => !left.Equals(right);

    public bool Equals(ProtectedInt other) => (int)this == (int)other;

    /// <summary>
    /// A boxed int is not equal to a balance of the same amount, since only a boxed ProtectedInt
    /// matches.
    /// </summary>
    public override bool Equals(object? obj) => obj is ProtectedInt balance && Equals(balance);

    public override int GetHashCode() => this;

    public override string ToString() => ((int)this).ToString();
}
