/*
 * Renders five charred corpses with the rim light and again with it set to black, in both
 * qualities, and demands that the pictures hardly differ. Build makes the scene for both, so the
 * rim light is the only thing that changes between them.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Pictures;

/// <summary>Whoever died in a fire is seen to be burnt from above, too, with the head towards the player.</summary>
public sealed class BurntTests
{
    private static readonly string[] deaths = ["DeadBodyUpper1", "DeadHead2", "DeadBodyUpper2", "DeadHead1", "DeadBodyUpper3"];

    /// <summary>A black head with a bright rim is a bowl.</summary>
    [PictureTheory]
    [InlineData(WalkerKind.Homeless, 5)]
    [InlineData(WalkerKind.Policeman, 0)]
    [InlineData(WalkerKind.Machinist, 0)]
    public void No_light_goes_round_what_is_charred(WalkerKind kind, int first)
    {
        void Build()
        {
            Street.Instantiate();
            CloseUpTests.Look(new Vector3(0f, 1.7f, 0.2f), new Vector3(0f, 0f, 1.9f), 60f);
            // The box is centred at -0.5 and scaled to a height of 1, which puts its top at 0.
            new SceneObject("Ground")
            {
                LocalPosition = new Vector3(0f, -0.5f, 0f),
                LocalScale = new Vector3(60f, 1f, 60f),
                Layer = GlobalLayers.Ground,
            }.Add<BoxCollider>();
            GlobalLayers.SetLayerCollisions();
            for (int i = 0; i < deaths.Length; i++)
            {
                SceneObject body = Figures.Walker(kind, first + i, default, 0f, deaths[i], 9f);
                body.Add<ZombieSbApEffControl>().ActiveEffect(Skill_Type.Fire);
                Armature bones = body.Get<Armature>()!;
                Vector3 along = bones[Bip.Head].Position - bones[Bip.Pelvis].Position;
                // Turns the line from pelvis to head towards -Z, where the camera is. A body lying
                // along +X has an angle of 90 and gets a yaw of 180 - 90 = 90.
                body.LocalAngles = new Vector3(0f, 180f - MathF.Atan2(along.X, along.Z) * 180f / MathF.PI, 0f);
                // The head's position is read again below and must already follow the new yaw.
                bones.UpdatePose();
                // Puts the heads, not the bodies' origins, in a row 0.62 apart. Y = 0 leaves the
                // height alone.
                body.Position += new Vector3((i - 2) * 0.62f, 0f, 1.5f + i % 2 * 0.3f) - bones[Bip.Head].Position with { Y = 0f };
            }
        }

        (Screenshot high, Screenshot low) = Studio.BothQualities($"burnt-{kind}", Build);
        (Screenshot highWithout, Screenshot lowWithout) = Studio.BothQualities($"burnt-{kind}-no-rim", () =>
        {
            Build();
            // Comes after Build, so that nothing done there can set it again.
            Atmosphere.Current.RimLight = Color.Black;
        });
        Assert.InRange(high.Difference(highWithout), 0, 0.001);
        Assert.InRange(low.Difference(lowWithout), 0, 0.001);
    }
}
