using SableFen.Game.Store;

namespace SableFen.Balance.Design;

/// <summary>What live events sell for money. Their settings (content/Server/Events) say what each product gives.</summary>
public static class EventGoods
{
    public const float PassPrice = 9.99f,
        PlusPrice = 19.99f;

    /// <summary>Purchase ids, from the end of the store's catalogue.</summary>
    public static readonly int Tokens = Catalogue.IndexOf("sf.event.tokens"),
        ManyTokens = Tokens + 1,
        DoubleTokens = Tokens + 2,
        Skin = Tokens + 3,
        PaySkin = Tokens + 4,
        SkinOnSale = Tokens + 5,
        PaySkinOnSale = Tokens + 6,
        Glove = Tokens + 7,
        Tickets = Catalogue.IndexOf("sf.event.tickets");

    /// <summary>The new player's pass and everybody's two: the gun at the end, and the glove at the start.</summary>
    public static readonly (Pass Pass, string Gun, string Glove) FirstPass = (Passes.All[2], "Rime", "HandWatch"),
        UsualPass = (Passes.All[0], "Rime", "HandHalloween"),
        FrostPass = (Passes.All[1], "Southpaw", "HandNoel");

    /// <summary>The sizes in which the crossbow mini events sell tickets, from the first's purchase id on.</summary>
    public static readonly (string Name, int Amount, float Price)[] MiniEvents =
    [
        ("Tickets", 5, 0.99f),
        ("Tickets", 15, 2.99f),
        ("Tickets", 30, 4.99f),
    ];

    /// <summary>By the number under which the server names what a mini event sells: the picture, and which of these.</summary>
    public static readonly (string Picture, int[] Sizes)[] MiniEventPromos =
    [
        ("GachaTicket", [0]),
        ("GachaTicket", [1]),
        ("GachaTicket", [0, 1]),
        ("BullseyeTicket", [2]),
    ];
}
