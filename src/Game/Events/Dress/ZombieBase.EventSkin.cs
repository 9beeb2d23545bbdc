using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Live events paint whole kinds; the boss challenge gives some zombies a head, a surface and a body of its own, for one life.</summary>
public abstract partial class ZombieBase
{
    private SceneObject? eventHead;

    /// <summary>What the live event has painted its kind with.</summary>
    private Material? EventSkin =>
        game.EventStatics.EVENT_SKIN_FOR_ZOMBIE && game.lazyEventController.isValidEventTimeAndDownloadDone()
            ? game.zombieEventSkinTexture.GetValueOrDefault((int)ZOMBIE_TYPE)
            : null;

    /// <summary>After the life's own looks are picked, which it replaces.</summary>
    private void WearEventSkin()
    {
        RemoveEventHead();
        if (
            game.missiontype != MissionType.Frankenstein
            || !game.frankensteinskindata.TryGetValue(zombieConfig.zombieId, out FrankensteinSkinData? skin)
        )
        {
            return;
        }

        if (Object.GetBelow<MeshDynamicCutting>(hidden: true) is { Body: { } body } figure)
        {
            figure.Wear(skin.skinmesh == null ? body : body.As(skin.skinmesh), skin.skinmaterial ?? figure.MatCharator);
        }

        if (skin.headmesh != null && zombieEquipment.Exists())
        {
            PutOnHead(skin);
        }
    }

    private void PutOnHead(FrankensteinSkinData skin)
    {
        isInitPumpkin = false;
        eventHead = Templates.Create(VDefine.Event_Head_Template_Path, zombieEquipment!.Head);
        if (eventHead is not { Children: [{ } look, ..] } || look.Get<MeshRenderer>() is not { } renderer)
        {
            return;
        }

        renderer.Mesh = skin.headmesh;
        renderer.Material = skin.headmaterial ?? renderer.Material;
        if (game.lazyEventController.configFrankensteinSkin?.GetConfigById(skin.zombieid) is { } row)
        {
            look.SetLocalPose(new Vector3(row.PosX, row.PosY, row.PosZ), Angles.ToRotation(row.RotX, row.RotY, row.RotZ));
            look.LocalScale = new Vector3(row.ScaleX, row.ScaleY, row.ScaleZ);
        }
    }

    /// <summary>With the head, or with the life.</summary>
    private void RemoveEventHead()
    {
        eventHead.OrNone()?.Destroy();
        eventHead = null;
    }
}
