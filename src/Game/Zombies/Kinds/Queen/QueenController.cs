/*
 * Builds the queen's animator plan once, when the class is first used, from the clips that
 * QueenClips loads. Every clip becomes a state of the same name, so the transitions below rely on
 * those names. Some are taken on triggers, others when a clip has run out.
 */
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The queen's animation controller. A fall and a death are three states each, of which the second drives the drop.</summary>
internal static class QueenController
{
    public static readonly AnimatorPlan Plan = Make();

    private static AnimatorPlan Make()
    {
        CreatureClips clips = QueenClips.Load();
        var plan = new AnimatorPlan();
        // False sorts before true, so "Appear" becomes the first state; the sort is stable and
        // leaves the others in their order.
        foreach (string name in clips.Names.OrderBy(name => name != "Appear"))
        {
            plan.State(name, clips.Find(name)!);
        }

        // The event calls ZombieQueen.AttackDone at the clip's own hit time, so the blow follows
        // the animation.
        clips.Find("Attack")!.AddEvent(new ClipEvent(clips.Write("Attack").HitTime, nameof(ZombieQueen.AttackDone)));
        plan.AddPreview(clips.Find("Attack")!);
        plan.FromAny().To("Dead").When("Dead");
        // The three fall states are missing here, so a hit during a fall does not restart it,
        // while one in Dizzy knocks her down again.
        foreach (string open in (string[])["Idle", "Move", "Attack", "Howl", "HowlLoop", "Dizzy"])
        {
            plan.From(open).To("Behit_Start", 0.08f).When("Behit");
        }

        plan.From("Appear").To("Idle").After();
        plan.From("Idle").To("Move", 0.25f).When("Move");
        plan.From("Move").To("Attack").When("Attack");
        plan.From("Move").To("Howl").When("Howl");
        plan.From("Attack").To("Idle").After();
        plan.From("Howl").To("HowlLoop").After();
        // HowlLoop and Dizzy have no timed way out: they last until "Idle" is triggered, or a hit
        // or death ends them.
        plan.From("HowlLoop").To("Idle").When("Idle");
        plan.From("Behit_Start").To("Behit_Falling").After();
        plan.From("Behit_Falling").To("Behit_End", 0.04f).After();
        plan.From("Behit_End").To("Dizzy").After();
        plan.From("Dizzy").To("Idle").When("Idle");
        plan.From("Dead").To("DeadIdle").After();
        plan.From("DeadIdle").To("DeadEnd", 0.04f).After();
        return plan;
    }
}
