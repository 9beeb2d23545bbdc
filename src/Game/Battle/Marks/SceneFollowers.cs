using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

/// <summary>
/// Puts every mark that follows the battle on the screen, so that none lies over another, or over the HUD: whoever meets one that
/// was there first moves up or down to the nearest free place. Only signposts stay, and fade. While the HUD is hidden, so are they.
/// It steps after all late steps: the view still sways in those.
/// </summary>
internal sealed class SceneFollowers
{
    /// <summary>Units a second at which a mark goes back when its place is free again.</summary>
    private const float ReturnSpeed = 120f;

    /// <summary>Units by which a health bar may stand higher: over the aim, but not where nobody sees any more whose it is.</summary>
    private const float Reach = 70f;

    /// <summary>Sides of the square in the middle that stays free: the player aims there.</summary>
    private const float Aim = 44f;

    /// <summary>Around the crosshair's level arms: a number right beside one would read as a negative one.</summary>
    private const float BesideArms = 12f,
        OverArms = 3f;

    /// <summary>Places at the beginning of <see cref="taken"/> that belong to the aim.</summary>
    private const int AimPlaces = 2;

    /// <summary>Seconds for which a mark stays when those of whom it tells go out of sight: at a cover's edge they sway.</summary>
    private const double Lingers = 0.2;

    /// <summary>Parts of the HUD's middle that belong to the aim.</summary>
    private static readonly string[] aimParts = ["TargetPanel", "TargetAutoAim", "TargetCrosshairs", "LockedMarks", "HitMark"];

    private static readonly RunSlot<SceneFollowers> slot = new(() => new SceneFollowers());

    private readonly List<SceneFollower> followers = [];
    private readonly List<Area> taken = [],
        ownFighter = [];

    private SceneFollowers() => Run.Current.Join(FramePhase.Late, Step);

    public static SceneFollowers Instance => slot.Value;

    private static GuiManager Screens => GuiManager.instance;

    /// <summary>Behind those that were there before and rank no lower.</summary>
    public void Add(SceneFollower follower)
    {
        int behind = followers.FindLastIndex(other => other.Rank <= follower.Rank);
        followers.Insert(behind + 1, follower);
    }

    public void Remove(SceneFollower follower) => followers.Remove(follower);

    /// <summary>The player has hit him: among many, his bar gets its place before the others.</summary>
    public void PutFirst(SceneObject target)
    {
        if (followers.Find(one => one is HealthBar bar && bar.goStick == target) is { } bar)
        {
            followers.Remove(bar);
            followers.Insert(
                followers.FindIndex(one => one.Rank >= bar.Rank) is >= 0 and var first ? first : followers.Count,
                bar
            );
        }
    }

    private void Step()
    {
        if (followers.Count == 0 || Camera.Main is not { } camera)
        {
            return;
        }

        MainUIEvent? hud = MainUIEvent.Instance;
        bool areShown = hud is not { IsVisible: false };
        taken.Clear();
        taken.Add(Area.Whole(Aim, Aim));
        taken.Add(hud is { IsVisible: true } ? hud.targetPanel.LevelArms.Inset(-BesideArms, -OverArms) : default);
        if (hud is { IsVisible: true })
        {
            TakeNotices(hud);
        }

        ownFighter.Clear();
        BattlePlayer? you = VSystem.instance?.player?.battlePlayer;
        you?.AddOutline(camera, ownFighter);
        int notices = taken.Count,
            signs = followers.FindIndex(one => one.Rank != MarkRank.Signpost);
        signs = signs < 0 ? followers.Count : signs;
        for (int i = 0; i < followers.Count; i++)
        {
            Put(followers[i], camera, areShown, you);
            if (i == signs - 1)
            {
                taken.RemoveRange(notices, taken.Count - notices); // They keep apart from each other, and all else lies over them.
            }
        }

        for (int i = 0; i < signs; i++)
        {
            followers[i].Cover(!IsFree(InkAt(followers[i], followers[i].Object.Position), 0f, taken, notices));
        }
    }

