using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>
/// The animation controller of the fighters, led by "state", "run_type", "gun_type", "sit_type" and "fireRate" (shots a second).
/// Two layers over the body have the same states at the same moments, with the shots aimed high and low, so their weights are
/// the aim's elevation.
/// </summary>
public static class FighterController
{
    public const string AimUp = "AimUp",
        AimDown = "AimDown";

    /// <summary>A state for screens: nothing leads to it but <see cref="Animator.Play"/>.</summary>
    public const string Stand = "Stand";

    private const int Appear = 1,
        Hide = 3,
        Shoot = 4,
        Run = 5,
        Dead = 6,
        Reload = 7,
        Grenade = 8,
        HeavySit = 3,
        ShotgunFire = 3;

    private static readonly Lazy<AnimatorPlan> plan = new(Make);

    /// <summary>What each value of "gun_type" and "run_type" plays.</summary>
    private static readonly string[] shots = ["Shoot_R_1", "Shoot_R_1", "Shoot_R_3", "Shoot_S_1", "Shoot_M_1"],
        runs = ["Run_S_1", "Run_R_1", "Run_R_1", "Run_M_1"];

    private static readonly (int State, string[] Names)[] groups =
    [
        (Appear, ["Appear"]),
        (Hide, ["Hide", "Hide_M_1"]),
        (Shoot, ["Rise", "Rise_M_1", .. shots.Distinct()]),
        (Run, ["Run_Start", "Run_Pose", .. runs.Distinct()]),
        (Dead, ["Dead", "Dead_Low"]),
        (Reload, ["Reload_R", "Reload_S"]),
        (Grenade, ["Grenade"]),
    ];

    public static AnimatorPlan Plan => plan.Value;

    /// <summary>
    /// A throw begins with its first frame, also where the arm is still coming down from the last one: the grenade leaves at an event
    /// of the clip.
    /// </summary>
    public static void Throw(Animator figure)
    {
        figure.SetInteger("state", Grenade);
        for (int layer = 0; layer < Plan.Layers.Count; layer++)
        {
            figure.Play("Grenade", 0.08f, layer);
        }
    }

    private static AnimatorPlan Make()
    {
        var made = new AnimatorPlan();
        AddStates(made.Layers[0], FighterClips.Named);
        BoneMask trunk = BoneMask.From(HumanSkeleton.Shared, Bip.Spine1);
        AddStates(made.Layer(AimUp, trunk, 0), name => Aimed(name, "_Up"));
        AddStates(made.Layer(AimDown, trunk, 0), name => Aimed(name, "_Down"));
        return made;
    }

    /// <summary>Events come from the body's layer alone.</summary>
    private static Clip Aimed(string name, string direction) =>
        FighterClips.Named(FighterClips.Names.Contains(name + direction) ? name + direction : name).WithoutEvents();

    private static void AddStates(AnimatorLayerPlan layer, Func<string, Clip> clipOf)
    {
        foreach ((_, string[] names) in groups)
        {
            foreach (string name in names)
            {
                layer.State(name, clipOf(name)).SpeedParameter = shots.Contains(name) ? "fireRate" : null;
            }
        }

        foreach ((int group, string[] names) in groups)
        {
            foreach (string from in names)
            {
                foreach ((int state, _) in groups)
                {
                    if (state != group)
                    {
                        AddEntry(layer, from, state, group);
                    }
                }
            }
        }

        layer.State(Stand, clipOf(Stand));
        layer.From("Hide").When("sit_type", HeavySit).To("Hide_M_1", 0.3f);
        layer.From("Hide_M_1").WhenUnder("sit_type", HeavySit).To("Hide", 0.3f);
        for (int type = 0; type < shots.Length; type++)
        {
            layer.From("Rise").After().When("gun_type", type).To(shots[type], 0.05f);
            layer.From("Rise_M_1").After().When("gun_type", type).To(shots[type], 0.05f);
        }

        layer.From("Run_Start").After().To("Run_Pose", 0.08f);
        for (int type = 0; type < runs.Length; type++)
        {
            layer.From("Run_Pose").After().When("run_type", type).To(runs[type], 0.12f);
        }
    }

    /// <summary>How a figure comes from one state into the first clip of another.</summary>
    private static void AddEntry(AnimatorLayerPlan layer, string from, int state, int group)
    {
        AnimatorTransition Go() => layer.From(from).When("state", state);
        switch (state)
        {
            case Appear:
                Go().To("Appear", group == Dead ? 0 : 0.2f);
                break;
            case Hide:
                float sink = group == Run ? 0.22f : 0.26f;
                (group == Grenade ? Go().After() : Go()).When("sit_type", HeavySit).To("Hide_M_1", sink);
                (group == Grenade ? Go().After() : Go()).To("Hide", sink);
                break;
            case Shoot:
                Go().When("sit_type", HeavySit).To("Rise_M_1", 0.06f);
                Go().To("Rise", 0.06f);
                break;
            case Run:
                Go().To("Run_Start", 0.08f);
                break;
            case Dead:
                Go().To(group is Shoot or Run or Grenade ? "Dead" : "Dead_Low", 0.08f);
                break;
            case Reload:
                Go().When("gun_type", ShotgunFire).To("Reload_S", 0.2f);
                Go().To("Reload_R", 0.2f);
                break;
            case Grenade:
                Go().To("Grenade", 0.08f);
                break;
        }
    }
}
