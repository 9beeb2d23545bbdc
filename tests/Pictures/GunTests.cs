/*
 * Stages a player with one chosen gun in a street and takes a picture at a set second of an act,
 * such as a shot, a reload or a throw. Each test goes through Take, which builds the scene and
 * leaves the act to a DelayedAction component. That component waits until the gun has had time to
 * come up, and the picture follows at the second the test asks for.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Pictures;

/// <summary>The guns as the player sees them.</summary>
public sealed class GunTests
{
    /// <summary>
    /// The second at which an act begins. A test adds to it the time that the act should have run
    /// when the picture is taken.
    /// </summary>
    private const float Raised = 0.9f;

    [PictureTheory]
    [InlineData("pistol", 2)]
    [InlineData("rifle", 10)]
    [InlineData("submachine-gun", 1)]
    [InlineData("shotgun", 9)]
    [InlineData("revolver", 3)]
    [InlineData("compact", 4)]
    [InlineData("self-loader", 7)]
    [InlineData("burner", 5)]
    [InlineData("bolt-rifle", 17)]
    [InlineData("belt-gun", 11)]
    [InlineData("carbine", 15)]
    [InlineData("launcher", 13)]
    [InlineData("rotary", 8)]
    [InlineData("seeker", 12)]
    [InlineData("arc-rifle", 14)]
    [InlineData("horn", 16)]
    [InlineData("crossbow", 18)]
    [InlineData("twin", 39)]
    [InlineData("left-hand", 40)]
    [InlineData("frost", 41)]
    public void A_gun_in_the_hands(string name, int gun)
    {
        Take($"{name}-rest", gun, 1.6f, _ => { });
        Take($"{name}-rest", gun, 1.6f, _ => { }, Quality.Low);
        Take($"{name}-shot", gun, Raised, held =>
        {
            held.handStatus = held.isShoot3Steps ? TwoHandStatus.ShootIdle : held.handStatus;
            held.Fire(true);
        });
        // The crossbow is caught 0.25 seconds into its reload, at second 1.15; the others 1.3
        // seconds in, at 2.2.
        Take($"{name}-reload", gun, Raised + (gun == GUNID.Crossbow_001 ? 0.25f : 1.3f), Reload);
    }

    [PictureTheory]
    [InlineData("magazine", 2, 0.5f)]
    [InlineData("left-magazine", 40, 0.6f)]
    [InlineData("bolt", GUNID.Sniper_AWM, 2.08f)]
    [InlineData("drum", GUNID.GrenadeLauncher, 2.25f)]
    [InlineData("belt", 11, 2.95f)]
    [InlineData("arrow", GUNID.Crossbow_001, 0.56f)]
    public void A_mechanism_at_work(string name, int gun, float seconds) => Take($"{name}-work", gun, Raised + seconds, Reload);

    [PictureTheory]
    [InlineData("Glove_Watch", 1)]
    [InlineData("Glove_Harvest", 2)]
    [InlineData("Glove_Frost", 11)]
    [InlineData("Glove_Ember", 3)]
    [InlineData("Glove_Surgeon", 4)]
    [InlineData("Glove_Gilded", 10)]
    public void Gloves_on_a_golden_gun(string gloves, int gun) => Take(gloves, gun, Raised + 0.45f, held =>
        {
            GunDesign design = held.gunLoader!.Design!;
            // Glove meshes are made per gun design, so the design goes in together with the style.
            held.handModel.Get<SkinnedRenderer>()!.Mesh = Guns.GlovesFor(design, GloveStyle.Named(gloves));
            held.gunLoader.gunModel!.Get<SkinnedRenderer>()!.Material = Guns.MaterialOf(design, design.GoldenSkin);
            Reload(held);
        });

    [PictureTheory]
    [InlineData("grenade", 0.6f)]
    [InlineData("grenade-leaves", 0.97f)]
    public void A_grenade_in_the_hand(string name, float after) =>
        Take(name, 2, Raised + after, _ => VSystem.instance.player!.ThrowGrenades(null));

    private static void Reload(GunController held)
    {
        // Takes one round out first, so that a full gun has something to reload.
        held.curBullet--;
        held.DoReload();
    }

    private static void Take(string name, int gun, float seconds, Action<GunController> act, Quality? quality = null)
    {
        Screenshot shot = Studio.Shot(
            $"gun-{name}",
            () =>
            {
                VSystem game = new SceneObject("System").Add<VSystem>();
                game.On = false; // This battle needs no logos and no menu.
                game.curSceneID = SceneID.City_Corner;
                // The equipped slot and the gun's record are both filled in before the player is
                // created and Init runs.
                game.userData.equipedItems = new Dictionary<int, int> { [0] = gun };
                game.userData.guns[gun] = new InfoGun { gun_id = gun };
                Street.Instantiate();
                game.player = Templates.Create("Prefab/Player/Player")!.Get<PlayerController>();
                game.player!.Init();
                game.player.Object.SetPose(new Vector3(0.1f, 1.7f, -3.3f), Angles.ToRotation(3, 0));
                // Keeps the rotation the player is heading for equal to the one just set.
                game.player.destinationRot = game.player.Object.Rotation;
                game.player.Object.Add<DelayedAction>(later =>
                {
                    later.Seconds = Raised;
                    // The gun is looked up when the act runs, not while the scene is being built.
                    later.Act = () => act(game.player.gun);
                });
            },
            seconds,
            quality
        );
        Assert.True(shot.Contrast > 0.08, $"{name}: {shot.Contrast}");
    }

    /// <summary>
    /// Runs Act once, in the first step at or after Seconds.
    /// </summary>
    private sealed class DelayedAction : Component
    {
        private bool isDone;

        public float Seconds { get; set; }

        public Action Act { get; set; } = () => { };

        protected override void Step()
        {
            if (!isDone && Clock.Time >= Seconds)
            {
                // Set before the call, so later steps cannot start the act again.
                isDone = true;
                Act();
            }
        }
    }
}
