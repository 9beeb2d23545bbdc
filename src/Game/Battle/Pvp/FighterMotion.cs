/*
 * Makes the one animator plan that fighters share, on first use. The number in the animator's
 * parameter "state" picks the clip, and each clip is a single held pose, raised or lowered. The
 * clips for shooting and throwing also carry the events that BattlePlayerEvent hears.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Which clip a fighter plays in which state.</summary>
internal static class FighterMotion
{
    private static readonly Lazy<AnimatorPlan> plan = new(Make);

    public static AnimatorPlan Plan => plan.Value;

    private static AnimatorPlan Make()
    {
        const float Sitting = 0.62f;
        var made = new AnimatorPlan();
        Add(made, "Hide", BattlePlayer.STATE_HIDE, Still("Hide", Sitting));
        Add(made, "Appear", BattlePlayer.STATE_APPEAR, Still("Appear", Sitting));
        // The clip lasts one second, so the bullet leaves halfway; a fireRate of 2 would bring it
        // after 0.25 seconds.
        Add(
            made,
            "Shoot",
            BattlePlayer.STATE_SHOOT,
            Still("Shoot", 0f).AddEvent(0.5f, nameof(BattlePlayerEvent.OnBulletOut))
        ).SpeedParameter = "fireRate";
        // BattlePlayerStateMachine waits for exactly this name before it lets the agent go.
        Add(made, "Run_Pose", BattlePlayer.STATE_RUN, Still("Run", 0f));
        Add(made, "Dead", BattlePlayer.STATE_DEAD, Still("Dead", 0.9f));
        Add(made, "Reload", BattlePlayer.STATE_RELOAD, Still("Reload", Sitting));
        Add(
            made,
            "Grenade",
            BattlePlayer.STATE_GRENADE,
            Still("Grenade", 0f).AddEvent(0.6f, nameof(BattlePlayerEvent.OnGrenadeOut))
        );
        return made;
    }

    private static AnimatorStatePlan Add(AnimatorPlan plan, string name, int state, Clip clip)
    {
        plan.FromAny().When("state", state).To(name, 0.15f);
        return plan.State(name, clip, WrapMode.Loop);
    }

    private static Clip Still(string name, float lower)
    {
        // Both keys are the same pose, so the figure holds still. Only the first bone is moved,
        // and the rest hang from it.
        var pose = new SkeletonPose(HumanSkeleton.Shared);
        pose.Offsets[0] -= new Vector3(0f, lower, 0f);
        return new Clip(name, 1f, WrapMode.Loop, [pose, pose]);
    }
}
