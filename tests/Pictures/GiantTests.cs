/*
 * Shows the three giants in the studio and in battle. One table gives a giant's body and clips by
 * name, and the studio tests scale their layout by his size, so that big and small fill the
 * picture alike. In the street the real boss is created and started, and time is stepped until his
 * animator reaches the wanted state. The contrast checks only prove that something was drawn.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.HardSurface;
using SableFen.Art.Places;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Pictures;

/// <summary>The Quarryman, the Butcher and the Stevedore in neutral light and in the street.</summary>
public sealed class GiantTests
{
    private static readonly Dictionary<string, (Giant Giant, GiantClips Clips)> giants = new()
    {
        ["Quarryman"] = (QuarrymanBody.Giant, QuarrymanClips.All),
        ["Butcher"] = (ButcherBody.Giant, ButcherClips.All),
        ["Stevedore"] = (StevedoreBody.Giant, StevedoreClips.All),
    };

    /// <summary>
    /// The street's plan and floor are shared by the cases, while its model is prepared and
    /// instantiated anew for each boss.
    /// </summary>
    private static readonly BattlePlace.Ground street = new(new CityCorner());

    /// <summary>
    /// The names come from the table, so a giant added there is also pictured standing.
    /// </summary>
    public static TheoryData<string> Names => new(giants.Keys);

    /// <summary>
    /// Three figures of one giant stand side by side at different angles. The first has his armour
    /// switched off, the other two wear it.
    /// </summary>
    [PictureTheory]
    [MemberData(nameof(Names))]
    public void He_stands_in_armour_and_without(string name)
    {
        (Giant giant, GiantClips clips) = giants[name];
        float size = giant.Rig.Size;
        Screenshot shot = Studio.Shot($"giant-{name}", () =>
        {
            StudioLight.Build(3.1f * size, size);
            Atmosphere.Current = Atmosphere.Current with { FogDensity = 0f };
            float[] yaws = [205f, 172f, 40f];
            for (int i = 0; i < yaws.Length; i++)
            {
                Figures.Pose(clips["Idle"], new Vector3((i - 1) * 1.45f * size, 0f, 0f), yaws[i], 0f, (renderer, armature) =>
                    Dress(name, renderer, armature).Active = i != 0
                );
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>
    /// Draws five clips as strips, one above another, in the order of the string.
    /// </summary>
    [PictureTheory]
    [InlineData("Quarryman", "Appear Walk Attack_Throwing Attack_RHand Die")]
    [InlineData("Butcher", "AppearAngry JumpIdle AttackGun AttackKnife Dead")]
    [InlineData("Stevedore", "PickUp Jump Anchor1 Melee3 Dead")]
    public void He_moves_in_ten_frames(string name, string shown)
    {
        (Giant giant, GiantClips clips) = giants[name];
        float size = giant.Rig.Size;
        Screenshot shot = Studio.Shot($"clips/{name}", () =>
        {
            FilmStrip.Light(height: 5.6f * size, middle: 5.4f * size);
            int row = 5;
            foreach (string clip in shown.Split(' '))
            {
                // The row is lowered before it is used, so the first clip is at 8.8 sizes and the
                // fifth at 0. A sixth name would land below the ground.
                FilmStrip.Draw(
                    clips[clip],
                    --row * 2.2f * size,
                    130f,
                    (renderer, armature) => Dress(name, renderer, armature),
                    cell: 1.9f * size
                );
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>As the player sees him, so many seconds after his controller has come to a state.</summary>
    [PictureTheory]
    [InlineData(ZombieModel.Rocky, "Attack_Throwing", 1.4f)]
    [InlineData(ZombieModel.Butcher, "AttackKnife", 1.2f)]
    [InlineData(ZombieModel.Sailor, "Throw", 0.6f)]
    [InlineData(ZombieModel.Sailor, "Throw", 3.9f)]
    [InlineData(ZombieModel.Sailor, "Melee3", 1.2f)]
    [InlineData(ZombieModel.Sailor, "Anchor", 2.2f)]
    public void He_takes_the_street(ZombieModel model, string state, float seconds)
    {
        Screenshot shot = Studio.Shot($"giant-street-{model}-{state}-{seconds}", () =>
        {
            // The waits are asserted inside the step, so a boss who never starts, or never reaches
            // the state, fails the test instead of leaving a misleading picture.
            ZombieBoss boss = Send(model);
            Assert.True(Run.Current.StepUntil(() => boss.IsRunning, 1f));
            (boss as ZombieSailor)?.rageMode = true;
            // The start of the state's name is enough to match, and the attack may come up to 60
            // seconds after the start. Only then do the given seconds begin to count.
            Assert.True(Run.Current.StepUntil(() => boss.animator!.StateOf().StartsWith(state, StringComparison.Ordinal), 60f));
            Run.Current.StepFor(seconds);
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>
    /// Sets up the street and sends one boss towards the camera. Place, floor and whatever this
    /// kind needs are there before he is created.
    /// </summary>
    private static ZombieBoss Send(ZombieModel model)
    {
        VSystem game = new SceneObject("System").Add<VSystem>();
        game.On = false;
        GlobalLayers.SetLayerCollisions();
        street.Model.Prepare();
        street.Model.Instantiate();
        Navigation.Use(street.Floor);
        new SceneObject("Camera")
        {
            LocalPosition = new Vector3(0f, 1.7f, 0f),
            LocalAngles = new Vector3(-8f, 0f, 0f),
        }.Add<Camera>();
        TargetPositionZombie.instance.radius = 1.9f;
        ZombieKind kind = ZombieKinds.Of(model)!;
        kind.Needs?.Furnish(street.Plan, 0);
        ZombieBoss boss = Templates.Create(kind.Path)!.Get<ZombieBoss>()!;
        boss.Init(1000 + 10 * (int)model, 1f);
        // The speed comes from his own configuration, so this follows Init and precedes the start.
        boss.SetOriginalSpeed(boss.zombieConfig.moveSpeed);
        // He starts straight ahead of the camera and faces it. The Stevedore's model starts at 32,
        // the others at 12.
        boss.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, model == ZombieModel.Sailor ? 32f : 12f), 180f);
        return boss;
    }

    /// <summary>
    /// Returns what the giant's own Wear gives back, which lets a caller hide the armour. The
    /// Butcher also gets a cleaver in his right hand, which stays when the armour is hidden.
    /// </summary>
    private static SceneObject Dress(string name, SkinnedRenderer renderer, Armature armature)
    {
        if (name == "Butcher")
        {
            ButcherBody
                .Rig.Grip(armature, Art.Characters.Side.Right, dip: 40f)
                .Add<MeshRenderer>(held => (held.Mesh, held.Material) = (Ironmongery.Cleaver, HardMaterial.Outdoors));
        }

        return giants[name].Giant.Wear(renderer, armature);
    }
}
