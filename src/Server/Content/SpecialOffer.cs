using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>A special offer on sale until a moment of the server's wall clock. What a player has bought is kept by its code.</summary>
/// <param name="Code">A number that no earlier offer of its form had, below 500.</param>
internal sealed record SpecialOffer(DateTime Start, DateTime End, int Code)
{
    public string Platform { get; init; } = "ALL";
    public string Countries { get; init; } = "ALL";

    /// <summary>1 to 5 choose one of the prepared pairs of packs, 0 the usual one.</summary>
    public int Packs { get; init; }

    /// <summary>With packs 0: players who have paid before see other packs than those who have not.</summary>
    public bool ByPayment { get; init; }

    public bool IsOnSale(DateTime now) => now >= Start && now < End;

    public void Write(FBEncode reply, int key, DateTime now)
    {
        if (!IsOnSale(now))
        {
            return;
        }

        var offer = new FBEncode();
        offer.addInt(VKKeys.VK_CHILD_RESP_CODENUMBER, Code);
        offer.addString(VKKeys.VK_CHILD_RESP_PLATFORM, Platform);
        offer.addString(VKKeys.VK_CHILD_RESP_COUNTRIES, Countries);
        offer.addLong(VKKeys.VK_CHILD_RESP_REMAINTIME, (long)(End - now).TotalMilliseconds);
        offer.addInt(VKKeys.VK_CHILD_RESP_SPACKID, Packs);
        offer.addInt(VKKeys.VK_CHILD_RESP_USER_SEGMENT, ByPayment ? 1 : 0);
        reply.addBinary(key, offer);
    }
}
