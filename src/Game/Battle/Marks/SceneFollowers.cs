using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Marks;

/// <summary>
/// Puts every mark that follows the battle on the screen. One that meets the aim or another mark stands above it, and glides back when
/// its place is free again. While the HUD is hidden, so are they. It steps after all late steps: the view still sways in those.
/// </summary>
internal sealed class SceneFollowers
{
    /// <summary>Units a second at which a mark goes back.</summary>
    private const float ReturnSpeed = 120f;

    /// <summary>Sides of the square in the middle that stays free: the player aims there.</summary>
    private const float Aim = 44f;

    /// <summary>Around the crosshair's level arms: a number right beside one would read as a negative one.</summary>
    private const float BesideArms = 12f,
        OverArms = 3f;

    /// <summary>Seconds for which a mark stays when those of whom it tells go out of sight: at a cover's edge they sway.</summary>
    private const double Lingers = 0.2;

    private static readonly RunSlot<SceneFollowers> slot = new(() => new SceneFollowers());

    private readonly List<SceneFollower> followers = [];
    private readonly List<Area> taken = [];

    private SceneFollowers() => Run.Current.Join(FramePhase.Late, Step);

    public static SceneFollowers Instance => slot.Value;

    /// <summary>Behind those that were there before and rank no lower.</summary>
    public void Add(SceneFollower follower)
    {
        int behind = followers.FindLastIndex(other => other.Rank <= follower.Rank);
        followers.Insert(behind + 1, follower);
    }

    public void Remove(SceneFollower follower) => followers.Remove(follower);

    private void Step()
    {
        if (followers.Count == 0 || Camera.Main is not { } camera)
        {
            return;
        }

        MainUIEvent? hud = MainUIEvent.Instance;
        bool areShown = hud is not { IsVisible: false },
            isMatch = VSystem.instance?.player?.battlePlayer != null;
        taken.Clear();
        taken.Add(Area.Whole(Aim, Aim));
        if (hud != null && areShown)
        {
            taken.Add(hud.targetPanel.LevelArms.Inset(-BesideArms, -OverArms));
        }

        foreach (SceneFollower follower in followers)
        {
            if (follower.PlaceFor(camera) is { } place)
            {
                bool isShown =
                    areShown
                    && MathF.Abs(place.Y * Display.UnitsPerMetre) < Display.UnitsHigh
                    && (!isMatch || IsSeen(follower, camera));
                follower.Object.Position = isShown ? Raise(follower, place) : SceneMark.Away;
            }
        }
    }

    private static bool IsSeen(SceneFollower follower, Camera camera)
    {
        if (follower.Rival is not (var face, var chest) || IsInSight(face, camera) || IsInSight(chest, camera))
        {
            follower.SeenAt = Clock.Time;
        }

        return Clock.Time < follower.SeenAt + Lingers;
    }

    private static bool IsInSight(Vector3 point, Camera camera)
    {
        Vector3 way = point - camera.Object.Position;
        float distance = way.Length();
        return distance < 0.1f || !Physics.RayCast(camera.Object.Position, way / distance, distance, GlobalLayersMask.GroundMask);
    }

    private Vector3 Raise(SceneFollower follower, Vector3 place)
    {
        float size = follower.Object.LocalScale.X;
        Area ink = follower.Ink;
        ink = Area.Edges(ink.Left * size, ink.Top * size, ink.Right * size, ink.Bottom * size)
            .Move(place.X * Display.UnitsPerMetre, place.Y * Display.UnitsPerMetre);
        follower.Lift = MathF.Max(0f, follower.Lift - ReturnSpeed * Clock.Delta);
        if (ink.Width > 0f)
        {
            while (taken.FindIndex(other => Meets(ink.Move(0f, follower.Lift), other)) is >= 0 and var met)
            {
                follower.Lift = taken[met].Top - ink.Bottom + 0.01f;
            }

            taken.Add(ink.Move(0f, follower.Lift));
        }

        return place + new Vector3(0f, follower.Lift / Display.UnitsPerMetre, 0f);
    }

    private static bool Meets(in Area one, in Area other) =>
        one.Left < other.Right && one.Right > other.Left && one.Bottom < other.Top && one.Top > other.Bottom;
}
