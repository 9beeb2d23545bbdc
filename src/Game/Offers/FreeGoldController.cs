/*
 * Lays out three buttons side by side, of which only the offers button, leading to the map's
 * FreeCashOpen, can be pressed. DialogNotEnough calls Build when it makes its own parts, and shows
 * the group on the free-gold page alone.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>The free-gold page of the not-enough dialog. Its two links are switched off; only the offers can be chosen.</summary>
public sealed class FreeGoldController : Component
{
    private Button facebook = null!,
        googlePlay = null!,
        tapjoy = null!;

    public void SetDisplay() =>
        (facebook.IsInteractable, googlePlay.IsInteractable, tapjoy.IsInteractable) = (false, false, true);

    internal void Build()
    {
        Area[] places = Object.Room().Columns(3, Metrics.Gap);
        facebook = Object.AddButton("BtnFriends", UiScreen.Say("Friends"), places[0], OpenPage, symbol: "gift");
        googlePlay = Object.AddButton("BtnStorePage", UiScreen.Say("Shop"), places[1], OpenPage, symbol: "shop");
        tapjoy = Object.AddButton(
            "BtnOffers",
            UiScreen.Say("FREE GOLD"),
            places[2],
            () => GuiManager.instance.bigMap.FreeCashOpen(),
            symbol: "video"
        );
        // Has to follow the three AddButton calls, since SetDisplay writes to all three buttons
        // and they are null until then.
        SetDisplay();
    }

    private void OpenPage()
    {
        VSystem.instance.Apps.Open(NetworkInfos.StorePage, () => Log.Warning("Cannot open the game's page."));
        SetDisplay();
    }
}
