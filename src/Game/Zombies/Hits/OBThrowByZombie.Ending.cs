using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Hits;

/// <summary>How it ends: shot down, arrived, let go, or taken back.</summary>
public sealed partial class OBThrowByZombie
{
    /// <summary>Pushes a thing that is let go or shot apart; the second one what breaks on the player.</summary>
    public float forceDrop = 100f,
        forceDrop2 = 500f;

    /// <summary>Finishes it: in flight it breaks, in the hand it ends the throw.</summary>
    public void OBDead()
    {
        isActive = false;
        isDead = true;
        if (cankill)
        {
            DeadImmediate();
        }
        else
        {
            zombie.OrNone()?.OnWeaponCancel();
            ShowMark(false);
        }
    }

    /// <summary>Finishes it quietly.</summary>
    public void OBDead2()
    {
        isActive = false;
        isDead = true;
        isFlying = false;
        ShowMark(false);
    }

    /// <summary>Falls out of the thrower's hand.</summary>
    public void Drop()
    {
        Object.SetParent(null);
        isFlying = false;
        if (Weight is { } body)
        {
            body.IsKinematic = false;
            body.AddForce(Object.Forward * forceDrop, Object.Position);
        }
    }

    private void DeadImmediate()
    {
        isFlying = false;
        ShowMark(false);
        if (type == ObjectThrowType.Container)
        {
            FallApart();
            return;
        }

        if (!reach && nameEffectDestroyed.Length > 0 && !(goEff.Exists() && goEff.ActiveInScene))
        {
            goEff = EffectPoolManager.instance.SpawnEff(nameEffectDestroyed);
            if (goEff != null)
            {
                goEff.Position = (posEffect ?? obThrow).Position;
                goEff.LocalScale = Object.Scale;
            }

            if (SoundDestroyed.Length > 0)
            {
                SoundManager.instance.PlayAt((posEffect ?? obThrow).Position, SoundDestroyed);
            }
        }

        Object.SetActiveWithChildren(false);
        obThrow.SetLocalPose(localPos, Quaternion.Identity);
        if (IsPooled)
        {
            EffectPoolManager.instance.DeSpawnEff(Object);
        }
    }

    /// <summary>Heavy things do not vanish: they tumble away from the player.</summary>
    private void FallApart()
    {
        Object.SetParent(null);
        if (Weight is not { } body)
        {
            return;
        }

        body.IsKinematic = false;
        bool wasShot = lastPointBeHit.LengthSquared() > 1e-10f;
        Vector3 player = VSystem.instance?.player?.Object.Position ?? default;
        Vector3 direction = (wasShot ? lastPointBeHit : Object.Position) - player;
        direction = direction.Length() < 1e-5f ? default : Vector3.Normalize(direction);
        body.AddForce(direction * (wasShot ? forceDrop : forceDrop2), wasShot ? lastPointBeHit : body.CentreOfMass);
    }
}
