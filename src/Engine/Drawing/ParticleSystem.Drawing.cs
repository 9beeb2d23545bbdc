/*
 * Turns live particles into sprites. The first Draw works out size, colour, atlas cell and light
 * from a particle's age, then sends lumps to DrawLump and the rest to the second Draw, which picks
 * decal, streak or billboard. NearShare tells both how much of a particle remains close to the
 * eye. Light and cell are set on the shared batch just before the sprite that uses them is added.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>A particle fades out or shrinks near the eye: a burst at the player's feet would fill the picture.</summary>
public sealed partial class ParticleSystem
{
    /// <summary>In lengths of the particle: nearer to the eye than this it is not seen, and three times as far in full.</summary>
    private const float FadesAt = 0.25f,
        ShrinksAt = 7f;

    private protected override void Draw(SpriteBatch batch, in SpriteView spriteView)
    {
        Matrix4x4 place = IsLocalSpace ? Object.ToWorld : Matrix4x4.Identity;
        // Particles in world space had the object's scale multiplied into their size at birth;
        // only local ones still need it.
        float scale = IsLocalSpace ? Object.Scale.X : 1f;
        (int Across, int Down) cells = Texture?.Cells ?? (1, 1);
        foreach (ref readonly Particle particle in Particles)
        {
            float t = particle.NormalizedAge;
            // With EndSize 0 and Growth 10, half a life takes off only a thousandth of the size,
            // and nine tenths of it about 35 percent.
            float size = particle.Size * (1f + (EndSize - 1f) * (Growth == 1f ? t : MathF.Pow(t, Growth))) * scale;
            Color color = particle.Color * ColorAt(t);
            if (Cools > 0f)
            {
                // Falls from 0.7 to 0 as t reaches 0.7 * Cools: for Cools = 0.5 that is at t =
                // 0.35.
                batch.Glow = Math.Clamp(0.7f - t / Cools, 0f, 0.7f);
            }

            if (Lump is { } proportions)
            {
                DrawLump(batch, spriteView, particle, Vector3.Transform(particle.Position, place), proportions * size, color);
                continue;
            }

            if (Cells > 1)
            {
                // With 4 cells, t = 0.6 shows cell 2. At t = 1 the product is 4, one too many, so
                // it is held at 3.
                batch.SetCell(cells, Cell + (AnimatesCells ? Math.Min((int)(t * Cells), Cells - 1) : particle.Cell));
            }

            Vector3 centre = Vector3.Transform(particle.Position, place);
            if (IsLit)
            {
                batch.Light =
                    particle.Facing == Vector3.Zero ? spriteView.Light.At(centre) : spriteView.Light.On(centre, particle.Facing);
            }

            Draw(batch, spriteView, particle, centre, Vector3.TransformNormal(particle.Velocity, place), size, color);
        }
    }

    private void Draw(
        SpriteBatch batch,
        in SpriteView spriteView,
        in Particle particle,
        Vector3 centre,
        Vector3 velocity,
        float size,
        Color color
    )
    {
        if (particle.Facing != Vector3.Zero)
        {
            batch.AddDecal(
                centre,
                particle.Facing,
                size,
                particle.Rotation,
                color,
                spriteView.Eye,
                Relief,
                IsOnSolids ? particle.Tolerance : null
            );
        }
        else if (NearShare(centre, size * Length, spriteView) is > 0f and var near)
        {
            (size, color) =
                ShrinksNearEye || LargestNearEye > 0f ? (size * near, color) : (size, color.WithAlpha(color.A * near));
            // Below a millimetre per second there is no usable direction to divide out, and a
            // billboard is drawn instead.
            if (IsDrawnOut && velocity.LengthSquared() > 1e-6f)
            {
                // No streak reaches back behind the place where it began.
                float speed = velocity.Length(),
                    half = (size * Length + speed * Streak) / 2f;
                // With a length of 0.1, speed 10 and Streak 0.1, half is 0.55. At an age of 0.02
                // the tail is only 0.05 + 0.2 = 0.25, and it is full from 0.05 seconds on.
                float tail = IsRooted ? 0f : MathF.Min(half, (size * Length / 2f) + (speed * particle.Age));
                Vector3 along = velocity / speed,
                    head = centre + (along * (IsRooted ? half * 2f : half));
                batch.AddStreak(centre - (along * tail), head, size, size, color, color, spriteView);
            }
            else
            {
                batch.Struck = particle.Struck;
                // Raised by half its size, so that its lower edge and not its middle is at the
                // place.
                centre += IsRooted ? Vector3.UnitY * (size / 2f) : Vector3.Zero;
                batch.AddBillboard(centre, size, particle.Rotation, color, spriteView, IsUpright, particle.IsMirrored);
                // Reset, so that later sprites in the batch do not thin out towards this surface.
                batch.Struck = null;
            }
        }
    }

    private void DrawLump(
        SpriteBatch batch,
        in SpriteView spriteView,
        in Particle particle,
        Vector3 centre,
        Vector3 size,
        Color color
    )
    {
        float near = NearShare(centre, particle.Size, spriteView);
        if (near > 0f)
        {
            // Facing must have length 1 here, as CreateParticle gives it; the rotation is turned
            // from degrees into radians.
            var rotation = Quaternion.CreateFromAxisAngle(particle.Facing, particle.Rotation * MathF.PI / 180f);
            Lumps.Add(batch, particle.Cell, centre, size * near, rotation, color, spriteView);
        }
    }

    private float NearShare(Vector3 centre, float length, in SpriteView spriteView)
    {
        if (IsLocalSpace && LargestNearEye == 0f)
        {
            return 1f;
        }

        float lengths = Vector3.Distance(centre, spriteView.Eye) / length;
        // With LargestNearEye = 0.1, a particle 0.5 long at 2 metres is 4 lengths away and keeps
        // 0.4, which is 0.2 or a tenth of the distance. Otherwise the share rises from 0 at the
        // limit to 1 at three times it: for ShrinksAt, from 7 to 21 lengths.
        return Math.Clamp(
            LargestNearEye > 0f ? lengths * LargestNearEye : (lengths / (ShrinksNearEye ? ShrinksAt : FadesAt) - 1f) / 2f,
            0f,
            1f
        );
    }

    private Color ColorAt(float t)
    {
        if (Colors is not { Length: > 1 } colors)
        {
            return Color.Lerp(Color.White, EndColor, t);
        }

        float place = t * (colors.Length - 1);
        // Held at the last pair, so that t = 1 stays inside the array: with 3 keys, place is 2,
        // step 1, and the blend ends fully on the third key.
        int step = Math.Min((int)place, colors.Length - 2);
        return Color.Lerp(colors[step], colors[step + 1], place - step);
    }
}
