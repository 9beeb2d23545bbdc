using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>On the hands: passes the events of their clips on to the gun, and wears the player's gloves.</summary>
public sealed class HandAnimEvent : Component
{
    public SkinnedRenderer? handMesh;

    /// <summary>Gloves of a style, around what they hold. None before the first gun: no others are made for a battle than it shows.</summary>
    private Func<GloveStyle, Mesh>? shape;

    public GloveStyle Gloves { get; private set; } = GloveStyle.Work;

    /// <summary>The fingers close around this gun.</summary>
    public void Hold(GunDesign gun) => Close(style => Guns.GlovesFor(gun, style));

    public void HoldGrenade() => Close(style => Guns.ThrowingGlove(style, isOpen: false));

    public void LetGo() => Close(style => Guns.ThrowingGlove(style, isOpen: true));

    public void StartHandAnimationEvt(ClipEvent sent) =>
        VSystem.instance.player?.gun.StartHandAnimationEvt(sent.IntValue, sent.FloatValue);

    public void EndHandAnimationEvt(ClipEvent sent) => VSystem.instance.player?.gun.EndHandAnimationEvt(sent.IntValue);

    /// <summary>A glove that the table lacks, or whose look is unknown, leaves the hands as they are.</summary>
    public void LoadHandSkin(int handID)
    {
        if (
            ConfigManager.instance.configHandSkin.GetIDSkinRecords(handID) is { } glove
            && GloveStyle.Named(glove.matName) is { } style
        )
        {
            Gloves = style;
            if (shape != null)
            {
                Close(shape);
            }
        }
    }

    protected override void Created()
    {
        if (VSystem.instance?.userData.WornHandSkin is > 0 and int glove)
        {
            LoadHandSkin(glove);
        }
    }

    private void Close(Func<GloveStyle, Mesh> around)
    {
        shape = around;
        handMesh?.Mesh = around(Gloves);
    }
}
