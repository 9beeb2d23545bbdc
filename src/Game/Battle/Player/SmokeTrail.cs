/*
 * Moves a trail-drawing object along a straight line through its target, then gives it back. Init
 * must come first: it starts the tween that sets the position, and supplies the gunController to
 * which Step returns the object once Life has run out.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>A heavy bullet that draws smoke behind it, far beyond what it was aimed at.</summary>
public sealed class SmokeTrail : Component
{
    public const string Path = "Effects/SmokeTrail";

    private const float Life = 5f,
        Beyond = 5f;

    public float speed = 160f;

    private GunController gunController = null!;
    private ValueTween? tweener;
    private float lifeTime;

    public void Init(GunController gun, Vector3 des)
    {
        tweener?.Kill();
        gunController = gun;
        lifeTime = 0f;
        // For a target 32 away the path is 160 long and takes 1 second at speed 160. OutSine
        // starts fast, so the target is passed after about 0.13 seconds.
        Vector3 from = Object.Position,
            direction = (des - from) * Beyond;
        tweener = ValueTween.Run(
            0f,
            1f,
            direction.Length() / speed,
            share => Object.Position = from + direction * share,
            Ease.OutSine
        );
        tweener.Owner = this;
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("SmokeTrail");
        root.Add<TrailRenderer>(trail =>
        {
            trail.Texture = ParticleAtlas.Texture;
            trail.Cell = ParticleAtlas.Bolt;
            trail.IsLit = true;
            trail.Seconds = 0.9f;
            trail.StepLength = 0.8f;
            trail.StartWidth = 0.03f;
            trail.EndWidth = 0.34f;
            trail.StartColor = Color.FromBytes(214, 214, 220, 120);
            trail.EndColor = Color.FromBytes(190, 192, 198, 0);
        });
        root.Add<SmokeTrail>();
        return root;
    }

    protected override void Step()
    {
        lifeTime += Clock.Delta;
        if (lifeTime >= Life)
        {
            // A path over 800 long outlasts Life at speed 160, and its tween would go on moving an
            // object already handed back.
            tweener?.Kill();
            gunController.Despawn(Object);
        }
    }
}
