using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>Where hand and tip stand: at the control, and over nothing that the player looks at.</summary>
public sealed partial class TutorialDarkNode
{
    /// <summary>
    /// Between a tip and what stands around it, in interface units. Where there is less room, it comes nearer, then touches them, and
    /// its plate gets lower by so much.
    /// </summary>
    private const float WideAir = 14f,
        Air = 4f,
        Slims = 8f;

    /// <summary>Room for the line around the control.</summary>
    private const float Outline = 5f;

    /// <summary>How far the finger may reach into the control that it points at. It never covers what is written there.</summary>
    private const float FingerReach = 12f;

    /// <summary>A tip that would be moved farther than this stands as near to the control as it can, at whatever side.</summary>
    private const float FarOff = 40f;

    /// <summary>
    /// From the control to a tip that still belongs to it. Where no nearer place is free, the tip covers other controls' plates,
    /// and then what lies in the dark.
    /// </summary>
    public const float Farthest = 80f;

    /// <summary>What the control's own dialog says is lit, and counts for so much more than what lies in the dark.</summary>
    private const float Lit = 50f;

    /// <summary>A tip in two lines has to be nearer by this to be worth it, and gets this share of its line's width.</summary>
    private const float WorthBreaking = 40f,
        BrokenShare = 0.7f;

    /// <summary>Square units that the finger may hide of something that moves, such as a symbol that swells, before it gives way.</summary>
    private const float Graze = 150f;

    private static readonly string[] sides = ["B", "T", "L", "R", "BL", "BR", "TL", "TR"];

    /// <summary>What the hand takes up, however it is turned and while it taps.</summary>
    private static readonly Vector2 fingerRoom = new(44f);

    private readonly List<Area> texts = [],
        controls = [];

    /// <summary>Which of the two the tip leaves free, and how far it stands from them.</summary>
    private List<Area> avoided = [];
    private float air = Air,
        slim;
    private Vector2 fingerPlace,
        tipPlace;

    /// <summary>The tip's plate with its text in one line, and in two.</summary>
    private Vector2 oneLine,
        twoLines;

    /// <summary>
    /// The buttons that stand beside the control in its row, in the window's units. The player weighs them against it, so they
    /// stay free where anything does.
    /// </summary>
    public List<Area> Alternatives =>
        target.OrNone()?.Object.Parent is { } row
            ?
            [
                .. row
                    .Children.Where(one =>
                        one != target!.Object && one.ActiveInScene && one.Get<Button>() is { IsInteractable: true }
                    )
                    .Select(one => Cutout.BoundsOf(one.Get<TouchArea>()!)),
            ]
            : [];

    /// <summary>What the gun beside the control can do, in the window's units: the player weighs that before he buys it.</summary>
    private IEnumerable<Area> Figures =>
        target!
            .Object.GetAbove<GameScreen>()
            ?.Object.GetAllBelow<ControlWeaponStats>()
            .Where(row => row.Object.ActiveInScene)
            .Select(row => Cutout.BoundsOf(row.Object))
        ?? [];

    /// <summary>
    /// Hand and tip stand where the step's row puts them, or as near to that as they cover neither the control nor anything to
    /// look at. They stay there until something else comes to lie under them.
    /// </summary>
    private void Arrange(Area hole)
    {
        bool isNew = hole != arrangedFor || Clock.RealTime < settledAt;
        (arrangedFor, lookedAt) = (hole, Clock.RealTime);
        ShownContents.Collect(texts, Object);
        ShownContents.Collect(controls, Object, withButtons: true);
        if (!IsWholeView(hole))
        {
            texts.Add(hole.Inset(MathF.Min(FingerReach, hole.Width / 4f), MathF.Min(FingerReach, hole.Height / 4f)));
            controls.Add(hole.Inset(-Outline));
        }

        if (isNew || CoveredBy(fingerPlace) > Graze)
        {
            fingerPlace = PlaceFinger(hole);
        }

        if (!IsWholeView(hole))
        {
            texts.Add(hole.Inset(-Outline));
        }

        texts.Add(FingerAt(fingerPlace));
        controls.Add(FingerAt(fingerPlace));
        if (bgTip.Object.Active && (isNew || !FreePlace.IsFree(tipPlace, RoomOf(bgTip.Size) / 2f, avoided)))
        {
            PlaceTip(hole);
        }
    }

    /// <summary>
    /// Beside the control, whatever stands there: anywhere else it would point at something else. If it can, it leaves free all other
    /// controls, or else what the player may choose instead; where no side is free, it covers as little as it can.
    /// </summary>
    private Vector2 PlaceFinger(Area hole)
    {
        var middle = new Vector2(hole.X, hole.Y);
        List<Area> besideChoice = [.. texts, .. Alternatives],
            besideOthers = [.. besideChoice, .. controls.Where(one => !hole.Contains(one.X, one.Y))];
        foreach (List<Area> taken in (ReadOnlySpan<List<Area>>)[besideOthers, besideChoice, texts])
        {
            foreach (Vector2 wanted in (ReadOnlySpan<Vector2>)[middle + Cutout.DirectionOf(row.sideFinger) * FingerSize, middle])
            {
                Vector2 free = FreePlace.Nearest(wanted, fingerRoom, Display.Whole, taken);
                if (FreePlace.IsFree(free, fingerRoom / 2f, taken) && FingerAt(free).DistanceTo(hole) <= FingerReach)
                {
                    return free;
                }
            }
        }

        Vector2 away = (new Vector2(hole.Width, hole.Height) + fingerRoom) / 2f - new Vector2(FingerReach),
            most = (Display.Size - fingerRoom) / 2f;
        return sides.Select(side => Vector2.Clamp(middle + Cutout.DirectionOf(side) * away, -most, most)).MinBy(CoveredBy);
    }

