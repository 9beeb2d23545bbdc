using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>On the hands: passes the events of their clips on to the gun, and wears the player's gloves.</summary>
public sealed class HandAnimEvent : Component
{
    public SkinnedRenderer? handMesh;

    public void StartHandAnimationEvt(ClipEvent sent) =>
        VSystem.instance.player?.gun.StartHandAnimationEvt(sent.IntValue, sent.FloatValue);

    public void EndHandAnimationEvt(ClipEvent sent) => VSystem.instance.player?.gun.EndHandAnimationEvt(sent.IntValue);

    public void LoadHandSkin(int handID)
    {
        if (
            ConfigManager.instance.configHandSkin.GetIDSkinRecords(handID) is { } glove
            && Art.Weapons.Guns.GlovesNamed(glove.matName) is { } material
            && handMesh != null
        )
        {
            handMesh.Material = material;
        }
    }

    protected override void Started()
    {
        if (VSystem.instance.userData.ActiveHandSkin is > 0 and var glove)
        {
            LoadHandSkin(glove);
        }
    }
}
