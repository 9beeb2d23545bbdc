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
public sealed partial class TutorialDarkNode : GameScreen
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

    /// <summary>Seconds between two looks at whether something new stands where the hint does.</summary>
    private const double LookAround = 0.25;

    /// <summary>Seconds in which the talk before it still goes away, and leaves better places.</summary>
    private const double Settles = 0.3;

    private const int OvalPoints = 40,
        Corners = 4;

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

    public override ScreenLayer Layer => ScreenLayer.Tutorial;

    /// <summary>What is left clear, in the window's units.</summary>
    public Area Hole => dark.Hole;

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