    private void Put(SceneFollower follower, Camera camera, bool areShown, BattlePlayer? you)
    {
        if (follower.PlaceFor(camera) is { } place)
        {
            bool isOnScreen = areShown && MathF.Abs(place.Y * Display.UnitsPerMetre) < Display.UnitsHigh;
            bool isShown = isOnScreen && (you == null || IsSeen(follower, camera)) && Settle(follower, place);
            follower.Object.Position = isShown
                ? place + new Vector3(0f, follower.Lift / Display.UnitsPerMetre, 0f)
                : SceneMark.Away;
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

    private void TakeNotices(MainUIEvent hud)
    {
        TakeAll(hud.corners);
        TakeAll(hud.aim.Object.Parent!);
        Take(Screens.comboController.combo.OrNone()?.Object);
        if (Screens.shotPopupController.shotPopup.OrNone() is { } popups)
        {
            Take(popups.parNumControler.Object);
            TakeAll(popups.ShotBonus);
        }

        if (Screens.radaController.rada.OrNone() is { } rada)
        {
            TakeAll(rada.Object);
        }

        Take(Screens.Existing<VNofitication>()?.Object);
        Take(Screens.Existing<NotifyLine>()?.Object);
        if (Screens.Existing<PVPKillerLog>() is { IsOpen: true } feed)
        {
            foreach (PVPKillerLogItem line in feed.Shown)
            {
                Take(line.Object);
            }
        }
    }

    private void TakeAll(SceneObject group)
    {
        for (int i = 0; i < group.Children.Count; i++)
        {
            if (Array.IndexOf(aimParts, group.Children[i].Name) < 0)
            {
                Take(group.Children[i]);
            }
        }
    }

    private void Take(SceneObject? notice)
    {
        if (notice != null && NoticeInk.Of(notice) is { } ink)
        {
            taken.Add(ink);
        }
    }

    /// <summary>Finds out how much higher it has to stand, or lower. False if it has no place.</summary>
    private bool Settle(SceneFollower follower, Vector3 place)
    {
        Area ink = InkAt(follower, place);
        float back = ReturnSpeed * Clock.Delta,
            wanted = follower.Lift - Math.Clamp(follower.Lift, -back, back);

        if (ownFighter.Count > 0 && follower.Rival != null && !IsFree(ink, wanted, ownFighter))
        {
            return false;
        }

        // What marks the aim's own target may stand there.
        int first = follower.Rank == MarkRank.Signpost ? AimPlaces : 0;
        float best = IsFree(ink, wanted, taken, first) ? wanted : float.PositiveInfinity;
        for (int i = first; i < taken.Count && best != wanted; i++)
        {
            foreach (float lift in (ReadOnlySpan<float>)[taken[i].Top - ink.Bottom + 0.01f, taken[i].Bottom - ink.Top - 0.01f])
            {
                bool isOnScreen = ink.Top + lift < Display.Whole.Top && ink.Bottom + lift > Display.Whole.Bottom;
                if (isOnScreen && Detour(lift) < Detour(best) && IsFree(ink, lift, taken, first))
                {
                    best = lift;
                }
            }
        }

        if (float.IsInfinity(best) && follower.Rank == MarkRank.HealthBar)
        {
            return false;
        }

        follower.Lift = float.IsFinite(best) ? best : wanted;
        if (ink.Width > 0f)
        {
            taken.Add(ink.Move(0f, follower.Lift));
        }

        return true;

        // Below its place a health bar would lie on its owner's body, at which the player shoots.
        float Detour(float lift) =>
            follower.Rank == MarkRank.HealthBar && lift is < 0f or > Reach ? float.PositiveInfinity : MathF.Abs(lift - wanted);
    }

    private static Area InkAt(SceneFollower follower, Vector3 place)
    {
        float size = follower.Object.LocalScale.X;
        Area ink = follower.Ink;
        return Area.Edges(ink.Left * size, ink.Top * size, ink.Right * size, ink.Bottom * size)
            .Move(place.X * Display.UnitsPerMetre, place.Y * Display.UnitsPerMetre);
    }

    private static bool IsFree(Area ink, float lift, List<Area> places, int first = 0)
    {
        for (int i = first; i < places.Count; i++)
        {
            Area other = places[i];
            if (
                ink.Left < other.Right
                && ink.Right > other.Left
                && ink.Bottom + lift < other.Top
                && ink.Top + lift > other.Bottom
            )
            {
                return false;
            }
        }

        return true;
    }
}
