using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using static SableFen.Game.Core.StateMachine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The root that holds the queen. While her armour is up it charges: the armour is ten times as strong, and shots at the glowing
/// bulb hit her ten times as hard. It breaks for good when she is down to a third of her health, or dead.
/// </summary>
public sealed class QueenRootBase : Component
{
    public const int STATE_IDLE = 0,
        STATE_CHARGING = 1,
        STATE_BROKEN = 2;

    /// <summary>Of the lantern while she lives: how much its glass glows, and how strongly it shines.</summary>
    public const float LanternGlow = 0.8f,
        LanternLight = 1.5f;

    /// <summary>Seconds after her death until nothing of hers glows any more: she bursts then.</summary>
    private const float GoesOut = ZombieQueen.BlastAfter;

    /// <summary>Faint, so that its veins stand out from the bark.</summary>
    private static readonly Color charged = new(1f, 0.06f, 0.02f, 0.22f);

    /// <summary>Its children are her flight points.</summary>
    public SceneObject flyBox = null!;

    /// <summary>The bulb, with a material of its own.</summary>
    public MeshRenderer part = null!;

    /// <summary>The light that shows while it charges.</summary>
    public SceneObject Glow = null!;

    /// <summary>Its ball of light.</summary>
    public SceneObject Lantern = null!;

    public int rootArmorMul = 10;
    public Rope rope = null!;

    /// <summary>The flash of a hit, fading from 1.</summary>
    private float dam;

    /// <summary>How far her lights have gone out, from 0 to 1.</summary>
    private float spent;

    public QueenRootBase()
    {
        sm = new StateMachine(this);
        sm.RegisterState(STATE_IDLE, StateIdle);
        sm.RegisterState(STATE_CHARGING, StateCharging);
        sm.RegisterState(STATE_BROKEN, StateBroken);
    }

    public ZombieBase? zombie { get; private set; }

    public StateMachine sm { get; }

    public bool IsCharging => sm.IsCurrentState(STATE_CHARGING) && IsProtected;

    private bool IsProtected => zombie?.protector?.IsProtected() == true;

    public void AttachZombie(ZombieBase z)
    {
        zombie = z;
        Dim(0f);
        HoldZombie();
        rope.Coil();
        rope.Object.Parent!.Active = true;
        sm.SwitchState(STATE_IDLE);
    }

    public void OnBulletHit(BulletHitEvent e)
    {
        if (!IsCharging)
        {
            return;
        }

        if (zombie!.isImmune())
        {
            BiolabShield.ShowProtectedHit(Object, e.posHit);
        }
        else if (VSystem.instance.player.OrNone() is { } player)
        {
            int damage = player.gun.GetDamage(out _) * rootArmorMul;
            zombie.BeHit(
                damage,
                ZombiePart.BodyUpper,
                zombie.bodyPart!.Object.Position,
                Vector3.UnitZ,
                false,
                false,
                false,
                false
            );
            dam = 1f;
        }
    }

    protected override void Created() => rope.Object.Parent!.Active = part.Object.Active = Glow.Active = false;

    protected override void Step()
    {
        if (zombie.Exists())
        {
            sm.Update(Clock.Delta);
            if (zombie.isDeadAlready && spent < 1f)
            {
                Dim(MathF.Min(1f, spent + Clock.Delta / GoesOut));
            }
        }
    }

    /// <summary>The heart of the root and the glass of the lantern go black.</summary>
    private void Dim(float share)
    {
        spent = share;
        Material glass = Lantern.Get<MeshRenderer>()!.Material!;
        glass.Set("flash", QueenTemplate.MarshLight.WithAlpha(LanternGlow * (1f - spent)));
        glass.Set("burnt", spent);
        part.Material!.Set("burnt", spent);
        Lantern.Get<PointLight>()!.Strength = LanternLight * (1f - spent);
    }

    private void StateIdle(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            part.Object.Active = true;
        }
        else if (phase == Phase.Update)
        {
            HoldZombie();
            if (zombie!.isDeadAlready || 3L * zombie.curTotalHP <= zombie.totalHP)
            {
                machine.SwitchState(STATE_BROKEN);
            }
            else if (IsProtected && !zombie.isImmune())
            {
                machine.SwitchState(STATE_CHARGING);
            }
        }
    }

    private void StateCharging(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            zombie!.protector!.setMaxArmor((float)rootArmorMul * zombie.armor);
            dam = 0f;
        }

        Glow.Active = phase != Phase.Exit;
        part.Material!.Set("flash", Glow.Active ? Color.Lerp(charged, Color.White, dam) : default);
        if (phase == Phase.Update)
        {
            HoldZombie();
            dam -= dam * MathF.Min(1f, 5f * machine.deltaTime);

            // Some damage passes the armour by, and a dead queen must not take the rope along to the pool.
            if (!IsProtected || zombie!.isDeadAlready)
            {
                machine.SwitchState(STATE_IDLE);
            }
        }
    }

    private void StateBroken(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            zombie!.protector?.setMaxArmor(zombie.armor);
            rope.Head.IsKinematic = false;
        }
    }

    /// <summary>She rises from below the ground, where the rope cannot follow.</summary>
    private void HoldZombie()
    {
        Vector3 back = zombie!.bodyPart!.Object.Position - zombie.Object.Forward * 0.2f;
        rope.Head.Object.Position = back with { Y = MathF.Max(back.Y, Object.Position.Y + 0.5f) };
    }
}
