/*
 * Builds the muzzle effects of two gun skins, each a template that passes its colours and cone to
 * the shared Spray. No code here plays them: the glints burst by themselves when they are enabled.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What some gun skins fire from the muzzle with every shot.</summary>
internal static class SkinBursts
{
    [Template("Effects/EF_Bullet_MGL_Skin_2")]
    private static SceneObject Fireworks() =>
        Spray("EF_Bullet_MGL_Skin_2", Color.FromBytes(255, 90, 70), Color.FromBytes(255, 220, 110), cone: 7);

    [Template("Effects/EF_Bullet_SoundBreaker_Skin_2")]
    private static SceneObject SeaSpray() =>
        Spray("EF_Bullet_SoundBreaker_Skin_2", Color.FromBytes(90, 220, 255), Color.White, cone: 16);

    private static SceneObject Spray(string name, Color one, Color other, float cone)
    {
        var root = new SceneObject(name);
        ParticleSystem glints = ParticlePresets.Glints(root, one);
        // Sets the glints exactly on the root, so wherever the root is put and turned, the burst
        // starts there.
        glints.Object.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        glints.OtherStartColor = other;
        glints.Burst = 40;
        // The narrow 7 keeps the fireworks in a jet, while 16 fans the sea spray out.
        glints.Cone = cone;
        glints.StartSpeed = (6f, 26f);
        glints.StartLife = (0.5f, 1.2f);
        glints.Drag = 2;
        glints.PlaysOnEnable = true;
        root.Add<Eff_BulletBurst_Skin>();
        return root;
    }
}
