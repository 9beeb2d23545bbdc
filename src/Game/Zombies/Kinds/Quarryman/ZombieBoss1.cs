using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The Quarryman. He limps towards the player and stops every few strides to throw a stone, which can be shot out of the air.
/// While he winds up, his trunk takes double damage.
/// </summary>
public sealed partial class ZombieBoss1 : ZombieGiant
{
    internal const float BlastAfter = 3.5f;
    private const float GoneAfter = 8f;
    private const int Stones = 2,
        Slabs = 8;

    /// <summary>Metres from the ground to what is on his back while he lies.</summary>
    private const float SlabsFrom = 1f;

    public float WeakPointMultiplier = 2f;
    public SceneObject rHand = null!;
    public List<SceneObject> stones = [];

    /// <summary>The stone of the next throw.</summary>
    public int indexStone;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Rocky;

    public override IReadOnlyList<SceneObject> ThrownObjects => stones;

    protected override float AGENT_HEIGHT => 3.3f;

    protected override float AGENT_RADIUS => 2.5f;

    protected override int AGENT_PRIORITY => 0;

    protected override float Reach => base.Reach + AGENT_RADIUS;

    public override void ChooseDestination()
    {
        if (navAgent.Exists())
        {
            navAgent.Destination = OriginalDestination();
        }
    }

    public override void Trigger(ZombieState state)
    {
        if (state == ZombieState.Attack)
        {
            animator?.SetInteger("Anim", Rng.Range(1, 3));
        }

        animator?.SetTrigger(
            state switch
            {
                ZombieState.Idle => "Idle",
                ZombieState.Move => "Walk",
                ZombieState.Attack => "Attack",
                ZombieState.BeHit => "Behit",
                ZombieState.Dead => "Dead",
                ZombieState.Appear => "Appear",
                _ => "",
            }
        );
    }

    /// <summary>Clip event: his hand has reached the hod, and the stone is seen from now on.</summary>
    public void TakeStone() => stones[indexStone].Active = State == ZombieState.Throw;

    public override void ThrowDone()
    {
        if (isDeadAlready)
        {
            return;
        }

        weakpoints.SetWeakPoints(1f);
        Launch(stones[indexStone], ThrowTarget);
        SoundManager.instance.PlayFrom(this, "Sound/Bosses/QuarrymanHeave");
        indexStone = (indexStone + 1) % stones.Count;
    }

    protected override ZombieState? StateFor(string controllerState) =>
        controllerState switch
        {
            "Appear" => ZombieState.Appear,
            "Idle" => ZombieState.Idle,
            "Walk" => ZombieState.Move,
            "Behit" => ZombieState.BeHit,
            "Attack" or "Attack_LHand" or "Attack_RHand" => ZombieState.Attack,
            "Attack_Throwing" => ZombieState.Throw,
            "Die" => ZombieState.Dead,
            _ => null,
        };

    protected override void Enter(AppearanceType appType)
    {
        Stock(stones, Kind.Throws, Stones);
        base.Enter(appType);
        animator?.SetFloat("Stride", originalSpeed / QuarrymanClips.WalkSpeed);
        moveDelay = 0f;
        PutOnArmourThatStaggers();
        weakpoints.dynamic_position = false;
    }

    protected override void PutAwayThrown() => DestroyAllStones();

    private void DestroyAllStones() => stones.ForEach(PutAway);
}
