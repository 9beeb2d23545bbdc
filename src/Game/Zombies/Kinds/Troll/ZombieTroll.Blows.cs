/*
 * Runs the troll's attack states: the ordinary strike, the charge before the great blow, and the
 * end of a charge that was broken. StateIncrease adds up time and right-arm damage, and the limit
 * that is met decides between PowHit and PowFail. StateAttack enlarges the hit box on Enter and
 * restores it on Exit, so each Enter needs its Exit before the next one. The growl's source is
 * kept between charges, and playSoundIncrease says whether it should be heard.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using static SableFen.Game.Core.StateMachine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>His ordinary blow, and the great one.</summary>
public sealed partial class ZombieTroll
{
    private const float ChargeSeconds = 4f,
        FrozenBelow = 0.1f;

    public float WeakPointMultiplier = 1f;

    private SoundSource? trollIncrease;
    private Vector3 oldBox;
    private float timeIncrease,
        damageAimTake;
    private bool playSoundIncrease,
        isPowCall;

    public override Vector3? WeakSpot => State == ZombieState.Increase ? weak_indicator?.Position : null;

    public override void AttackDone()
    {
        if (isDeadAlready)
        {
            return;
        }

        base.AttackDone();
        ControlEffectObject.instance?.BossTrollAttack(positionBossTrollAttack.Position);
        SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollAttackFinish));
    }

    public override void PowHitDone()
    {
        if (!isDeadAlready && VSystem.instance.player.OrNone() is { } player)
        {
            // The great blow does not go through base.AttackDone: it deals twice his damage
            // straight to the player, and without a player there is neither effect nor sound.
            player.BeHit(2 * damage, (int)ZombieModel.None, this, null);
            ControlEffectObject.instance?.BossTrollPowAttack(positionBossTrollAttack.Position);
            SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollPowAttackFinish));
        }
    }

    /// <summary>A frozen troll does not growl.</summary>
    protected override void OnSpeed()
    {
        base.OnSpeed();
        if (!playSoundIncrease)
        {
            return;
        }

        // At a TimeScale of 0.1 or less the growl stops but playSoundIncrease stays set, so the
        // next speed change above 0.1 starts it again.
        if (TimeScale <= FrozenBelow)
        {
            trollIncrease.OrNone()?.Stop();
        }
        else if (trollIncrease.OrNone() is { IsPlaying: false } silenced)
        {
            silenced.Play();
        }
    }

    protected override void Disabled()
    {
        base.Disabled();
        StopGrowl();
    }

    /// <summary>
    /// His arms reach out of the box that shots are first tested against. It grows backwards only: a ray that began inside it would
    /// not hit it, and the player stands four metres away.
    /// </summary>
    private void StateAttack(StateMachine machine, Phase phase)
    {
        var box = (BoxCollider)Volume!;
        if (phase == Phase.Enter)
        {
            // Saved before resizing, because Exit restores exactly this size; saving an already
            // grown box would make the growth permanent.
            oldBox = box.Size;
            Resize(box, new Vector3(oldBox.X, 4f, 10f));
        }
        else if (phase == Phase.Exit)
        {
            Resize(box, oldBox);
        }
    }

    private static void Resize(BoxCollider box, Vector3 size)
    {
        // Must run while box.Size still holds the old depth. Going from a depth of 2 to 10 moves
        // the centre back by 4, so the front face stays at the old centre + 1; restoring moves the
        // centre forward by 4.
        box.Centre -= Vector3.UnitZ * (size.Z - box.Size.Z) / 2f;
        box.Size = size;
    }

    private void StateIncrease(StateMachine machine, Phase phase)
    {
        StateAttack(machine, phase);
        switch (phase)
        {
            case Phase.Enter:
                timeIncrease = damageAimTake = 0f;
                isPowCall = false;
                OnHpDecreased += OnHpHit;
                weakpoints.SetWeakPoints(WeakPointMultiplier, ZombiePart.RightArmBelow);
                StartGrowl();
                break;
            case Phase.Update:
                timeIncrease += machine.deltaTime;
                if (!isPowCall && (timeIncrease >= ChargeSeconds || damageAimTake >= rightAimBoss))
                {
                    isPowCall = true;
                    // Time is tested first: if the fourth second and the needed damage arrive in
                    // the same frame, the blow goes ahead as PowHit.
                    Trigger(timeIncrease >= ChargeSeconds ? ZombieState.PowHit : ZombieState.PowFail);
                }

                break;
            case Phase.Exit:
                OnHpDecreased -= OnHpHit;
                weakpoints.SetWeakPoints(1f);
                StopGrowl();
                break;
        }
    }

    private void StatePowFail(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollBehit));
        }
    }

    /// <summary>
    /// Hits on the upper arm count towards breaking the charge too, while only RightArmBelow is
    /// passed to SetWeakPoints.
    /// </summary>
    private void OnHpHit(ZombiePart part, int dam) =>
        damageAimTake += part is ZombiePart.RightArmBelow or ZombiePart.RightArmUpper ? dam : 0;

    private void StartGrowl()
    {
        playSoundIncrease = VSystem.instance.userData.isEnableSoundBG;
        if (!playSoundIncrease)
        {
            return;
        }

        if (trollIncrease.Exists())
        {
            (trollIncrease.Loop, trollIncrease.PitchVaries) = (true, 0.08f);
            trollIncrease.Play();
        }
        else
        {
            trollIncrease = SoundManager.instance.PlayAudio2DHaveControl(VUtil.GetPathEffByID(EffectID.TrollIncrease), true);
        }
    }

    private void StopGrowl()
    {
        // Cleared along with the stop, so that a later OnSpeed does not start the growl again.
        playSoundIncrease = false;
        trollIncrease.OrNone()?.Stop();
    }
}
