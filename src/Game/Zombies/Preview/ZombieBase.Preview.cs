using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Zombies;

/// <summary>A body that is only looked at: it belongs to no pool, and never begins a life.</summary>
public abstract partial class ZombieBase
{
    internal void DressForPreview(ZombieRecord record, int hat = 0, int shield = 0)
    {
        On = false;
        zombieConfig = record;
        Showcase.Dress(() =>
        {
            PrepareMeshes();
            if (zombieEquipment.Exists() && (hat != 0 || shield != 0))
            {
                zombieEquipment.InitEquipment((ushort)hat, (ushort)shield, 0);
            }

            RandomTexture();
            OnZombieInit?.Invoke();
            ShowModel();
        });
        Object.LocalScale = record.localScale;
        foreach (Collider collider in Object.GetAllBelow<Collider>(hidden: true))
        {
            collider.On = false;
        }
    }

    /// <summary>For kinds that move by an animation controller.</summary>
    internal virtual void StartPreview() => Object.Get<Animator>()?.SetTrigger(PreviewState.Name);
}
