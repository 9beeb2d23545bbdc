using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>The battle pass's glove on the seasons' screens: there while it is active, and it tells what it does.</summary>
public sealed class HandButtonBattlePass : Component
{
    /// <summary>Room for its name in every language.</summary>
    public const float Width = 84f;

    private const float GlovePixels = 360f,
        IconSize = 32f;

    private Sprite HandIcon = null!;

    private static int Glove => VSystem.instance.userData.ActiveHandSkin;

    public static HandButtonBattlePass Add(SceneObject parent, Area place) =>
        parent
            .AddTool("BtnGlove", Say("Gloves"), place.RightPart(Width), ClickHandBtn, "shield")
            .Object.Add<HandButtonBattlePass>(made => made.Build());

    /// <summary>Call whenever the screen is refreshed.</summary>
    public void UpdateStatus()
    {
        Object.Active = Glove > 0;
        if (Glove > 0)
        {
            VUtil.LoadHandSkinSprite(HandIcon, Glove, IconSize / GlovePixels, null);
        }
    }

    private static void ClickHandBtn()
    {
        if (Glove > 0)
        {
            GuiManager.instance.Get<GuiHandSkinInfo>().Show(Glove);
        }
    }

    private void Build()
    {
        Sprite symbol = Object.Get<Button>()!.Part<Sprite>("Face/Symbol");
        HandIcon = symbol.Object.Parent!.AddSprite("HandIcon", "", symbol.Rect);
        symbol.Object.Active = false;
    }
}
