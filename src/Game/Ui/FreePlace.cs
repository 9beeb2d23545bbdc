using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Finds room for hints and notices beside all that has to be read.</summary>
public static class FreePlace
{
    /// <summary>Boxes that share an edge do not cover each other, whatever rounding says.</summary>
    private const float Touching = 0.05f;

    /// <summary>Notices line up at one height, if that takes them no more than so many times as far.</summary>
    private const float MostBeside = 3f;

    /// <summary>Notices that have asked for a place, with what they take up there.</summary>
    private static readonly RunSlot<Dictionary<SceneObject, Area>> notices = new(() => []);

    /// <summary>
    /// The wanted place in the window, or the nearest one at which the notice covers no text, symbol or button, and no other
    /// notice. A page without room for it has it at the wanted place: in its bar, where it hides the title for a moment.
    /// </summary>
    public static Area ForNotice(Area wanted, SceneObject notice)
    {
        List<Area> taken = TakenBeside(notice);
        Vector2 middle = new(wanted.X, wanted.Y),
            size = new(wanted.Width, wanted.Height);
        Area room = Display.Whole.Inset(Metrics.Hair);
        Vector2 free = Nearest(middle, size, room, taken),
            beside = Nearest(middle, size, Area.Edges(room.Left, wanted.Top, room.Right, wanted.Bottom), taken);
        if (IsFree(beside, size / 2f, taken) && Vector2.Distance(beside, middle) < MostBeside * Vector2.Distance(free, middle))
        {
            free = beside;
        }

        return notices.Value[notice] = wanted.Move(free.X - wanted.X, free.Y - wanted.Y);
    }

    /// <summary>
    /// The middle that is nearest to the wanted one, of all places where a box of this size touches nothing; the wanted one when
    /// there is none.
    /// </summary>
    /// <param name="room">What the box stays within.</param>
    public static Vector2 Nearest(Vector2 wanted, Vector2 size, Area room, IReadOnlyList<Area> taken)
    {
        Vector2 half = size / 2f,
            centre = new(room.X, room.Y),
            least = Vector2.Min(new Vector2(room.Left, room.Bottom) + half, centre),
            most = Vector2.Max(new Vector2(room.Right, room.Top) - half, centre),
            best = wanted = Vector2.Clamp(wanted, least, most);
        if (IsFree(wanted, half, taken))
        {
            return wanted;
        }

        // The nearest free place lies at the wanted height or width, or where it touches what is in the way.
        float[] across = Stops(
                wanted.X,
                least.X,
                most.X,
                taken.SelectMany(one => new[] { one.Left - half.X, one.Right + half.X })
            ),
            up = Stops(wanted.Y, least.Y, most.Y, taken.SelectMany(one => new[] { one.Bottom - half.Y, one.Top + half.Y }));
        float distance = float.MaxValue;
        foreach (float x in across)
        {
            foreach (float y in up)
            {
                var place = new Vector2(x, y);
                float away = Vector2.DistanceSquared(place, wanted);
                if (away >= distance)
                {
                    break; // The stops are sorted by their distance.
                }

                if (IsFree(place, half, taken))
                {
                    (best, distance) = (place, away);
                }
            }
        }

        return best;
    }

    /// <summary>A box of this half size touches nothing there.</summary>
    public static bool IsFree(Vector2 middle, Vector2 half, IReadOnlyList<Area> taken)
    {
        for (int i = 0; i < taken.Count; i++)
        {
            if (
                MathF.Min(middle.X + half.X, taken[i].Right) - MathF.Max(middle.X - half.X, taken[i].Left) > Touching
                && MathF.Min(middle.Y + half.Y, taken[i].Top) - MathF.Max(middle.Y - half.Y, taken[i].Bottom) > Touching
            )
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>A notice covers nothing there, and no other notice.</summary>
    public static bool IsFree(Area place, SceneObject notice) =>
        IsFree(new Vector2(place.X, place.Y), new Vector2(place.Width, place.Height) / 2f, TakenBeside(notice));

    private static List<Area> TakenBeside(SceneObject notice)
    {
        List<Area> taken = [];
        ShownContents.Collect(taken, notice, withButtons: true);
        foreach ((SceneObject other, Area place) in notices.Value)
        {
            if (!other.Exists() || !other.ActiveInScene)
            {
                notices.Value.Remove(other);
            }
            else if (other != notice)
            {
                taken.Add(place);
            }
        }

        return taken;
    }

    private static float[] Stops(float wanted, float least, float most, IEnumerable<float> edges) =>
        [.. edges.Append(wanted).Where(at => at >= least && at <= most).Distinct().OrderBy(at => MathF.Abs(at - wanted))];
}
