using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Offers;

/// <summary>The server can run two special offers side by side, each with its own tables, switch, clock and marks.</summary>
public sealed record SpecialOfferForm(TYPE Type)
{
    /// <summary>How many a form has; a promo's id is its row.</summary>
    public const int Offers = 2;

    public static readonly SpecialOfferForm One = new(TYPE.SPECIALOFFERS),
        Two = new(TYPE.SPECIALOFFERSFORM2);

    public static readonly SpecialOfferForm[] Both = [One, Two];

    /// <summary>None for a type of other offers.</summary>
    public static SpecialOfferForm? Of(TYPE type) => Array.Find(Both, form => form.Type == type);

    /// <summary>The server has put it on, and neither its time nor its packs have run out.</summary>
    public bool IsOn
    {
        get => IsFirst ? Server.hasSpecialOfferFromServer : Server.hasSpecialOfferForm2FromServer;
        set
        {
            if (IsFirst)
            {
                Server.hasSpecialOfferFromServer = value;
            }
            else
            {
                Server.hasSpecialOfferForm2FromServer = value;
            }
        }
    }

    public long TicksLeft =>
        !IsOn ? 0
        : IsFirst ? Server.GetRemainTicksOfCurrentSpecialOffers()
        : Server.GetRemainTicksOfCurrentSpecialOffersForm2();

    /// <summary>The offer that the form's own dialog shows next.</summary>
    public int CurrentId
    {
        get => IsFirst ? VSystem.instance.specialOfferCurrentId : VSystem.instance.specialOfferForm2CurrentId;
        set
        {
            if (IsFirst)
            {
                VSystem.instance.specialOfferCurrentId = value;
            }
            else
            {
                VSystem.instance.specialOfferForm2CurrentId = value;
            }
        }
    }

    public bool HasUnbought => IsOn && !(IsBought(0) && IsBought(1));

    private static ServerConfigManager Server => ServerConfigManager.instance;

    private static UserData Player => VSystem.instance.userData;

    private bool IsFirst => Type == TYPE.SPECIALOFFERS;

    /// <param name="row">The offer's row. Only the first two can be used up.</param>
    public bool IsBought(int row) =>
        (IsFirst, row) switch
        {
            (true, 0) => Player.isBoughtCurrentSpeicalOfferPack1,
            (true, 1) => Player.isBoughtCurrentSpeicalOfferPack2,
            (false, 0) => Player.isBoughtCurrentSpeicalOfferForm2Pack1,
            (false, 1) => Player.isBoughtCurrentSpeicalOfferForm2Pack2,
            _ => false,
        };

    public void MarkBought(int row)
    {
        switch (IsFirst, row)
        {
            case (true, 0):
                Player.isBoughtCurrentSpeicalOfferPack1 = true;
                break;
            case (true, 1):
                Player.isBoughtCurrentSpeicalOfferPack2 = true;
                break;
            case (false, 0):
                Player.isBoughtCurrentSpeicalOfferForm2Pack1 = true;
                break;
            case (false, 1):
                Player.isBoughtCurrentSpeicalOfferForm2Pack2 = true;
                break;
        }
    }
}
