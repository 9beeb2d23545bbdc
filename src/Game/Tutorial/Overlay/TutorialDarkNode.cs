using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>
/// Darkens all but one control, and points at it with a finger, an outline and a tip. A battle stays clear and keeps the
/// pointer: there the player aims, and presses keys.
/// </summary>
[Template("Prefab/UI/Tutorial/TutorialDarkNode")]
public sealed class TutorialDarkNode : GameScreen
{
    private const float FingerSize = 44f,
        TapDepth = 3f,
        WidestTip = 450f,
        TipLine = 36f,
        TwoTipLines = 60f,
        TipMargin = 30f;

    /// <summary>Share of its size, and seconds.</summary>
    private const float TipSwells = 0.3f,
        TipSettles = 0.45f;

    /// <summary>
    /// Between a hint and the texts around it, in interface units. Where there is less room, the tip may touch them, and its plate
    /// gets lower by so much.
    /// </summary>
    private const float Air = 4f,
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
    public const float Farthest = 75f;

    /// <summary>What the control's own dialog says is lit, and counts for so much more than what lies in the dark.</summary>
    private const float Lit = 50f;

    /// <summary>A tip in two lines has to be nearer by this to be worth it, and gets this share of its line's width.</summary>
    private const float WorthBreaking = 40f,
        BrokenShare = 0.7f;

    /// <summary>Seconds between two looks at whether something new stands where the hint does.</summary>
    private const double LookAround = 0.25;

    /// <summary>Seconds in which the talk before it still goes away, and leaves better places.</summary>
    private const double Settles = 0.3;

    private const int OvalPoints = 40,
        Corners = 4;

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

    private Cutout dark = null!;
    private Sprite bgTip = null!,
        spImage = null!;
    private Label lbTip = null!;
    private SplineRenderer tutoEff = null!;
    private TouchArea? target;
    private ContinueKey goOn = null!;
    private StoryLineConfig row = new();
    private TutorialEffectConfig? effect;
    private double settledAt,
        insistedAt = double.NegativeInfinity,
        lookedAt = double.NegativeInfinity;
    private Area? arrangedFor;
    private Vector2 fingerPlace,
        tipPlace;

    /// <summary>The tip's plate with its text in one line, and in two.</summary>
    private Vector2 oneLine,
        twoLines;

    public override ScreenLayer Layer => ScreenLayer.Tutorial;

    /// <summary>What is left clear, in the window's units.</summary>
    public Area Hole => dark.Hole;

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

    protected override bool IsHeldByStory => !AsksToGoBack && base.IsHeldByStory;

    private bool AsksToGoBack => target.OrNone()?.Object.Name == TopBar.BackButton;

    /// <param name="targetCol">None darkens everything.</param>
    public void Show(TouchArea? targetCol, StoryLineConfig step)
    {
        (target, row) = (targetCol, step);
        effect = ConfigManager.instance.configTutorialEffect.GetConfigByStoryID(step.idControl);
        Open();
    }

    /// <summary>The player tries something else: the tip swells for a moment.</summary>
    public void Insist()
    {
        insistedAt = Clock.RealTime;
        MainUIEvent.Instance?.hint.Insist();
    }

    public override void Refresh()
    {
        bool isDark = TutorialManager.instance.CheckTutoOnMap();
        dark.Show(isDark);
        goOn.On = isDark;
        ShowTipInfo();
        tutoEff.Object.Active = effect is { effWidth: > 0f };
        arrangedFor = null;
        settledAt = Clock.RealTime + Settles;
        Follow();
    }

    protected override void Build()
    {
        dark = new Cutout(Object);
        goOn = Object.Add<ContinueKey>(key => key.Target = () => target.OrNone()?.Object);
        tutoEff = new SceneObject("Outline", Object).Add<SplineRenderer>(line => line.Color = Palette.Bone);
        bgTip = Object.AddPlate("Tip", "card.selected", new Area(0f, 0f, WidestTip, TipLine));
        lbTip = bgTip.Object.AddLabel(
            "Text",
            "",
            TypeScale.Strong with
            {
                Size = 17f,
            },
            new Area(0f, 0f, WidestTip, TipLine),
            align: TextAlign.Centre
        );
        spImage = Object.AddSprite("Finger", TutorialSprites.Finger, new Area(0f, 0f, FingerSize, FingerSize));
    }

    /// <summary>The back key does what the back button would. A battle can be paused at any time.</summary>
    protected override void OnBack()
    {
        if (AsksToGoBack)
        {
            target!.Object.Send("OnClick");
        }
        else
        {
            VSystem.instance.PauseRunningBattle();
        }
    }

    protected override void Closed() => MainUIEvent.Instance?.Teach("");

    /// <summary>Dialogs pop in, lists scroll and the window changes, so the hole is cut anew in every frame.</summary>
    protected override void LateStep() => Follow();

    /// <summary>As a target it leaves nothing to point at.</summary>
    private static bool IsWholeView(Area hole) => hole.Height > Display.Size.Y / 2f;

