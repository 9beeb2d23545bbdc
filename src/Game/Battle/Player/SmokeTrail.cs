using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>A heavy bullet that draws smoke behind it, far beyond what it was aimed at.</summary>
public sealed class SmokeTrail : Component
{
    public const string Path = "Effects/SmokeTrail";

    private const float Life = 5f, Beyond = 5f;

    public float speed = 160f;

    private GunController gunController = null!;
    private ValueTween? tweener;
    private float lifeTime;

    public void Init(GunController gun, Vector3 des)
    {
        tweener?.Kill();
        gunController = gun;
        lifeTime = 0f;
        Vector3 from = Object.Position, way = (des - from) * Beyond;
        tweener = ValueTween.Run(0f, 1f, way.Length() / speed, share => Object.Position = from + way * share, Ease.OutSine);
        tweener.Owner = this;
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("SmokeTrail");
        root.Add<TrailDrawer>(trail =>
        {
            (trail.Texture, trail.Cell, trail.TakesLight, trail.Seconds, trail.StepLength) = (Sheet.Texture, Sheet.Bolt, true, 0.9f, 0.8f);
            (trail.StartWidth, trail.EndWidth) = (0.03f, 0.34f);
            (trail.StartColor, trail.EndColor) = (Color.FromBytes(214, 214, 220, 120), Color.FromBytes(190, 192, 198, 0));
        });
        root.Add<SmokeTrail>();
        return root;
    }

    protected override void Step()
    {
        lifeTime += Clock.Delta;
        if (lifeTime >= Life)
        {
            tweener?.Kill();
            gunController.Despawn(Object);
        }
    }
}
