using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whoever bites is seen. The player looks ahead, and the lowest eighth of the picture belongs to the buttons.</summary>
public sealed class BitersInPictureTests : OneKindBattle
{
    private const float Seconds = 12f,
        FreePicture = 0.75f;

    /// <summary>Rows of the zombie table: all who come near and strike, and not only once.</summary>
    [Theory]
    [InlineData(1010)]
    [InlineData(1014)]
    [InlineData(1015)]
    [InlineData(1060)]
    [InlineData(1130)]
    [InlineData(1135)]
    [InlineData(1140)]
    [InlineData(1150)]
    [InlineData(1170)]
    [InlineData(1260)]
    public void Its_head_is_above_the_buttons(int id)
    {
        ZombieBase zombie = Meet<ZombieBase>(id);
        Until(() => Lost > 0, 90f);
        int seen = 0,
            all = 0;
        float lowest = 0f,
            nearest = 100f;
        for (float end = Clock.Time + Seconds; Clock.Time < end; all++)
        {
            Run.Current.StepFor(0.1f);
            Vector3 way = zombie.headPart!.fastCollider!.colliderNodes[0].GetWorldCenter() - System.player!.Object.Position;
            float ahead = (way with { Y = 0f }).Length(),
                below = -way.Y / ahead / MathF.Tan(float.DegreesToRadians(System.player.mainCamera.FieldOfView / 2f));
            seen += below < FreePicture ? 1 : 0;
            lowest = MathF.Max(lowest, below);
            nearest = MathF.Min(nearest, ahead);
        }

        Assert.True(
            seen > 0.8f * all && lowest < 1f,
            $"Seen {seen} of {all} times, once {lowest:0.00} of the way down to the edge, at {nearest:0.0} m or more"
        );
    }
}