    /// <summary>In a battle the tip stands where all hints do: around the control there are the gun and whoever comes.</summary>
    private void ShowTipInfo()
    {
        slim = 0f;
        string tip = row.stringTipId == -1 ? "" : VUtil.GetString(row.stringTipId);
        bool isInBattle = !TutorialManager.instance.CheckTutoOnMap();
        MainUIEvent.Instance?.Teach(isInBattle ? tip : "");
        bgTip.Object.Active = tip != "" && !isInBattle;
        if (!bgTip.Object.Active)
        {
            return;
        }

        lbTip.Text = tip;
        twoLines = BreakTip(true);
        float height = lbTip.TextHeight;
        oneLine = BreakTip(false);
        if (height < 1.5f * lbTip.TextHeight)
        {
            twoLines = oneLine; // One word.
        }
    }

    /// <summary>The plate's new size.</summary>
    private Vector2 BreakTip(bool breaks)
    {
        float line = MathF.Ceiling(Label.WidthOf(lbTip.Text, lbTip.Style)) + 1f;
        lbTip.MaxLines = breaks ? 2 : 1;
        float height = (breaks ? TwoTipLines : TipLine) - slim;
        lbTip.Size = new Vector2(breaks ? line * BrokenShare : MathF.Min(line, WidestTip), height);
        return bgTip.Size = new Vector2((breaks ? MathF.Ceiling(lbTip.TextWidth) : lbTip.Width) + TipMargin, height);
    }

    private void Follow()
    {
        Area hole = target.Exists() ? Cutout.BoundsOf(target) : default;
        dark.Cut(hole, target.Exists() ? Cutout.QuestionOf(target) : hole);
        if (hole != arrangedFor || Clock.RealTime < settledAt || Clock.RealTime - lookedAt > LookAround)
        {
            Arrange(hole);
        }

        spImage.Object.Active = target.Exists() && !IsWholeView(hole);
        Vector2 point = Vector2.Clamp(fingerPlace, new Vector2(hole.Left, hole.Bottom), new Vector2(hole.Right, hole.Top)),
            towards = fingerPlace - point;
        float tap = TapDepth * (0.5f + 0.5f * MathF.Sin((float)Clock.RealTime * 6f));
        Cutout.PointAt(spImage.Object, point, towards == Vector2.Zero ? towards : towards + Vector2.Normalize(towards) * tap);

        float swell = 1f + TipSwells * Math.Max(0f, 1f - (float)(Clock.RealTime - insistedAt) / TipSettles);
        Vector2 limit = (Display.Size - bgTip.Size * swell) / 2f - new Vector2(Metrics.Gap);
        bgTip.Object.LocalScale = new Vector3(swell);
        bgTip.Object.LocalPosition = new Vector3(Vector2.Clamp(tipPlace, -limit, limit), 0f);
        if (effect is { effWidth: > 0f } line)
        {
            ShowEffectLine(line, hole);
        }
    }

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
    /// Beside the control, whatever stands there: anywhere else it would point at something else. Where no side is free, it
    /// covers as little as it can.
    /// </summary>
    private Vector2 PlaceFinger(Area hole)
    {
        var middle = new Vector2(hole.X, hole.Y);
        foreach (Vector2 wanted in (ReadOnlySpan<Vector2>)[middle + Cutout.DirectionOf(row.sideFinger) * FingerSize, middle])
        {
            Vector2 free = FreePlace.Nearest(wanted, fingerRoom, Display.Whole, texts);
            if (CoveredBy(free) < 1f && FingerAt(free).DistanceTo(hole) <= FingerReach)
            {
                return free;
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
            (List<Area> taken, bool isTight) in (ReadOnlySpan<(List<Area>, bool)>)
                [(controls, false), (texts, false), ([.. texts, .. Alternatives], true)]
        )
        {
            (avoided, air, slim) = (taken, isTight ? 0f : Air, isTight ? Slims : 0f);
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
        BreakTip(false);
        tipPlace = LeastCovering(hole);
        avoided = [hole, FingerAt(fingerPlace)];
    }

    /// <summary>Of the places at the control or the hand, the one that hides least; nothing of the choice, if that can be.</summary>
    private Vector2 LeastCovering(Area hole)
    {
        Area question = Cutout.QuestionOf(target!),
            finger = FingerAt(fingerPlace),
            outlined = hole.Inset(-Outline);
        List<Area> kept = [outlined, finger];
        Vector2[] beside = [.. Beside(outlined, bgTip.Size), .. Beside(finger, bgTip.Size)];
        foreach (
            List<Area> taken in (ReadOnlySpan<List<Area>>)
                [
                    [.. kept, .. Alternatives],
                    kept,
                ]
        )
        {
            Vector2[] free =
            [
                .. beside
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

    private void ShowEffectLine(TutorialEffectConfig line, Area hole)
    {
        var size = new Vector3(
            line.effSizeX > 0 ? line.effSizeX : hole.Width + line.effWidth,
            1f,
            line.effizeY > 0 ? line.effizeY : hole.Height + line.effWidth
        );
        int points = line.effType == 0 ? Corners : OvalPoints;
        tutoEff.Object.LocalPosition = new Vector3(hole.X + line.effPosX, hole.Y + line.effPosY, 0f);
        tutoEff.width = line.effWidth;
        if (size != tutoEff.size || points != tutoEff.step)
        {
            tutoEff.step = points;
            tutoEff.Reset(size);
        }
    }
}
