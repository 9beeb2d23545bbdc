using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.BattlePass;

/// <summary>The battle pass's glove on the seasons' screens: there while it is active, and it tells what it does.</summary>
public sealed class HandButtonBattlePass : Component
{
    private const float GlovePixels = 360f;

    private Sprite HandIcon = null!;

    private static int Glove => VSystem.instance.userData.ActiveHandSkin;

    public static HandButtonBattlePass Add(SceneObject parent, Area place) =>
        parent.AddButton("BtnGlove", "", place, ClickHandBtn).Object.Add<HandButtonBattlePass>(made => made.Build());

    /// <summary>Call whenever the screen is refreshed.</summary>
    public void UpdateStatus()
    {
        Object.Active = Glove > 0;
        if (Glove > 0)
        {
            VUtil.LoadHandSkinSprite(HandIcon, Glove, Object.Room().Width * 0.8f / GlovePixels, null);
        }
    }

    private static void ClickHandBtn()
    {
        if (Glove > 0)
        {
            GuiManager.instance.Get<GuiHandSkinInfo>().Show(Glove);
        }
    }

    private void Build() => HandIcon = Object.Get<Button>()!.Face!.AddSprite("HandIcon", "", Object.Room());
}
