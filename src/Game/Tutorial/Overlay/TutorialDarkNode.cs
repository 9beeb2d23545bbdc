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
        FingerReach = 6f,
        TapDepth = 3f,
        WidestTip = 270f,
        TipLine = 36f,
        TwoTipLines = 60f,
        TipMargin = 30f;

    /// <summary>Share of its size, and seconds.</summary>
    private const float TipSwells = 0.3f,
        TipSettles = 0.45f;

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
    private double insistedAt = double.NegativeInfinity;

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

    /// <summary>The player tries something else: tip and hand swell for a moment.</summary>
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
        Follow();
    }

    protected override void Build()
    {
        dark = new Cutout(Object, Insist);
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
        lbTip.MaxLines = 2;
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
        string tip = row.stringTipId == -1 ? "" : VUtil.GetString(row.stringTipId);
        bool isInBattle = !TutorialManager.instance.CheckTutoOnMap();
        MainUIEvent.Instance?.Teach(isInBattle ? tip : "");
        bgTip.Object.Active = tip != "" && !isInBattle;
        lbTip.Text = tip;
        float line = MathF.Ceiling(Label.WidthOf(tip, lbTip.Style)) + 1f;
        lbTip.Size = new Vector2(MathF.Min(line, WidestTip), line > WidestTip ? TwoTipLines : TipLine);
        bgTip.Size = new Vector2(MathF.Ceiling(lbTip.TextWidth) + TipMargin, lbTip.Height);
    }

    /// <summary>Hand and tip stand beside the control, as the step's rows say, and within the window.</summary>
    private void Follow()
    {
        Area hole = target.Exists() ? Cutout.BoundsOf(target) : default;
        dark.Cut(hole);
        var middle = new Vector2(hole.X, hole.Y);
        float tap = TapDepth * (0.5f + 0.5f * MathF.Sin((float)Clock.RealTime * 6f));
        spImage.Object.Active = target.Exists() && !IsWholeView(hole);
        Vector2 away = (new Vector2(hole.Width, hole.Height) + spImage.Size) / 2f - new Vector2(FingerReach - tap),
            hand = Within(middle + Cutout.DirectionOf(row.sideFinger) * away, spImage.Size);
        Cutout.PointAt(spImage.Object, middle, hand - middle);

        float swell = 1f + TipSwells * Math.Max(0f, 1f - (float)(Clock.RealTime - insistedAt) / TipSettles);
        var tip = new Vector2(effect?.lbPosX ?? 0f, effect?.lbPosY ?? 0f);
        bgTip.Object.LocalScale = spImage.Object.LocalScale = new Vector3(swell);
        bgTip.Object.LocalPosition = new Vector3(Within(middle + tip, bgTip.Size * swell), 0f);
        if (effect is { effWidth: > 0f } line)
        {
            ShowEffectLine(line, hole);
        }
    }

    private static Vector2 Within(Vector2 place, Vector2 size)
    {
        Vector2 most = (Display.Size - size) / 2f - new Vector2(Metrics.Hair);
        return Vector2.Clamp(place, -most, most);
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
