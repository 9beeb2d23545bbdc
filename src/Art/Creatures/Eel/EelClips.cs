/*
 * Writes the movements of each eel head as keyframes for EelMotion, which bends the neck to
 * follow. One instance exists for each stance, made when the class is first used, and Find reaches
 * its clips by a path of head number and clip name. The clips are meant to be chained: several
 * start or end in one of three shared poses, hidden under the burrow, up at rest, or reared. A
 * change to such a pose at the end of one clip must be matched at the start of the next, or the
 * head will jump.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The clips of one head, named as the states of its controller. All stays below the top of the picture that the player has.</summary>
public sealed class EelClips
{
    /// <summary>A clip's path goes on with the number of the head: "0/Bite".</summary>
    public const string Folder = "Zombies/Animation/Eel/";

    /// <summary>Metres from a burrow to the player, for which the bite is made.</summary>
    public const float Reach = 7f;

    /// <summary>Seconds into the bite, and into the spit.</summary>
    public const float Strikes = 0.4f;

    /// <summary>
    /// Degrees of lean. Rearing is where Rear ends and where Bite and Spit begin.
    /// </summary>
    private const float Upright = -90f,
        Rearing = 14f;

    /// <summary>
    /// Must stay above heads: static fields are set in the order of the text, and each head hands
    /// on clip methods that read this.
    /// </summary>
    private static readonly Vector3 under = new(0, -1.6f, 0);
    private static readonly EelClips[] heads = [.. EelStance.All.Select((_, head) => new EelClips(head))];

    private readonly Vector3 up,
        reared;
    private readonly float bearing,
        wait,
        side,
        tempo,
        level;

    private EelClips(int head)
    {
        (bearing, up, wait, side) = EelStance.All[head];
        // Rearing brings a head halfway to the middle and evens out the heights: only a quarter of
        // a difference in up.Y remains.
        reared = new Vector3(up.X / 2f, 2.5f + up.Y / 4f, -0.7f);
        // Each further head idles 9 % slower, so they drift out of step.
        tempo = 1f + 0.09f * head;
        // Higher heads look further down at the player: 0 degrees at a height of 1.7 m, 11 at 2.7
        // m.
        level = 11f * (up.Y - 1.7f);
        All = new CreatureClips(
            $"eel-clips-{head}",
            EelSkeleton.Shared,
            Hidden,
            Rise,
            () => Idle("Idle_1", 3.2f * tempo, side),
            () => Idle("Idle_2", 4.1f * tempo, -side),
            Rear,
            Bite,
            Spit,
            Behit,
            GetOff,
            () => Die("Die_1", 1),
            () => Die("Die_2", -1)
        );
    }

    public CreatureClips All { get; }

    public static EelClips Of(int head) => heads[head];

    /// <summary>
    /// A path that is not exactly two parts gives null. The first part must be the number of an
    /// existing head, since parsing and the array lookup throw otherwise.
    /// </summary>
    [ClipFolder(Folder)]
    public static Clip? Find(string path) => path.Split('/') is [var head, var name] ? Of(int.Parse(head, CultureInfo.InvariantCulture)).All.Find(name) : null;

    private static EelMotion Hidden() => new("Hidden", 0.2f, under, Upright);

    private EelMotion Rise()
    {
        var m = new EelMotion("Rise", wait + 1.3f, under, Upright);
        // Repeats the starting pose, so that the head stays hidden until its wait is over instead
        // of creeping up from the first frame.
        m.At(wait).Set(m.Place, under.X, under.Y, under.Z).Set(m.Head, Upright).Set(m.Mouth, 14);
        m.At(wait + 0.5f).Set(m.Place, up.X, up.Y * 0.5f + 1.1f, 0).Set(m.Head, -65, 25 * side).Set(m.Mouth, 60).Set(m.Writhe, 0.3f * side);
        return Settled(m);
    }

    private EelMotion Idle(string name, float seconds, float toSide)
    {
        var m = new EelMotion(name, seconds, up, level, loops: true);
        // The same pose in which Settled leaves the other clips.
        m.At(0f).Set(m.Place, up.X, up.Y, up.Z).Set(m.Head, level, 0, 0).Set(m.Mouth, 14);
        // The head turns against its sway, so it keeps looking towards the middle. A negative
        // toSide mirrors the movement, which sets Idle_2 apart from Idle_1.
        m.At(seconds * 0.3f)
            .Set(m.Place, up.X + 0.4f * toSide, up.Y + 0.3f * toSide, up.Z - 0.2f)
            .Set(m.Head, level, -16 * toSide, 8 * toSide)
            .Set(m.Mouth, 38);
        m.At(seconds * 0.7f)
            .Set(m.Place, up.X - 0.35f * toSide, up.Y + 0.2f * toSide - 0.1f, up.Z + 0.3f)
            .Set(m.Head, level - 6, 14 * toSide, -8 * toSide)
            .Set(m.Mouth, 22);
        return m;
    }

    /// <summary>Long enough for two aimed shots at the throat.</summary>
    private EelMotion Rear()
    {
        var m = new EelMotion("Pre-attack", 1.6f, up, level);
        m.At(0.45f).Set(m.Place, reared.X, reared.Y - 0.3f, -0.3f).Set(m.Head, -30).Set(m.Mouth, 55).Set(m.Writhe, 0.08f);
        m.At(1.2f).Set(m.Place, reared.X, reared.Y - 0.15f, -0.5f).Set(m.Head, -20).Set(m.Mouth, 66);
        // Bite and Spit start from exactly this place and lean.
        m.At(1.6f).Set(m.Place, reared.X, reared.Y, reared.Z).Set(m.Head, Rearing).Set(m.Mouth, 30);
        return m;
    }

    private EelMotion Bite()
    {
        // X is 0 from the first key on, so a head strikes straight ahead wherever it stood.
        var m = new EelMotion("Bite", 1.4f, reared, Rearing) { HitTime = Strikes };
        m.At(0.22f).Set(m.Place, 0, 2.7f, 2.6f).Set(m.Mouth, 80);
        // The head bone stops 2.1 m short of the player, at 4.9 m, because the snout reaches about
        // a metre beyond it. The mouth is still open at the hit and snaps shut a tenth of a second
        // later.
        m.At(Strikes).Set(m.Place, 0, 1.85f, Reach - 2.1f).Set(m.Head, 8).Set(m.Mouth, 70);
        m.At(0.5f).Set(m.Place, 0, 1.8f, Reach - 2.1f).Set(m.Head, 8, 0, 18).Set(m.Mouth, 0);
        m.At(0.7f).Set(m.Place, 0.2f, 2f, Reach - 2.9f).Set(m.Head, 8, 10, -18).Set(m.Mouth, 2);
        return Settled(m);
    }

    private EelMotion Spit()
    {
        var m = new EelMotion("Spit", 1.1f, reared, Rearing) { HitTime = Strikes };
        // Draws back with the mouth nearly closed, so that the lunge and the gape both fall on the
        // hit time.
        m.At(0.22f).Set(m.Place, 0, reared.Y - 0.1f, -1.1f).Set(m.Head, -10).Set(m.Mouth, 2);
        m.At(Strikes).Set(m.Place, 0, 2.8f, 1.2f).Set(m.Head, 12).Set(m.Mouth, 75);
        return Settled(m);
    }

    private EelMotion Behit()
    {
        // Starts from the reared place, since this is the answer to being shot during the rearing.
        var m = new EelMotion("Behit", 0.8f, reared, -25f);
        m.At(0.2f).Set(m.Place, 0.5f, 2.9f, -1.3f).Set(m.Head, -80, 20).Set(m.Mouth, 70).Set(m.Writhe, 0.4f);
        m.At(0.5f).Set(m.Place, -0.4f, 2.7f, -0.3f).Set(m.Head, -30, -30);
        return Settled(m);
    }

    private EelMotion GetOff()
    {
        var m = new EelMotion("GetOff", 0.9f, up, level);
        m.At(0.35f).Set(m.Place, up.X / 2f, up.Y - 0.4f, 0.1f).Set(m.Head, -75).Set(m.Mouth, 0);
        // Ends as Hidden and Rise begin, so the head can come up again from here.
        m.At(0.9f).Set(m.Place, under.X, under.Y, under.Z).Set(m.Head, Upright);
        return m;
    }

    /// <summary>
    /// It screams at the sky, falls full length, and is dragged back under by its own weight. All fall the same way: towards the player, they
    /// would lie in each other.
    /// </summary>
    private EelMotion Die(string name, float toSide)
    {
        var m = new EelMotion(name, 3.6f, up, level);
        // Turning by minus the bearing cancels the head's own direction, which makes the falls
        // parallel. The 10 degrees to either side tell the two deaths apart.
        float ahead = -bearing,
            turn = ahead + 10f * toSide;
        m.At(0.35f).Set(m.Place, -0.4f * toSide, 3f, -0.4f).Set(m.Head, -70).Set(m.Mouth, 75).Set(m.Writhe, 0.5f);
        m.At(0.8f).Set(m.Place, 0.5f * toSide, 2.9f, 0.6f).Set(m.Head, -40, turn);
        Lay(1.3f, 0.24f, 3f).Set(m.Head, 0, turn, 55 * toSide).Set(m.Mouth, 35).Set(m.Writhe, 0.15f);
        // A small bounce: up from 0.24 to 0.32 and down again within 0.3 s.
        Lay(1.45f, 0.32f, 3.05f);
        Lay(1.6f, 0.24f, 3.05f);
        Lay(2.2f, 0.24f, 2.9f).Set(m.Head, 0, turn, 65 * toSide);
        Lay(2.9f, 0.24f, 1.3f).Set(m.Head, 0, ahead, 50 * toSide).Set(m.Mouth, 20); // Flat up to the rim.
        Lay(3.2f, 0.3f, 0.3f).Set(m.Head, -45, ahead, 20 * toSide).Set(m.Mouth, 10);
        m.At(3.6f).Set(m.Place, under.X, under.Y, under.Z).Set(m.Head, Upright, 0, 0);
        return m;

        // Puts the head at a distance from the burrow along the line of the fall. With a bearing
        // of 20 and a distance of 3, X is -1.03 and Z is 2.82. The keyframe is returned so that
        // more curves can be set on it.
        CurveKeyframe Lay(float time, float height, float distance)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(ahead));
            return m.At(time).Set(m.Place, sin * distance, height, cos * distance);
        }
    }

    /// <summary>
    /// Adds the closing key at the clip's full length, in the pose where both idles start. The
    /// writhe of 0.16 is EelMotion's own starting value.
    /// </summary>
    private EelMotion Settled(EelMotion m)
    {
        m.At(m.Seconds).Set(m.Place, up.X, up.Y, up.Z).Set(m.Head, level, 0, 0).Set(m.Mouth, 14).Set(m.Writhe, 0.16f);
        return m;
    }
}
