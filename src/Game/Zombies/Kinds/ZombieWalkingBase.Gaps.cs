using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>How those who have come near share the ground from which the player can be struck.</summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>Degrees that one who strikes takes up, in steps that are tried.</summary>
    private const float Place = 27f;
    private const int StepsOfPlace = 3;

    /// <summary>Metres that one goes further to a place that leaves no room between it and others.</summary>
    private const float Orderliness = 0.8f;

    /// <summary>Metres behind the first row in which one waits, and those to the place that one goes to for it.</summary>
    private const float Behind = 1.5f,
        SecondRow = 1f;

    /// <summary>Degrees from the middle of the player's view within which somebody stands in the picture.</summary>
    private const float InPicture = 42f;

    /// <summary>Degrees to the right of it between which the player's gun hides a face.</summary>
    private const float GunFrom = 11f,
        GunTo = 24f;

    /// <summary>
    /// Metres on which whoever goes round others may turn his side or his back to the player: one who goes further seems to have lost
    /// interest. His side shows from so many degrees on.
    /// </summary>
    private const float Aside = 1.8f,
        Profile = 70f;

    /// <summary>The same for a place in the player's picture: nobody waits behind others while one is free.</summary>
    private const float AsideToPicture = 3.5f;

    /// <summary>
    /// Degrees by which one who steps aside turns from the player right before him and farther away, and those a second in which he turns
    /// back to him.
    /// </summary>
    private const float SideStep = 60f,
        FarSideStep = 90f,
        TurnBack = 300f;

    /// <summary>Metres from the player within which nobody turns his back.</summary>
    private const float FaceSight = 8f;

    /// <summary>Metres of ground for each by which its blow reaches further than that of a man.</summary>
    private const float RunUp = 2.5f;

    /// <summary>In seconds.</summary>
    private const float LookInterval = 1f;

    /// <summary>Metres by which a place may be off the open ground, and from which two are after the same one.</summary>
    private const float GapReach = 0.15f,
        SamePlace = 0.8f;

    private readonly List<Vector3> wayToGap = [];

    /// <summary>Game time before which it does not look for another place.</summary>
    private float nextLook;

    /// <summary>It goes to a place that it has seen to be free, and no longer just towards the player.</summary>
    private bool hasChosenPlace;

    /// <summary>Metres from which it sees the row. A hound needs more ground to get round others: it springs from afar, and runs.</summary>
    private float RowSight => Queue + RunUp * (Reach - TargetPositionZombie.instance.radius);

    private bool IsNearRow => DistanceToPlayer < RowSight;

    /// <summary>It shares the places before the player with others, and is near enough to see which are taken.</summary>
    private bool SeesFirstRow => IsFreeToCrowd && IsNearRow;

    /// <summary>Neither a script nor a way point leads it, and there is room round the player.</summary>
    private bool IsFreeToCrowd =>
        !IsAfterVictim
        && curBehavior == ZombieBehavior.None
        && !curWayPoint.Exists()
        && VSystem.instance.player is { zombierandominradius: true };

    /// <summary>It keeps its face to the player when it goes round something near him.</summary>
    protected virtual bool WatchesPlayer => false;

    /// <summary>Right behind those who strike, and no place among them is free: it stands until somebody falls.</summary>
    protected bool IsRowFull =>
        SeesFirstRow
        && DistanceToPlayer < Reach + Behind
        && IsSomebodyStriking()
        && FindGap(VSystem.instance.player!, isAnyEnough: true) == null;

    /// <summary>
    /// It looks for a place as it comes near, and for another one when somebody was quicker, instead of walking round the whole row, or a
    /// wall, to the old one.
    /// </summary>
    protected void KeepToFreePlace()
    {
        if (newPlace != null || Clock.Time < nextLook || !navAgent.Exists() || navAgent.PathPending || !SeesFirstRow)
        {
            return;
        }

        nextLook = Clock.Time + LookInterval;
        if (
            !hasChosenPlace
            || navAgent.Path == PathState.Partial
            || IsBesidePicture(navAgent.Destination)
            || (AsideOn(navAgent.Corners) > Aside && IsSomebodyStriking(straightAhead: true))
        )
        {
            ChooseDestination();
        }
    }

    /// <summary>
    /// Whoever has to go round others, or round those who have fallen, steps sideways or backwards: he does not turn away for it.
    /// </summary>
    private void KeepFaceToPlayer(float seconds)
    {
        if (!IsFreeToCrowd || DistanceToPlayer > FaceSight)
        {
            return;
        }

        Vector3 way = OriginalDestination() - Object.Position;
        float yaw = Object.WorldAngles.Y,
            off = Angles.Difference(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), yaw),
            farness = Math.Clamp((DistanceToPlayer - Reach - SecondRow) / (FaceSight - Reach - SecondRow), 0f, 1f),
            excess = MathF.Abs(off) - float.Lerp(SideStep, FarSideStep, farness);
        if (excess > 0f)
        {
            Object.Rotation = explorer!.Rotation = Angles.ToRotation(
                0f,
                yaw - MathF.CopySign(MathF.Min(excess, TurnBack * seconds), off)
            );
        }
    }

    /// <summary>A free place from which it can strike, or one behind those who do. It does not step back for that.</summary>
    private Vector3 PlaceInCrowd(PlayerController player) =>
        FindGap(player) ?? Around(OriginalDestination(), MathF.Min(DistanceToPlayer, Reach + SecondRow), BearingFrom(player));

    /// <summary>
    /// The place with the shortest way, of those that nobody holds or is about to take; null while there is none. Whoever comes from ahead
    /// stands in the player's picture as long as there is room.
    /// </summary>
    private Vector3? FindGap(PlayerController player, bool isAnyEnough = false)
    {
        float own = BearingFrom(player),
            off = Angles.Difference(player.PlayerRotationDefaltY, own),
            nearest = own - off + MathF.Round(off / Place) * Place,
            view = player.Object.WorldAngles.Y,
            range = player.maximumX - player.minimumX,
            farthest = range >= 360f ? 180f : range,
            least = float.PositiveInfinity;
        bool comesFromAhead = MathF.Abs(Angles.Difference(view, own)) < 90f,
            maySeekDetour = !IsSomebodyStriking(straightAhead: true),
            isBestSeen = false;
        Vector3? best = null;
        for (int step = 0; step * Place <= farthest * StepsOfPlace; step++)
        {
            float aside = step * Place / StepsOfPlace,
                extra = step % StepsOfPlace == 0 ? 0f : Orderliness;
            foreach (float bearing in (ReadOnlySpan<float>)[nearest + aside, nearest - aside])
            {
                bool isSeen = comesFromAhead && IsSeen(Angles.Difference(view, bearing));
                float most = isSeen && !isBestSeen ? float.PositiveInfinity : least - extra;
                if (
                    (range >= 360f || (bearing >= player.minimumX && bearing <= player.maximumX))
                    && (isSeen || !isBestSeen)
                    && IsGap(bearing, most, out Vector3 place)
                    && (maySeekDetour || AsideOn(wayToGap) <= (isSeen ? AsideToPicture : Aside))
                    && LengthOf(wayToGap) is var length
                    && length < most
                )
                {
                    (best, least, isBestSeen) = (place, length + extra, isSeen);
                    if (isAnyEnough)
                    {
                        return best;
                    }
                }
            }
        }

        return best;
    }

    /// <param name="off">Degrees to the right of the middle of the player's view.</param>
    private static bool IsSeen(float off) => MathF.Abs(off) < InPicture && off is not (> GunFrom and < GunTo);

    private static float LengthOf(List<Vector3> way)
    {
        float length = 0f;
        for (int i = 1; i < way.Count; i++)
        {
            length += Vector3.Distance(way[i - 1], way[i]);
        }

        return length;
    }

    /// <summary>Metres on which whoever goes there turns his side or his back to the player.</summary>
    private float AsideOn(IReadOnlyList<Vector3> way)
    {
        float sum = 0f;
        Vector3 from = Object.Position;
        for (int i = 0; i < way.Count; i++)
        {
            Vector3 leg = (way[i] - from) with { Y = 0f },
                toPlayer = (OriginalDestination() - from) with { Y = 0f };
            float length = leg.Length();
            if (length > 0.01f)
            {
                // He passes the player at this distance, after so many metres.
                float ahead = Vector3.Dot(leg, toPlayer) / length,
                    passing = MathF.Sqrt(MathF.Max(0f, toPlayer.LengthSquared() - ahead * ahead)),
                    facing = ahead - passing / MathF.Tan(float.DegreesToRadians(Profile));
                sum += length - Math.Clamp(facing, 0f, length);
            }

            from = way[i];
        }

        return sum;
    }

    /// <summary>Where it stands, as the player sees it and within the limits of his look.</summary>
    private float BearingFrom(PlayerController player) => BearingFrom(player, Object.Position);

    private float BearingFrom(PlayerController player, Vector3 place)
    {
        Vector3 away = place - OriginalDestination();
        float middle = (player.minimumX + player.maximumX) / 2f,
            bearing = middle + Angles.Difference(middle, float.RadiansToDegrees(MathF.Atan2(away.X, away.Z)));
        return Math.Clamp(bearing, player.minimumX, player.maximumX);
    }

    private bool IsBesidePicture(Vector3 place)
    {
        PlayerController player = VSystem.instance.player!;
        return MathF.Abs(Angles.Difference(player.Object.WorldAngles.Y, BearingFrom(player, place))) > InPicture;
    }

    /// <param name="straightAhead">Only others are in the way to him, and no wall that it has to go round.</param>
    private bool IsSomebodyStriking(bool straightAhead = false)
    {
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (
                other != this
                && other is ZombieWalkingBase { isDeadAlready: false, IsPlayerReached: true }
                && (!straightAhead || Navigation.IsStraight(Object.Position, other.Object.Position))
            )
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>From which it strikes.</summary>
    private Vector3 PlaceAt(float bearing) =>
        OriginalDestination() + Vector3.Transform(Vector3.UnitZ * (Reach - GapReach), Angles.ToRotation(0f, bearing));

    /// <param name="within">Metres: others are of no interest.</param>
    private bool IsGap(float bearing, float within, out Vector3 place)
    {
        place = PlaceAt(bearing);
        float own = Vector3.DistanceSquared(Object.Position, place);
        if (
            within <= 0f
            || own >= within * within
            || !Navigation.Nearest(place, RandomPointRadius, out Vector3 near, NavAreas.Floor)
            || ((near - place) with { Y = 0f }).Length() > GapReach
            || Vector3.Distance(near, OriginalDestination()) > Reach - 0.05f
        )
        {
            return false;
        }

        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (
                other != this
                && other is ZombieWalkingBase { isNavMoving: true, isDeadAlready: false } rival
                && Vector3.DistanceSquared(rival.Object.Position, place) < own
                && Vector3.DistanceSquared(rival.navAgent!.Destination, place) < SamePlace * SamePlace
            )
            {
                return false;
            }
        }

        place = near;
        return Navigation.FindPath(explorer.OrNone()?.Position ?? Object.Position, near, wayToGap) == PathState.Complete;
    }
}
