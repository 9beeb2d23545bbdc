/*
 * Builds the troll's animation plan once and shares it with each troll through TrollTemplate. Make
 * loads the clips, gives each a state, hangs method calls on them at set times, and then links the
 * states. He howls, runs and returns to Idle; a fight goes Attack, WailtingAttack, Increase, then
 * PowHit or PowFail, and MoveBack. Links with When wait for a named trigger, while those with only
 * After need none.
 */
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The troll's animation controller. Every blow of the left arm leads on to the great one of the right.</summary>
internal static class TrollController
{
    public static readonly AnimatorPlan Plan = Make();

    private static AnimatorPlan Make()
    {
        CreatureClips clips = TrollClips.Load();
        var plan = new AnimatorPlan();
        // The Appear clip gets a second state under this name; the links below use only
        // StateAppear, but events added to the clip belong to both.
        plan.State("StateAppear", clips.Find("Appear")!);
        foreach (string name in clips.Names)
        {
            plan.State(name, clips.Find(name)!);
        }

        // Without a time the call falls at the clip's own HitTime, so the blow follows the clip if
        // it is retimed. The method is found by name on the troll's object, hence nameof.
        void Call(string clip, string method, float? time = null, float weight = 1f) =>
            clips.Find(clip)!.AddEvent(new ClipEvent(time ?? clips.Write(clip).HitTime, method, weight));
        Call("Attack", nameof(ZombieTroll.AttackDone));
        Call("PowHit", nameof(ZombieTroll.PowHitDone));
        Call("Appear", nameof(Footfalls.FootDown), TrollClips.Breaks, weight: 3.5f);
        Call("Appear", nameof(Footfalls.FootDown), TrollClips.Heaves, weight: 3.5f);
        Call("Dead", nameof(Footfalls.FootDown), weight: 3.5f);
        Call("Howl", nameof(Footfalls.FootDown), 2.35f, weight: 2f);
        Call("Move", nameof(Footfalls.FootDown), 0.02f);
        Call("Move", nameof(Footfalls.FootDown), 0.52f);
        foreach (string run in (string[])["Run", "MoveBack"])
        {
            Call(run, nameof(TrollRunStepEffect.EmitRightFoot), TrollClips.RightFootDown);
            Call(run, nameof(TrollRunStepEffect.EmitLeftFoot), TrollClips.LeftFootDown);
        }

        plan.AddPreview(clips.Find("Howl")!);
        plan.FromAny().To("Dead").When("Dead");
        // Only in these four states can a hit stagger him; from PowHit, PowFail, Run or MoveBack
        // the Behit trigger has no link to follow.
        foreach (string open in (string[])["Idle", "Attack", "WailtingAttack", "Increase"])
        {
            plan.From(open).To("Behit", 0.1f).When("Behit");
        }

        plan.From("StateAppear").To("Idle").When("Idle").After();
        plan.From("Idle").To("Attack", 0.25f).When("Attack");
        plan.From("Idle").To("Move", 0.4f).When("Move");
        plan.From("Move").To("Howl", 0.25f).When("Howl");
        plan.From("Howl").To("Run").After();
        plan.From("Run").To("Idle").When("Idle");
        plan.From("Attack").To("WailtingAttack").After();
        plan.From("WailtingAttack").To("Increase").After();
        // Increase has no link that follows by itself: he holds here until PowHit, PowFail, Behit
        // or Dead is triggered.
        plan.From("Increase").To("PowHit", 0.05f).When("PowHit");
        plan.From("Increase").To("PowFail").When("PowFail");
        plan.From("PowHit").To("MoveBack", 0.45f).After();
        plan.From("PowFail").To("MoveBack", 0.45f).After();
        plan.From("MoveBack").To("Idle", 0.4f).When("Idle");
        plan.From("Behit").To("Idle").After();
        return plan;
    }
}
