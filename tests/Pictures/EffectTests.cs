/*
 * Photographs blasts, hits, shots and abilities at chosen ages and judges them by draw calls or by
 * pixels. Stand builds the street, a floor that can be hit and the camera, and it runs before
 * anything is spawned, since later steps look up Camera.Main and the object named "Ground". Most
 * effects come from the shared EffectPoolManager or from ZombieEffect, and the age is passed to
 * Studio.Shot. The two tests about hidden views use Studio.Series instead: its first picture is
 * the scene without the effect, and the later ones are compared with it point by point.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Interface;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Player;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Pictures;

public sealed class EffectTests
{
    /// <summary>
    /// The order matters: Blasts_in_the_street lifts the entry at index 1 off the ground, and the
    /// test of thirty effects goes through the list in turn.
    /// </summary>
    private static readonly string[] blasts =
    [
        "Effects/FX Explosion Fireball Upward Small Ver 2",
        ZombieEffect.TornApart,
        "Effects/EF_IceExplosionDead_0001",
    ];

    /// <summary>A blast, a bursting body and a shattered one, at four moments of their lives.</summary>
    [PictureTheory]
    [InlineData(0.03f)]
    [InlineData(0.14f)]
    [InlineData(0.45f)]
    [InlineData(1.3f)]
    public void Blasts_in_the_street(float seconds)
    {
        Screenshot shot = Studio.Shot(
            $"blasts-{seconds:0.00}",
            () =>
            {
                Stand();
                for (int i = 0; i < blasts.Length; i++)
                {
                    // The three stand at X -3.4, 0 and 3.4; the bursting body in the middle starts
                    // at 1.2, about the height of a chest, and the others start on the ground.
                    EffectPoolManager.instance.SpawnEff(blasts[i])!.Position = new Vector3(
                        i * 3.4f - 3.4f,
                        i == 1 ? 1.2f : 0f,
                        6.5f
                    );
                }
            },
            seconds
        );
        // The lower bound fails a picture in which hardly anything was drawn, the upper one a
        // picture whose effects are not batched.
        Assert.InRange(shot.DrawCalls, 10, 200);
    }

    /// <summary>Hits on plaster, metal and earth, on both sides of the distance at which they grow.</summary>
    [PictureTheory]
    [InlineData(0.03f)]
    [InlineData(0.2f)]
    public void Bullets_in_walls_and_ground(float seconds)
    {
        Screenshot shot = Studio.Shot(
            $"impacts-{seconds:0.00}",
            () =>
            {
                Stand();
                // Leaves the pose that Stand gave the camera and looks mostly along +X, towards
                // the wall whose near face is at X 6.4.
                Camera.Main!.Object.SetPose(new Vector3(2.2f, 1.6f, 7f), Angles.LookRotation(new Vector3(1f, -0.16f, 0.25f)));
                // Both walls fill the same space. That does no harm to the picture of the hits, as
                // BeHit is called on each surface directly and no ray has to choose between them.
                var wall = AddWall(new Vector3(6.6f, 2f, 8f), new Vector3(0.4f, 6f, 20f), EffectType.Wall);
                var iron = AddWall(new Vector3(6.6f, 2f, 8f), new Vector3(0.4f, 6f, 20f), EffectType.Iron);
                var ground = Find.Named("Ground")!.Get<ControlEffectObject>()!;
                for (int i = 0; i < 3; i++)
                {
                    // The hits at the first two places are reported from a distance of 5 and the
                    // third from 20, so one picture holds both sizes.
                    float far = i == 2 ? 20f : 5f;
                    wall.BeHit(new Vector3(6.4f, 2.1f, 6.6f + i * 1.4f), 1, far);
                    iron.BeHit(new Vector3(6.4f, 1.2f, 6.6f + i * 1.4f), 1, far);
                    ground.BeHit(new Vector3(4.6f, 0f, 6.4f + i * 1.1f), 1, far);
                }
            },
            seconds
        );
        Assert.InRange(shot.DrawCalls, 10, 200);
    }

    /// <summary>However much bursts, it is batched into a few draw calls.</summary>
    [PictureFact]
    public void Thirty_effects_cost_few_draw_calls()
    {
        // The same scene without effects gives the base, so that only what the thirty add is
        // judged.
        int quiet = Studio.Shot("quiet", Stand).DrawCalls;
        int busy = Studio
            .Shot(
                "thirty",
                () =>
                {
                    Stand();
                    for (int i = 0; i < 30; i++)
                    {
                        // Whole-number division makes five rows of six: effect 0 lands at X -5, Z
                        // 5 and effect 29 at X 5, Z 21.
                        EffectPoolManager.instance.SpawnEff(blasts[i % 3])!.Position = new Vector3(
                            i % 6 * 2f - 5f,
                            0f,
                            5f + i / 6 * 4f
                        );
                    }
                },
                0.2f
            )
            .DrawCalls;
        // Drawn one by one, thirty effects would add at least thirty calls; eight leaves room only
        // for sharing between effects of the same kind.
        Assert.InRange(busy - quiet, 0, 8);
    }

    /// <summary>Flesh near by and far away, a bursting limb, shields of wood and iron, and a pumpkin.</summary>
    [PictureTheory]
    [InlineData(0.05f)]
    [InlineData(0.16f)]
    public void Hits_on_zombies(float seconds)
    {
        Screenshot shot = Studio.Shot(
            $"flesh-{seconds:0.00}",
            () =>
            {
                Stand();
                ZombieEffect hits = ZombieEffect.instance;
                hits.PlayEffectByPart(new Vector3(-2.4f, 1.5f, 4.5f), ZombiePart.Head);
                // At a depth of 15 instead of 4.5, this one shows the far form of the same hit.
                hits.PlayEffectByPart(new Vector3(1f, 1.5f, 15f), ZombiePart.Head);
                hits.PlayEffectZombiePartDead(new Vector3(-1f, 1.2f, 4.5f));
                // 401 is the wooden shield and 402 the iron one, as the cases of the fast gun test
                // name them.
                hits.PlayEffectByPart(new Vector3(0.4f, 1.3f, 4.5f), ZombiePart.Shield, 401);
                hits.PlayEffectByPart(new Vector3(1.6f, 1.3f, 4.5f), ZombiePart.Shield, 402);
                hits.PlayEffectZombiePumpkin(new Vector3(2.8f, 1.5f, 4.5f));
                // Called by hand after all the hits are requested; the fast gun test does the same
                // after each of its hits.
                hits.Update();
            },
            seconds
        );
        Assert.InRange(shot.DrawCalls, 10, 200);
    }

    /// <summary>What zombies leave during an item exchange flies up out of its glow.</summary>
    [PictureTheory]
    [InlineData("event-item", 5f)]
    [InlineData("event-item-near", 0.5f)]
    public void An_event_item_in_the_street(string name, float distance)
    {
        Screenshot shot = Studio.Shot(
            name,
            () =>
            {
                Stand();
                SceneObject glow = EffectPoolManager.instance.SpawnEff(GiftEffects.Event)!;
                glow.Position = new Vector3(0f, 0f, distance);
                // The token's picture must be in the interface atlas, or the setup fails here.
                // With the camera at Z -1.5, the near item is 2 away from it and the far one 6.5.
                glow.Get<EventItemDropController>()!
                    .Init(Atlases.Find(Sprite.InterfaceAtlas, Icons.SpriteName("EventToken"))!.ToTexture(3f));
            },
            0.5f
        );
        Assert.InRange(shot.DrawCalls, 3, 200);
    }

    /// <summary>What the special abilities show, a limb on fire and a bolt among them.</summary>
    [PictureTheory]
    [InlineData(0.08f)]
    [InlineData(0.7f)]
    public void Abilities_in_the_street(float seconds)
    {
        Screenshot shot = Studio.Shot(
            $"abilities-{seconds:0.00}",
            () =>
            {
                Stand();
                Show("Effects/Abilities/BurningGround", -3.4f, 0f, 7f);
                Show("Effects/Abilities/IceNova", 0.2f, 0f, 9f);
                Show("Effects/Abilities/FireBall", -1.2f, 2.2f, 4.5f);
                Show("Effects/Abilities/BurningLimb", -0.3f, 1.1f, 4.5f);
                Show("Effects/Abilities/ShockedLimb", 0.5f, 1.1f, 4.5f);
                Show("Effects/Abilities/FrozenLimb", 1.3f, 1.1f, 4.5f);
                Show("Effects/Abilities/LightningArc", 2.3f, 1.6f, 6f);
                Show("Effects/EF_ZombiePortal", 3f, 0f, 9f);
            },
            seconds
        );
        Assert.InRange(shot.DrawCalls, 10, 200);
    }

    /// <summary>A stream of flames, a wave of sound, homing bullets and tracers, all half a second after the first shot.</summary>
    [PictureFact]
    public void Shots_in_flight()
    {
        Screenshot shot = Studio.Shot(
            "shots",
            () =>
            {
                Stand();
                GuiManager.instance.On = false;
                // The shots come from a component and not from the setup, so they leave over many
                // steps and the picture holds them at different ages.
                new SceneObject("Shooter").Add<Shooter>();
            },
            0.5f
        );
        Assert.InRange(shot.DrawCalls, 10, 200);
    }

    /// <summary>
    /// Fires on fixed steps counted by frame, which goes up only at the end of Step. The first step
    /// is therefore frame 0, which is divisible by both 5 and 3 and sends a flame, a homing bullet
    /// and a tracer together.
    /// </summary>
    private sealed class Shooter : Component
    {
        private int frame;

        protected override void Step()
        {
            var muzzle = new Vector3(-0.6f, 1.4f, -0.4f);
            if (frame % 5 == 0)
            {
                Launch(Flame.Path, muzzle).Get<Flame>()!.Init(muzzle + new Vector3(-9f, 0f, 64f), 1, false, false);
                // The target moves by 1 to the right with each bullet, from X -2 at frame 0 to X 0
                // at frame 10, so the bullets fan out instead of flying in one line.
                Launch(MyTrail.Path, muzzle + Vector3.UnitX)
                    .Get<MyTrail>()!
                    .Init(null!, null, new Vector3(frame * 0.2f - 2f, 1.4f, 30f), false);
            }

            // Only one wave is sent, as frame passes 8 once.
            if (frame == 8)
            {
                Launch(ShockWave.Path, muzzle).Get<ShockWave>()!.Init(muzzle + new Vector3(26f, 0f, 60f), 1, false, false);
            }

            Eff_BulletTrail tracer = ParticleEffects.instance.effBulletTrail.Get<Eff_BulletTrail>()!;
            if (frame % 3 == 0)
            {
                // All tracers share one emitter, so it is moved to the muzzle before each Emit
                // instead of being spawned anew like the other shots.
                tracer.Object.Position = muzzle + new Vector3(0.8f, 0f, 0f);
                tracer.Emit(new Vector3(0.5f, 2.2f, 26f), 26f, 120f, 0.02f, false, false);
            }

            frame++;
        }

        /// <summary>
        /// Puts the pooled object at its start before handing it back, so the caller's Init runs on
        /// a shot that is already in place.
        /// </summary>
        private static SceneObject Launch(string path, Vector3 place)
        {
            SceneObject shot = EffectPoolManager.instance.SpawnEff(path)!;
            shot.Position = place;
            return shot;
        }
    }

    /// <summary>Each hit has a cloud of its own, and those of a fast gun lie over one another.</summary>
    [PictureTheory]
    [InlineData("wood", 401)]
    [InlineData("iron", 402)]
    public void A_fast_gun_does_not_hide_who_holds_a_shield(string name, int shield)
    {
        const float Pause = 0.06f;
        var place = new Vector3(0f, 1.4f, 2.5f);
        // Filled in by the second setup and read after Series has returned.
        Vector3 seen = default;
        // The second setup does not call Stand: it goes on in the scene the first one built, so
        // the two pictures differ by the hits and not by the place.
        List<Screenshot> shots = Studio.Series([($"shield-{name}-whole", Stand), ($"shield-{name}-shot", () =>
            {
                for (int i = 0; i < 20; i++)
                {
                    // Hits spread over 0.1 across and 0.15 up. The pattern repeats after twelve,
                    // so the last eight of the twenty fall where earlier ones did, 0.72 s later.
                    ZombieEffect.instance.PlayEffectByPart(
                        place + new Vector3(0.05f * (i % 3 - 1), 0.05f * (i % 4), 0f),
                        ZombiePart.Shield,
                        shield
                    );
                    ZombieEffect.instance.Update();
                    Run.Current.StepFor(Pause);
                }

                // Taken here, while the camera of this scene is at hand, to know which part of the
                // picture to compare.
                seen = Camera.Main!.ToViewport(place);
            })]);
        double hidden = Enumerable
            .Range(0, 40 * 40)
            .Average(i =>
            {
                // Walks a grid of 40 by 40 points around the hit place, from 0.06 left of it to
                // 0.057 right, and about 0.1 up and down. Viewport Y grows upwards and the
                // picture's v downwards, hence the 1 minus.
                double u = seen.X + (i % 40 - 20) * 0.003,
                    v = 1 - seen.Y + (i / 40 - 20) * 0.005;
                // A point counts as hidden when its colour moved by more than 0.1, so the average
                // is the hidden share.
                return Vector3.Distance(shots[0].PixelAt(u, v).Rgb, shots[1].PixelAt(u, v).Rgb) > 0.1f ? 1.0 : 0.0;
            });
        // Of 1600 points at least two must have changed, which proves the hits were drawn, and at
        // most 240, so the holder stays visible.
        Assert.InRange(hidden, 0.001, 0.15);
    }

    private static void Show(string effect, float x, float y, float z) =>
        EffectPoolManager.instance.SpawnEff(effect)!.Position = new Vector3(x, y, z);

    private static ControlEffectObject AddWall(Vector3 place, Vector3 size, EffectType material)
    {
        // The name must stay the one that the bullets test searches for.
        var thing = new SceneObject("Ground") { LocalPosition = place, Layer = 14 };
        thing.Add<BoxCollider>(box => box.Size = size);
        return thing.Add<ControlEffectObject>(surface => surface.effectType = material);
    }

    /// <summary>One that flies past the eye is as large as a crate there.</summary>
    [PictureFact]
    public void No_stone_of_a_blast_fills_the_view()
    {
        float[] distances = [0.3f, 0.7f, 1.1f, 1.8f, 3f];
        // Set by the first setup and used by the later ones, so "stone-none" has to stay first in
        // the series.
        ParticleSystem stones = null!;
        List<Screenshot> shots = Studio.Series([
            ("stone-none", () =>
            {
                Stand();
                stones = ParticlePresets.Debris(new SceneObject("Blast"), 1.5f);
            }),
            .. distances.Select(distance =>
                (
                    $"stone-{distance:0.0}",
                    (Action)(
                        () =>
                        {
                            SceneObject eye = Camera.Main!.Object;
                            // Removes the stone of the picture before, so that each one shows a
                            // single stone.
                            stones.Clear();
                            // Places one stone straight ahead of the eye, at the upper end of the
                            // system's own size range, which is the worst case for the view.
                            stones.Emit(
                                new Particle
                                {
                                    Position = eye.Position + eye.Forward * distance,
                                    Facing = Vector3.UnitY,
                                    Size = stones.StartSize.To,
                                    Life = 9f,
                                    Color = Color.White,
                                }
                            );
                        }
                    )
                )
            ),
        ]);
        // Share of the view each stone covers, against the picture without any. The grid has 160
        // by 90 points, and the added half puts each in the middle of its cell: point 0 lies at u
        // 0.003, v 0.006.
        double[] covered =
        [
            .. shots
                .Skip(1)
                .Select(shot =>
                    Enumerable
                        .Range(0, 160 * 90)
                        .Average(i =>
                        {
                            double u = (i % 160 + 0.5) / 160,
                                v = (i / 160 + 0.5) / 90;
                            return Vector3.Distance(shots[0].PixelAt(u, v).Rgb, shot.PixelAt(u, v).Rgb) > 0.05f ? 1.0 : 0.0;
                        })
                ),
        ];
        // No stone may change more than 57 of the 14400 points, however near it is.
        Assert.All(covered, share => Assert.InRange(share, 0, 0.004));
        // The stone at 3 must change at least five points; otherwise the test would also pass with
        // stones that are not drawn at all.
        Assert.True(covered[^1] > 0.0003, $"{covered[^1]}");
    }

    private static void Stand()
    {
        Street.Instantiate();
        // The box is 1 high and centred at -0.5, so its top lies at height 0, where the tests put
        // what stands on the ground.
        AddWall(new Vector3(0f, -0.5f, 0f), new Vector3(60f, 1f, 120f), EffectType.Ground);
        var cameraObject = new SceneObject("Camera") { LocalPosition = new Vector3(0.10f, 1.62f, -1.5f) };
        cameraObject.LookAt(new Vector3(0.02f, 1.2f, 6f));
        cameraObject.Add<Camera>();
    }
}
