using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Zombies;

/// <summary>A body that is only looked at: it belongs to no pool, and never begins a life.</summary>
public abstract partial class ZombieBase
{
    internal void DressForPreview(ZombieRecord record, PreviewZBInfo info)
    {
        On = false;
        zombieConfig = record;
        PrepareMeshes();
        if (zombieEquipment.Exists() && (info.idHat != 0 || info.idShield != 0))
        {
            zombieEquipment.InitEquipment((ushort)info.idHat, (ushort)info.idShield, 0);
        }

        RandomTexture();
        OnZombieInit?.Invoke();
        ShowModel();
        Object.LocalScale = record.localScale;
        foreach (Collider collider in Object.GetAllBelow<Collider>(hidden: true))
        {
            collider.On = false;
        }
    }

    /// <summary>For kinds that move by an animation controller.</summary>
    internal virtual void StartPreview() => Object.Get<Animator>()?.SetTrigger(PreviewState.Name);
}
