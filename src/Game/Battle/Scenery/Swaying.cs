using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Something that sways to and fro: hanging glass, tubes, the door of a moving train.</summary>
public abstract class Swaying : Component
{
    private const float UsualSpeed = 0.25f;

    /// <summary>How fast, and how far to each side.</summary>
    public float speed,
        distance;
    public float movedistance;

    protected abstract Vector3 SwayDirection { get; }

    protected override void Created()
    {
        if (speed == 0f)
        {
            speed = UsualSpeed;
        }
    }

    protected override void Step()
    {
        if (distance <= 0f)
        {
            return; // It would tremble on the spot.
        }

        float step = speed * Clock.Delta;
        Object.Position += SwayDirection * step;
        movedistance += step;
        if (Math.Abs(movedistance) > distance)
        {
            movedistance = 0f;
            speed = -speed;
        }
    }

    /// <summary>Plays the next of several effects that take turns.</summary>
    protected static void PlayNext(SceneObject? root, ref int next, Vector3 place, Quaternion? rotation)
    {
        if (!root.Exists() || root.Children.Count == 0)
        {
            return;
        }

        SceneObject effect = root.Children[next % root.Children.Count];
        next = (next + 1) % root.Children.Count;
        effect.Active = true;
        effect.SetPose(place, rotation ?? effect.Rotation);
        foreach (ParticleSystem system in effect.GetAllBelow<ParticleSystem>())
        {
            system.Stop();
            system.Play();
        }
    }
}
