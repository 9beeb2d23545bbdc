using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Opens the gift-code screen, from the map and from the settings.</summary>
public sealed class GiftCodeController : GuiController<GiftCodeEvent>
{
    public GiftCodeEvent? giftcodeEvent => Part;
}
