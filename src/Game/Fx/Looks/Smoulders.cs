/*
 * Builds the fire sparks, the remains of a boss and the second bang inside them as templates,
 * looked up by path. LeaveRemains only fills in the second step of an SC_EF_LoadEF_01, which
 * creates the remains later. These hang fire, light, bang and marsh lights on one ground object
 * that is held near the floor. The marsh lights share one skeleton, which both their armature and
 * their clip rely on.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Sequences;

namespace SableFen.Game.Fx.Looks;

/// <summary>What goes on by itself: the sparks of a fire, and what is left where a boss burst.</summary>
public static class Smoulders
{
    public const string FireSparks = "Effects/EF_FireSparks",
        Remains = "Effects/Ef_Boss_Remains";
    /// <summary>
    /// The remains ask for this path through playEF, so it has to stay the one that BuildAfterblast
    /// is registered under.
    /// </summary>
    private const string Afterblast = "Effects/Ef_Boss_Afterblast",
        Wisp = "Wisp";

    private static readonly Color marshLight = new(0.35f, 1f, 0.72f);
    /// <summary>
    /// Its one bone has index 0, which is where Flight writes its offsets; another bone put before
    /// it would take over the movement.
    /// </summary>
    private static readonly Skeleton wispRig = new Skeleton().Add(Wisp, null, Vector3.Zero, Quaternion.Identity);

    /// <summary>Makes the second effect of a boss's end the remains, at his feet, from his blast on.</summary>
    public static void LeaveRemains(this SC_EF_LoadEF_01 end, SceneObject boss, string remains = Remains) =>
        (end.Effect2, end.PosEffect2, end.DelayEffect2) = (remains, boss, end.DelayEffect1);

    /// <summary>Now and then something in the fire cracks.</summary>
    [Template(FireSparks)]
    private static SceneObject BuildFireSparks()
    {
        var root = new SceneObject("EF_FireSparks");
        ParticleSystem embers = Blasts.Up(ParticlePresets.Embers(root, 0.35f));
        embers.Burst = 14;
        embers.Cone = 28f;
        embers.Duration = 0.1f;
        // Stops and replays the burst after random waits of 2.5 to 7.5 seconds, its default range.
        embers.Object.Add<PlayParticle>();
        return root;
    }

    /// <summary>A fire that gutters out, a second bang, and marsh lights that rise from it.</summary>
    [Template(Remains)]
    private static SceneObject BuildRemains() => EffectTemplates.Lasting("Ef_Boss_Remains", (effect, root) =>
        {
            var ground = new SceneObject("Ground", root);
            // Sets the ground's height to 0.1 about ten times a second, so all that hangs on it
            // stays at the floor even if the remains hang on something higher.
            root.Add<ThuCaiviTri>(keeper => keeper.cucBox = ground);
            ParticleSystem fire = Blasts.Up(ParticlePresets.Fire(ground, 1.6f));
            fire.Loops = false;
            // Without a loop the fire stops feeding itself after 4 seconds; the glow below fades
            // to nothing at 5, so the light outlasts it a little.
            fire.Duration = 4f;
            effect.Burst(fire, 0);

            var glow = new SceneObject("Glow", ground) { LocalPosition = Vector3.UnitY * 1.6f };
            glow.Add<PointLight>(light =>
                (light.Color, light.Strength, light.ClampDistance, light.IsBroad) = (EffectTemplates.Fire, 0f, 3f, true)
            );
            glow.Add<SC_EF_LightAnim_01>(flicker =>
            {
                // The light starts at strength 0 and is first set at about 0.35 seconds, this
                // delay plus one step of 0.05, so it leaps up close to the peak of 12.
                flicker.DelayLight = 0.3f;
                flicker.LightAnimCurve = Curve.Line(
                    (0.3f, 12f),
                    (0.9f, 7f),
                    (1.3f, 10f),
                    (2f, 5f),
                    (2.6f, 7.5f),
                    (3.6f, 3f),
                    (5f, 0f)
                );
            });
            // Draws a delay between 0.5 and 0.9 seconds, then creates the second blast at this
            // object, a little to the side of the fire.
            new SceneObject("Second bang", ground) { LocalPosition = new Vector3(0.7f, 0.3f, 0f) }.Add<playEF>(later =>
                (later.Effect, later.RandomPlay, later.RandomFrom, later.RandlomTo) = (Afterblast, true, 0.5f, 0.9f)
            );
            AddMarshLights(ground);
        });

    /// <summary>Three, which circle as they rise.</summary>
    internal static void AddMarshLights(SceneObject ground)
    {
        var whirl = new SceneObject("Marsh lights", ground);
        // Turns the whole ring at 70 degrees a second; MyRotation picks the direction by chance,
        // the same for all three lights.
        whirl.Add<MyRotation>(spin => spin.rot = new Vector3(0f, 70f, 0f));
        for (int i = 0; i < 3; i++)
        {
            // The lights set out at 0, 120 and 240 degrees with speeds of 0.35, 0.45 and 0.55, so
            // their flights take about 2.9, 2.2 and 1.8 seconds and drift out of step.
            AddWisp(new SceneObject("Marsh light", whirl) { LocalAngles = new Vector3(0f, i * 120f, 0f) }, 0.35f + 0.1f * i);
        }
    }

    /// <summary>Seen through the smoke of the first.</summary>
    [Template(Afterblast)]
    private static SceneObject BuildAfterblast()
    {
        SceneObject blast = EffectTemplates.Lasting("Ef_Boss_Afterblast", (effect, root) =>
            effect
                .Burst(ParticlePresets.Flash(root, 0.6f), 1)
                .Burst(Blasts.Up(ParticlePresets.Billows(root, 0.6f)), 8)
                .Burst(Blasts.Up(ParticlePresets.Embers(root, 0.9f)), 30)
        );
        // Has to come after the bursts are built, since it sets the draw order once, on the
        // particle systems it finds below the blast.
        blast.Add<SC_EF_DisWakeUp_01>();
        blast.Add<EffectSound>(bang =>
            (bang.Path, bang.Volume, bang.AddPitch) = (VUtil.GetPathEffByID(EffectID.Grenades_Explose), 0.5f, -0.25f)
        );
        return blast;
    }

    /// <param name="speed">Flights a second.</param>
    private static void AddWisp(SceneObject holder, float speed)
    {
        // The glow hangs on the bone's object, so the clip carries it along by moving the bone.
        SceneObject carrier = holder.Add<Armature>(armature => armature.Skeleton = wispRig).ObjectOn(Wisp);
        ParticleSystem light = ParticlePresets.Glow(carrier, marshLight.WithAlpha(0.6f), 0.35f, 0.5f);
        light.Rate = 24f;
        light.EndSize = 0.2f;
        light.Loops = light.PlaysOnEnable = true;
        light.Play();
        light.Object.Add<UpParticleUI>();
        // The clip goes in before the speedController, which takes the player's first clip when it
        // is created and gives up if there is none.
        holder.Add<ClipPlayer>().Add(Flight());
        // At speed 0.35 the glow is hidden after about 2.9 seconds, when the flight ends, and
        // shown again 0.4 seconds later as the next begins, so its jump back to the ground is not
        // seen.
        holder.Add<speedController>(flight =>
            (flight.AnimSpeed, flight.isDelay, flight.timeDelay, flight.objReference) = (speed, true, 0.4f, light.Object)
        );
    }

    /// <summary>Up and outwards, faster as it goes.</summary>
    private static Clip Flight()
    {
        const int Keys = 12;
        var frames = new List<SkeletonPose>();
        // Counts to Keys inclusive, which makes 13 poses, so that the last has a share of exactly
        // 1.
        for (int key = 0; key <= Keys; key++)
        {
            float share = (float)key / Keys;
            frames.Add(new SkeletonPose(wispRig));
            // Height grows with the square of the share and distance evenly: from 0.3 up and 0.5
            // out, through 1.3 and 1.05 halfway, to 4.3 and 1.6.
            frames[key].Offsets[0] = new Vector3(0f, 0.3f + 4f * share * share, 0.5f + 1.1f * share);
        }

        return new Clip("Rise", 1f, WrapMode.Once, frames);
    }
}
