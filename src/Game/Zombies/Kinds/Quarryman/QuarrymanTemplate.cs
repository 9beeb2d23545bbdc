/*
 * Builds the Quarryman's prefab and the animator plan that drives him. Build hands the plan from
 * Controller to a GiantTemplate, then adds capsules, lights, eyes, the grip of the right hand and
 * the weak point marker, which is itself created from the template in BuildMark. State names in
 * the plan must agree with ZombieBoss1.StateFor, and trigger names with ZombieBoss1.Trigger, or
 * the boss's code and his animation fall out of step.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Preview;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Quarryman's body and his controller.</summary>
internal static class QuarrymanTemplate
{
    public const string MarkPoint = "Prefab/Zombie/Zombie_MarkPoint";

    /// <summary>Walk cycles between two throws.</summary>
    private const float CyclesToThrow = 2.5f;

    [Template("MaleZombieBoss1_NoMecanim")]
    private static SceneObject Build()
    {
        GiantRig rig = QuarrymanBody.Rig;
        // BlastAfter is the same constant that StateDead passes to Fall, so the template and the
        // death work from one delay.
        var made = new GiantTemplate<ZombieBoss1>(QuarrymanKind.Kind, QuarrymanBody.Giant, Controller(), ZombieBoss1.BlastAfter);
        made.AddCapsules(head: 0.125f, body: 0.22f, arm: 0.115f, leg: 0.125f);
        // The ends are 0.4 apart and the radius adds 0.17 at each, so this capsule covers X from
        // -0.37 to 0.37 across the chest.
        made.Widen(Bip.Spine2, new(-0.2f, 1.38f, -0.04f), new(0.2f, 1.38f, -0.04f), 0.17f);
        Vector3 wrist = rig[Bip.Hand(Side.Right)];
        // Starts at the wrist and goes 0.16 further out along the arm, so that the hand can be hit
        // as well as the forearm.
        made.Widen(Bip.Forearm(Side.Right), wrist, wrist + GiantRig.Along(Side.Right) * 0.16f, 0.17f);
        made.AddLight(Bip.Spine2, QuarrymanBody.Kiln + Vector3.UnitZ * 0.07f, new Color(1f, 0.42f, 0.12f), 0.3f);
        made.AddEyes(rig.Eye, new Color(1f, 0.6f, 0.2f, 0.8f));
        made.Zombie.rHand = rig.Grip(made.Armature, Side.Right, beyondWrist: 0.36f);

        // It stays where his chest is while he winds up.
        made.Zombie.weak_indicator = new SceneObject("weak_indicator", made.Root)
        {
            LocalPosition = new Vector3(0f, 1.1f, 0.3f) * rig.Size,
            Active = false,
        };
        // The marker hangs under weak_indicator with a zero pose, so moving or hiding the
        // indicator is enough to move or hide the mark.
        Templates.Create(MarkPoint, made.Zombie.weak_indicator)!.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        return made.Root;
    }

    [Template(MarkPoint)]
    private static SceneObject BuildMark()
    {
        var root = new SceneObject("Zombie_MarkPoint") { Layer = GlobalLayers.Zombie };
        ThrownTemplates.AddMark(root, 0.58f);
        return root;
    }

    private static AnimatorPlan Controller()
    {
        var plan = new AnimatorPlan();
        foreach (string state in (string[])["Idle", "Appear", "Attack_LHand", "Attack_RHand", "Attack_Throwing", "Behit", "Die"])
        {
            plan.State(state, QuarrymanClips.All[state]);
        }

        // Walk stands apart from the loop because its speed follows "Stride", which
        // ZombieBoss1.Enter sets to his speed divided by the clip's walking speed. That keeps his
        // feet from sliding.
        plan.State("Walk", QuarrymanClips.All["Walk"]).SpeedParameter = "Stride";
        plan.AddPreview(QuarrymanClips.All["Attack_RHand"]);
        plan.FromAny().To("Die", 0.1f).When("Dead");
        plan.From("Idle").To("Appear", 0f).When("Appear");
        // Appear, Behit and Die are left out, so a hit neither cuts his entrance short nor starts
        // a flinch anew.
        foreach (string state in (string[])["Idle", "Walk", "Attack_LHand", "Attack_RHand", "Attack_Throwing"])
        {
            plan.From(state).To("Behit", 0.08f).When("Behit");
        }

        // ZombieBoss1.Trigger sets "Anim" before it pulls "Attack"; a value other than 1 or 2
        // would leave him in Idle.
        plan.From("Idle").To("Attack_LHand").When("Attack").When("Anim", 1);
        plan.From("Idle").To("Attack_RHand").When("Attack").When("Anim", 2);
        plan.From("Idle").To("Walk", 0.3f).When("Walk");
        plan.From("Walk").To("Idle", 0.3f).When("Idle");
        // The throw has no trigger: walking for 2.5 cycles leads to it, and ZombieBoss1 learns of
        // it through StateFor.
        plan.From("Walk").To("Attack_Throwing", 0.25f).After(CyclesToThrow);
        // These states go back to Idle by themselves, and StateIdle then decides what comes next.
        // Die is not among them, so he stays down.
        foreach (string state in (string[])["Appear", "Attack_LHand", "Attack_RHand", "Attack_Throwing", "Behit"])
        {
            plan.From(state).To("Idle").After();
        }

        return plan;
    }
}
