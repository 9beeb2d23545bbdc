using System.Numerics;

namespace SableFen.Engine;

public sealed partial class ParticleSystem
{
    internal override void Draw(SpriteBatch batch, in Sight sight)
    {
        Matrix4x4 place = MovesAlong ? Object.ToWorld : Matrix4x4.Identity;
        float scale = MovesAlong ? Object.Scale.X : 1f;
        foreach (ref readonly Particle speck in Particles)
        {
            float share = speck.Share;
            float size = speck.Size * (1f + (EndSize - 1f) * share) * scale;
            Color color = speck.Color * Color.Lerp(Color.White, EndColor, share);
            Vector3 centre = Vector3.Transform(speck.Position, place);
            Vector3 velocity = Vector3.TransformNormal(speck.Velocity, place);
            if (speck.Facing != Vector3.Zero)
            {
                batch.AddSticker(centre, speck.Facing, size, speck.Turn, color);
            }
            else if ((Streak > 0f || Length != 1f) && velocity.LengthSquared() > 1e-6f)
            {
                Vector3 along = Vector3.Normalize(velocity) * (size * Length + velocity.Length() * Streak) / 2f;
                batch.AddStreak(centre - along, centre + along, size, size, color, color, sight);
            }
            else
            {
                batch.AddFacing(centre, size, speck.Turn, color, sight);
            }
        }
    }
}
