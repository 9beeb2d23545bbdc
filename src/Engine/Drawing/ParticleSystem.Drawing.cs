using System.Numerics;

namespace SableFen.Engine;

public sealed partial class ParticleSystem
{
    private protected override void Draw(SpriteBatch batch, in Sight sight)
    {
        Matrix4x4 place = MovesAlong ? Object.ToWorld : Matrix4x4.Identity;
        float scale = MovesAlong ? Object.Scale.X : 1f;
        (int Across, int Down) cells = Texture?.Cells ?? (1, 1);
        foreach (ref readonly Particle speck in Particles)
        {
            float share = speck.Share;
            float size = speck.Size * (1f + (EndSize - 1f) * (Growth == 1f ? share : MathF.Pow(share, Growth))) * scale;
            Color color = speck.Color * ColorAt(share);
            if (Cools > 0f)
            {
                batch.Glow = Math.Clamp(0.7f - share / Cools, 0f, 0.7f);
            }

            if (Cells > 1)
            {
                batch.Show(cells, Cell + (PlaysCells ? Math.Min((int)(share * Cells), Cells - 1) : speck.Cell));
            }

            Vector3 centre = Vector3.Transform(speck.Position, place);
            if (TakesLight)
            {
                batch.Light = sight.Light.At(centre);
            }

            Draw(batch, sight, speck, centre, Vector3.TransformNormal(speck.Velocity, place), size, color);
        }
    }

    private void Draw(SpriteBatch batch, in Sight sight, in Particle speck, Vector3 centre, Vector3 velocity, float size, Color color)
    {
        if (speck.Facing != Vector3.Zero)
        {
            batch.AddSticker(centre, speck.Facing, size, speck.Turn, color);
        }
        else if ((Streak > 0f || Length != 1f) && velocity.LengthSquared() > 1e-6f)
        {
            // No streak reaches back behind the place where it began.
            float speed = velocity.Length(), half = (size * Length + speed * Streak) / 2f;
            float tail = MathF.Min(half, (size * Length / 2f) + (speed * speck.Age));
            Vector3 along = velocity / speed;
            batch.AddStreak(centre - (along * tail), centre + (along * half), size, size, color, color, sight);
        }
        else
        {
            batch.AddFacing(centre, size, speck.Turn, color, sight);
        }
    }

    private Color ColorAt(float share)
    {
        if (Colors is not { Length: > 1 } colors)
        {
            return Color.Lerp(Color.White, EndColor, share);
        }

        float place = share * (colors.Length - 1);
        int step = Math.Min((int)place, colors.Length - 2);
        return Color.Lerp(colors[step], colors[step + 1], place - step);
    }
}
