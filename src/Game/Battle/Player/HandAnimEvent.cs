using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>On the hands: passes the events of their clips on to the gun, and wears the player's gloves.</summary>
public sealed class HandAnimEvent : Component
{
    public SkinnedRenderer? handMesh;

    private GunDesign held = Guns.Thrower;

    public GloveStyle Gloves { get; private set; } = GloveStyle.Work;

    /// <summary>The fingers close around this gun.</summary>
    public void Hold(GunDesign gun)
    {
        held = gun;
        handMesh?.Mesh = Guns.GlovesFor(gun, Gloves);
    }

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
            Hold(held);
        }
    }

    protected override void Created()
    {
        if (VSystem.instance?.userData.WornHandSkin is > 0 and int glove)
        {
            LoadHandSkin(glove);
        }
    }
}
