using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.HardSurface;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Preview;
using SableFen.Game.Zombies.Routes;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Butcher's body, his cleaver and his controller.</summary>
internal static class ButcherTemplate
{
    [Template("Z_Boss_Butcher_NoMecanim")]
    private static SceneObject Build()
    {
        GiantRig rig = ButcherBody.Rig;
        var made = new GiantTemplate<ZombieBossButcher>(
            ButcherKind.Kind,
            ButcherBody.Giant,
            Controller(),
            ZombieBossButcher.BlastAfter
        );
        ZombieBossButcher butcher = made.Zombie;
        made.AddCapsules(head: 0.16f, body: 0.2f, arm: 0.11f, leg: 0.11f);
        made.Widen(Bip.Spine1, new(-0.04f, 1.02f, 0.07f), new(0.04f, 1.02f, 0.07f), 0.32f);
        made.AddLight(
            Bip.Forearm(Side.Left),
            rig[Bip.Forearm(Side.Left)] + new Vector3(0.1f, 0f, 0.4f),
            new Color(0.42f, 0.62f, 0.16f),
            0f
        );
        made.AddEyes(ButcherBody.Eye, new Color(1f, 0.25f, 0.12f, 0.85f));
        made.AddWeakMark("markpoint", 0.22f);
        butcher.leftHand = rig.Grip(made.Armature, Side.Left, beyondWrist: 0.22f);
        butcher.Seen.Add(WithCleaver(rig.Grip(made.Armature, Side.Right, dip: 40f), 1f));
        butcher.Knife = new SceneObject("Knife", made.Root) { Active = false };

        // Left standing in the ground, at its old size once it is scaled up.
        WithCleaver(
            new SceneObject("Blade", butcher.Knife)
            {
                LocalPosition = new Vector3(0f, 0.5f, 0f),
                LocalAngles = new Vector3(62f, 70f, 0f),
            },
            1f / ZombieBossButcher.KnifeScale
        );

        var crush = new SceneObject("Crush", made.Root) { Layer = GlobalLayers.DynamicObject };
        crush.Add<Body>(body => body.IsKinematic = true);
        crush.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 1f, 0f);
            box.Size = new Vector3(2.5f, 2.6f, 2.5f);
            box.IsTrigger = true;
        });
        crush.Add<ButcherColliderTrigger>(trigger => trigger.butcher = butcher);
        return made.Root;
    }

    private static SceneObject WithCleaver(SceneObject holder, float scale)
    {
        holder.LocalScale = new Vector3(scale);
        holder.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = Ironmongery.Cleaver;
            renderer.Material = HardMaterial.Outdoors;
        });
        return holder;
    }

    private static AnimatorPlan Controller()
    {
        var plan = new AnimatorPlan();
        foreach (string state in ButcherClips.All.Names.OrderBy(name => name != "Idle"))
        {
            plan.State(state, ButcherClips.All[state]);
        }

        plan.AddPreview(ButcherClips.All["AppearAngry"]);
        plan.FromAny().To("Dead", 0.1f).When("Dead");
        plan.From("Idle").To("AppearJump", 0f).When("Appear");
        foreach (string state in (string[])["Idle", "AttackGun", "AttackKnife"])
        {
            plan.From(state).To("Behit", 0.08f).When("Behit");
        }

        plan.From("Idle").To("JumpBegin").When("Jump");
        plan.From("Idle").To("AttackGun").When("AttackGun");
        plan.From("Idle").To("AttackKnife").When("AttackKnife");
        plan.From("AppearJump").To("AppearAngry").After();
        plan.From("JumpBegin").To("JumpIdle", 0.05f).After();
        plan.From("JumpIdle").To("JumpLand", 0.03f).After();
        foreach (string state in (string[])["AppearAngry", "JumpLand", "AttackGun", "AttackKnife", "Behit"])
        {
            plan.From(state).To("Idle").After();
        }

        return plan;
    }
}