    /// <summary>How much the finger would hide there, in square units.</summary>
    private float CoveredBy(Vector2 place) => Hidden(FingerAt(place), _ => 1f);

    private float Hidden(Area hint, Func<Area, float> weight)
    {
        float sum = 0f;
        foreach (Area text in texts)
        {
            sum +=
                weight(text)
                * MathF.Max(0f, MathF.Min(hint.Right, text.Right) - MathF.Max(hint.Left, text.Left))
                * MathF.Max(0f, MathF.Min(hint.Top, text.Top) - MathF.Max(hint.Bottom, text.Bottom));
        }

        return sum;
    }

    /// <summary>Beyond the hand, at the side that the step's row names, or as near to the control as there is room.</summary>
    private void PlaceTip(Area hole)
    {
        var middle = new Vector2(hole.X, hole.Y);
        float beyond = (hole.Height + oneLine.Y) / 2f + fingerRoom.Y - FingerReach + 2f * Air;
        Vector2 wanted = middle + new Vector2(effect?.lbPosX ?? 0f, Math.Clamp(effect?.lbPosY ?? 0f, -beyond, beyond));
        foreach (
            (List<Area> taken, float room) in (ReadOnlySpan<(List<Area>, float)>)
                [(controls, WideAir), (controls, Air), (texts, Air), ([.. texts, .. Alternatives], 0f)]
        )
        {
            (avoided, air, slim) = (taken, room, room > 0f ? 0f : Slims);
            Vector2 line = oneLine - new Vector2(0f, slim),
                lines = twoLines - new Vector2(0f, slim),
                asked = Find(wanted, line),
                near = Find(middle, line),
                broken = Find(middle, lines);
            if (Vector2.Distance(asked, wanted) <= FarOff)
            {
                near = asked;
            }
            else if (Away(near, line) > Farthest)
            {
                near = Beside(hole, line).Select(place => Find(place, line)).MinBy(place => Away(place, line));
            }

            bool breaks = lines != line && Away(broken, lines) + WorthBreaking < Away(near, line);
            tipPlace = breaks ? broken : near;
            BreakTip(breaks);
            if (Away(tipPlace, bgTip.Size) < Farthest)
            {
                return;
            }

            Vector2 Find(Vector2 place, Vector2 size) =>
                FreePlace.Nearest(place, RoomOf(size), Display.Whole.Inset(Metrics.Gap), taken);

            float Away(Vector2 place, Vector2 size) =>
                FreePlace.IsFree(place, RoomOf(size) / 2f, taken)
                    ? new Area(place.X, place.Y, size.X, size.Y).DistanceTo(hole)
                    : float.PositiveInfinity;
        }

        (air, slim) = (Air, 0f);
        tipPlace = LeastCovering(hole);
        avoided = [hole, FingerAt(fingerPlace)];
    }

    /// <summary>
    /// Of the places at the control or the hand, the one that hides least: if that can be, nothing of what a gun on offer can do, and
    /// nothing of the choice.
    /// </summary>
    private Vector2 LeastCovering(Area hole)
    {
        Area question = Cutout.QuestionOf(target!),
            finger = FingerAt(fingerPlace),
            outlined = hole.Inset(-Outline);
        List<Area> kept = [outlined, finger],
            besideChoice = [.. kept, .. Alternatives];
        foreach (
            (List<Area> taken, bool breaks) in (ReadOnlySpan<(List<Area>, bool)>)
                [
                    ([.. besideChoice, .. Figures], false),
                    ([.. besideChoice, .. Figures], true),
                    (besideChoice, false),
                    (kept, false),
                ]
        )
        {
            BreakTip(breaks);
            Vector2[] free =
            [
                .. Beside(outlined, bgTip.Size)
                    .Concat(Beside(finger, bgTip.Size))
                    .Select(place => FreePlace.Nearest(place, bgTip.Size, Display.Whole.Inset(Metrics.Gap), taken))
                    .Where(place => FreePlace.IsFree(place, bgTip.Size / 2f, taken) && BoxAt(place).DistanceTo(hole) < Farthest),
            ];
            if (free.Length > 0)
            {
                return free.MinBy(HiddenBy);
            }
        }

        return tipPlace;

        float HiddenBy(Vector2 place) => Hidden(BoxAt(place), text => question.Contains(text.X, text.Y) ? Lit : 1f);

        Area BoxAt(Vector2 place) => new(place.X, place.Y, bgTip.Size.X, bgTip.Size.Y);
    }

    /// <summary>Where a tip of this size touches it, at each side and corner.</summary>
    private IEnumerable<Vector2> Beside(Area thing, Vector2 size) =>
        sides.Select(side =>
            new Vector2(thing.X, thing.Y)
            + Cutout.DirectionOf(side) * (new Vector2(thing.Width, thing.Height) + RoomOf(size)) / 2f
        );

    private static Area FingerAt(Vector2 place) => new(place.X, place.Y, fingerRoom.X, fingerRoom.Y);

    private Vector2 RoomOf(Vector2 tip) => tip + new Vector2(2f * air);

    /// <summary>The plate's new size.</summary>
    private Vector2 BreakTip(bool breaks)
    {
        float line = MathF.Ceiling(Label.WidthOf(lbTip.Text, lbTip.Style)) + 1f;
        lbTip.MaxLines = breaks ? 2 : 1;
        float height = (breaks ? TwoTipLines : TipLine) - slim;
        lbTip.Size = new Vector2(breaks ? line * BrokenShare : MathF.Min(line, WidestTip), height);
        return bgTip.Size = new Vector2((breaks ? MathF.Ceiling(lbTip.TextWidth) : lbTip.Width) + TipMargin, height);
    }
}
