/*
 * Draws a shot in one of two ways. Emit turns the object to the target and sends one particle
 * along; in player-versus-player battles it hands over to EmitLine, which only queues the target
 * for Step to draw as a line. The colour setters reach the particle systems alone, as Step keeps
 * the lines white.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>The streak of light that a bullet draws from the muzzle to where it hits.</summary>
public sealed class Eff_BulletTrail : Component
{
    public static readonly Color DEFAULT_COLOR = Color.FromBytes(255, 224, 175);

    public ParticleSystem trail = null!,
        minigunTrail = null!;

    private readonly Queue<Vector3> lines = [];
    private List<LineRenderer> lineRenderers = [];
    private float trailSize;

    /// <summary>Sends one streak to a point. Player-versus-player battles draw a standing line instead.</summary>
    public void Emit(Vector3 target, float routeLength, float bulletSpeed, float trailSize, bool isMinigun, bool isPvP)
    {
        if (isPvP)
        {
            EmitLine(target, routeLength, bulletSpeed, trailSize, isMinigun);
            return;
        }

        Object.LookAt(target);
        trail.StartSpeed = bulletSpeed;
        // The streak dies just as it arrives: 50 m at 200 m/s gives 0.25 s. The speed must not be
        // zero.
        trail.StartLife = routeLength / bulletSpeed;
        trail.StartSize = trailSize;
        // The length grows with the width: a size of 0.01 gives 4.
        trail.Length = trailSize * 300f + 1f;
        trail.Emit(1);
        if (isMinigun)
        {
            minigunTrail.Play();
        }
    }

    public void EmitLine(Vector3 target, float routeLength, float bulletSpeed, float trailSize, bool isMinigun)
    {
        // One width serves the whole queue, so the latest call sets it for targets still waiting.
        this.trailSize = trailSize;
        lines.Enqueue(target);
    }

    public void StopBulletTrail() => trail.Stop();

    public void SetDefaultColor() => trail.StartColor = minigunTrail.StartColor = DEFAULT_COLOR;

    /// <summary>The colour of a gun skin, "255:224:175:255"; anything else gives the default colour.</summary>
    public void SetColor(string colorData) =>
        trail.StartColor = minigunTrail.StartColor = SkinColor.Read(colorData) ?? DEFAULT_COLOR;

    protected override void Created() => lineRenderers = Object.GetAllBelow<LineRenderer>(hidden: true);

    protected override void Step()
    {
        foreach (LineRenderer line in lineRenderers)
        {
            // Each line takes one target a step and goes out when none is left. With two lines and
            // three targets, two are drawn now and the third in the next step, with the second
            // line off.
            line.On = lines.Count > 0;
            if (line.On)
            {
                line.StartWidth = trailSize;
                line.EndWidth = trailSize * 0.2f;
                line.StartColor = Color.White.WithAlpha(0.5f);
                line.EndColor = Color.White.WithAlpha(0.1f);
                line.SetPoints(Object.Position, lines.Dequeue());
            }
        }
    }
}
