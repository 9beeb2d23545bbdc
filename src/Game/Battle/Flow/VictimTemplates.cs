using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>Those whom the player protects.</summary>
internal static class VictimTemplates
{
    /// <summary>Metres on each side of the cover into which feet step with a blow.</summary>
    private const float Lunge = 0.45f;

    private static readonly Lazy<AnimatorPlan> fears = new(Plan);

    [Template("Prefab/Victim/Lucy")]
    private static SceneObject Lucy() => Person("Lucy", Living.LucyMesh, Living.LucyMaterial);

    [Template("Prefab/Victim/Marta")]
    private static SceneObject Marta() => Person("Marta", Living.MartaMesh, Living.MartaMaterial);

    [Template("Prefab/Victim/Nora")]
    private static SceneObject Nora() => Person("Nora", Living.NoraMesh, Living.NoraMaterial);

    [Template("Prefab/Victim/Edith")]
    private static SceneObject Edith() => Person("Edith", Living.EdithMesh, Living.EdithMaterial);

    private static SceneObject Person(string name, Mesh figure, Material looks)
    {
        var person = new SceneObject(name) { Tag = "Victim", LocalScale = new Vector3(Living.LucyScale) };
        Armature armature = person.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        person.Add<CapsuleCollider>(form =>
        {
            form.Radius = 0.35f;
            form.Height = 1.7f;
            form.Centre = new Vector3(0f, 0.85f, 0f);
            form.IsTrigger = true;
        });
        person.Add<NavObstacle>(place => place.Radius = 0.35f);
        Animator animator = person.Add<Animator>(added => added.Plan = fears.Value);
        new SceneObject("Figure", person).Add<SkinnedRenderer>(drawer =>
        {
            drawer.Armature = armature;
            drawer.Mesh = figure;
            drawer.Material = looks;
            drawer.Feet = HumanSkeleton.Shade;
            drawer.LodBias = 2f;
            drawer.ShowAllParts();
        });
        AddCover(person);
        person.Add<Victim>(victim => victim.anim = animator);
        return person;
    }

    /// <summary>
    /// Sandbags at her back, round which zombies have to go. They leave the side towards the post open and are low, or they would
    /// hide whoever attacks her: one who has lost a leg crawls.
    /// </summary>
    private static void AddCover(SceneObject person)
    {
        var cover = new SceneObject(Victim.Cover, person)
        {
            LocalPosition = new Vector3(0.4f, 0f, -0.55f),
            LocalScale = new Vector3(0.75f, 1f, 0.9f),
        };
        Place(StreetProps.LowSandbags, cover);
        Vector3 size = StreetProps.LowSandbags.Solids[0].Size;
        cover.Add<NavObstacle>(obstacle => obstacle.Size = size + new Vector3(2f * Lunge, 0f, 2f * Lunge) / cover.LocalScale);

        // She turns on it, so it turns with her.
        Place(StreetProps.SandbagSeat, new SceneObject("Seat", person) { LocalPosition = new Vector3(0f, 0f, -0.13f) });
    }

    /// <summary>Bodies lie on it, and bullets go through: it would protect those who crawl behind it.</summary>
    private static void Place(Prop prop, SceneObject thing)
    {
        prop.Show(thing);
        thing.Layer = GlobalLayers.StaticObject;
        thing.Add<BoxCollider>(box => (box.Centre, box.Size) = (prop.Solids[0].Centre, prop.Solids[0].Size));
    }

    /// <summary>She waits, calls for help now and then, ducks when they come, stays down while they beat her, and falls at the last blow.</summary>
    private static AnimatorPlan Plan()
    {
        var plan = new AnimatorPlan();
        plan.State("Idle", WalkerClips.Find("VictimIdle")!, WrapMode.Loop);
        plan.State("Help", WalkerClips.Find("VictimHelp")!);
        plan.State("Defend", WalkerClips.Find("VictimDefend")!, WrapMode.Loop);
        plan.State("Hurt", WalkerClips.Find("VictimHurt")!);
        plan.State("Dead", WalkerClips.Find("VictimDead")!);
        plan.FromAny().When("Dead").To("Dead", 0.06f);
        plan.From("Idle").After(2f).To("Help", 0.25f);
        plan.From("Help").After().To("Idle", 0.25f);
        plan.From("Idle").When("ZombieComing").To("Defend", 0.3f);
        plan.From("Help").When("ZombieComing").To("Defend", 0.3f);
        plan.From("Defend").When("NoZombie").To("Idle", 0.5f);
        plan.From("Defend").When("Hurt").To("Hurt", 0.06f);
        plan.From("Hurt").After().To("Defend", 0.15f);
        return plan;
    }
}
