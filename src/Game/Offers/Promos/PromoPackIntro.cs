/*
 * Shows a dialog with a picture, a text and two buttons. Show is the way in; Build fills the
 * frame, and the second button leads on to the payment screen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Tells a player, once, where the starter pack is to be found.</summary>
[Template("Prefab/UI/PromoPackIntro")]
public sealed class PromoPackIntro : GameScreen
{
    private const int TextWhere = 10273;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show()
    {
        VSystem.instance.SaveChange();
        Open();
    }

    public void Packages_OnClick()
    {
        // The dialog closes first, so that it doesn't stay open over the payment screen that comes
        // next.
        Close();
        GuiManager.instance.bigMap.Payment();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("STARTER PACK"), 520f, 270f);
        frame.Object.AddSprite("Picture", "pack.gold.2", frame.Body.LeftPart(150f).Centre(144f, 108f));
        // The two words go into the text's places in this order, so the text and this list must
        // agree.
        string text = VUtil.ParseString(TextWhere, [Say("Starter pack"), Say("Packages")]);
        frame.Object.AddText("Text", text, frame.Body.WithoutLeft(168f).WithoutTop(Metrics.Inset));
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnClose", Say("Close"), places[0], Close);
        frame.Object.AddButton("BtnPackages", Say("PACKAGES"), places[1], Packages_OnClick, ButtonKind.Primary);
    }
}
