namespace SableFen.Server.Content;

/// <summary>What a gift code pays. For a gun's skin the amount is the skin's index.</summary>
internal sealed record GiftCode(GiftType Type, int Amount, string Gun = "");

internal enum GiftType
{
    Gold = 1,
    Cash = 2,
    EventTokens = 3,
    GunSkin = 4,
}
