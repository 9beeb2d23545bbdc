using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>A homing bullet: it leaves in an arc, follows its target and strikes on arrival.</summary>
public sealed class MyTrail : Component
{
    public const string Path = "Effects/MyTrail";

    private const float LingersFor = 0.1f, ArcShare = 0.08f;

    private static readonly Curve curve = Curve.Eased((0f, 0f), (0.45f, 1f), (1f, 0f));

    /// <summary>Metres per second.</summary>
    public float speed = 55f;

    private GunController gunController = null!;
    private SceneObject child = null!;
    private ZombiePartDetectOnHit? part;
    private bool freezeBySkin, hasArrived;
    private float duration, height, timeMove;

    public void Init(GunController gun, ZombiePartDetectOnHit? part, Vector3 des, bool freezebyskin)
    {
        (gunController, this.part, freezeBySkin) = (gun, part, freezebyskin);
        float distance = Vector3.Distance(Object.Position, des);
        (duration, height, timeMove, hasArrived) = (distance / speed, distance * ArcShare, 0f, false);
        Object.LookAt(des);
        Object.LocalRotation *= Angles.ToRotation(0f, 0f, Dice.Range(0f, 360f));
        child.LocalPosition = Vector3.Zero;
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("MyTrail");
        var lifted = new SceneObject("Light", root);
        lifted.Add<TrailDrawer>(trail =>
        {
            (trail.Texture, trail.Cell, trail.Glows, trail.Seconds, trail.StepLength) = (Sheet.Texture, Sheet.Bolt, true, 0.12f, 0.3f);
            (trail.StartWidth, trail.StartColor, trail.EndColor) = (0.09f, Color.FromBytes(120, 225, 255), new Color(0.1f, 0.4f, 1f, 0f));
        });
        ParticleSystem glow = Specks.Glow(lifted, Color.FromBytes(130, 220, 255, 190), 0.28f, 0.1f);
        (glow.MovesAlong, glow.Loops, glow.Rate, glow.PlaysAtOnce) = (true, true, 30f, true);
        root.Add<MyTrail>(made => made.child = lifted);
        return root;
    }

    protected override void Step()
    {
        timeMove += Clock.Delta;
        if (hasArrived)
        {
            if (timeMove >= LingersFor)
            {
                gunController.Despawn(Object);
            }

            return;
        }

        bool isHoming = part.Exists();
        if (timeMove >= duration)
        {
            (hasArrived, timeMove) = (true, 0f);
            if (isHoming && GuiManager.instance.mainUIController.mainUIEvent is { } display)
            {
                Vector3 place = part!.Object.Position;
                display.BulletHitZombie(GunType.AutoAim, part, place, place, Object.Position, null, 0f, 0, freezeBySkin);
            }
        }

        child.LocalPosition = new Vector3(0f, curve.At(hasArrived ? 1f : timeMove / duration) * height, 0f);
        Object.Position = isHoming && part.Exists()
            ? Towards(part.Object.Position)
            : Object.Position + Object.Forward * (speed * Clock.Delta);
    }

    private Vector3 Towards(Vector3 place)
    {
        Vector3 way = place - Object.Position;
        float step = speed * Clock.Delta, left = way.Length();
        return left <= step ? place : Object.Position + way * (step / left);
    }
}
