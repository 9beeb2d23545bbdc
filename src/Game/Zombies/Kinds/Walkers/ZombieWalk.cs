using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The ordinary zombie. He comes into the scene in one of many ways, may have to jump down from somewhere, walks to the player and
/// strikes; he breaks barriers, follows scripts, and crawls on when a leg is gone.
/// </summary>
public partial class ZombieWalk : ZombieWalkingBase
{
    private static readonly Vector3 Upright = new(1f, 2f, 1f),
        Lying = new(1f, 2f, 2f);

    /// <summary>The middle of the body above its feet.</summary>
    private static readonly Vector3 Middle = new(0f, 1.05f, 0f);

    /// <summary>Collider and shadow follow the feet: the body is far from its place while it appears.</summary>
    public bool isUpdateColliderWhenAppear;

    private Bone feet;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;

    protected override float AGENT_HEIGHT => 2f;

    protected override float AGENT_RADIUS =>
        zombieEquipment.Exists() && zombieEquipment.hasShield || navAgent.Exists() && navAgent.On && navAgent.Speed > 2.5f
            ? 0.4f
            : 0.3f;

    protected override int AGENT_PRIORITY => 50;

    /// <summary>The size of his collider while he goes down to crawl.</summary>
    protected virtual Vector3 Crawling => Lying;

    protected internal override Vector3 Feet
    {
        get
        {
            feet = feet.Armature == null && Object.Get<Armature>() is { } armature ? armature[Bip.Footsteps] : feet;
            return feet.Armature != null ? feet.Position : Object.Position;
        }
    }

    public override void CacheStateManager() => SetStateManager<ZombieWalkStateManager>();

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate)
    {
        CheckHideShadow(appType);
        return base.StartAction(appType, pos, zombieRotate);
    }

    protected override void Enter(AppearanceType appType)
    {
        moveDelay = Rng.Range(0f, 0.2f);
        isUpdateColliderWhenAppear = IsFarAway(appType);
        SetForm(
            Middle,
            appType switch
            {
                AppearanceType.ClimbUp or AppearanceType.CreepOut => Lying,
                AppearanceType.Falldown => new Vector3(1f, 9f, 1f),
                _ => Upright,
            }
        );
        Appear(AnimationOf(appType));
        InitNavigation();
        SetMoveSpeedFactor(1f);
        ApplyNextBehavior();

        StartRoutine(ShowShadowNextFrame());
    }

    public override void ChangeDestination() => ChooseDestination();

    public override void Teleport(Vector3 pos)
    {
        navAgent.OrNone()?.Warp(pos);
        Object.Position = pos;
    }

    /// <summary>From another object: the body comes out of a window, a tube or a box.</summary>
    private static bool IsFarAway(AppearanceType appearance) =>
        isJumpWindowAppear(appearance)
        || appearance is AppearanceType.Jump_Tube or AppearanceType.Jump_Container or AppearanceType.Jump_Lancan;

    private static AnimAppearType AnimationOf(AppearanceType appearance) =>
        appearance switch
        {
            AppearanceType.ClimbUp => AnimAppearType.ClimbUp,
            AppearanceType.Falldown => AnimAppearType.FallDown,
            AppearanceType.Jump => AnimAppearType.JumpLeft,
            AppearanceType.CreepOut => AnimAppearType.CreepOut,
            AppearanceType.Jump_Window_1 => AnimAppearType.Jump_Window1,
            AppearanceType.Jump_Window_2 => AnimAppearType.Jump_Window2,
            AppearanceType.Jump_Window_3 => AnimAppearType.Jump_Window3,
            AppearanceType.Jump_Window_4 => AnimAppearType.Jump_Window4,
            AppearanceType.Jump_Tube => AnimAppearType.Jump_Tube,
            AppearanceType.Jump_Container => AnimAppearType.Jump_Container,
            AppearanceType.Jump_Lancan => AnimAppearType.Jump_Lancan,
            _ => AnimAppearType.None,
        };

    private void CheckHideShadow(AppearanceType apptype)
    {
        if (shadow.Exists())
        {
            shadow.LocalPosition = new Vector3(0f, 0.05f, 0f);
            shadow.Active = !IsFarAway(apptype);
        }
    }

    private IEnumerator<Wait> ShowShadowNextFrame()
    {
        yield return Wait.Seconds(0.1f);
        SetShadow(true);
    }

    private void SetForm(Vector3 centre, Vector3 size)
    {
        if (Volume is BoxCollider box && (box.Centre != centre || box.Size != size))
        {
            box.Centre = centre;
            box.Size = size;
        }
    }
}
