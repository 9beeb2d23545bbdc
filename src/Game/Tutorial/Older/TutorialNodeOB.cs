/*
 * Draws what a TutorialNode needs on screen and passes the player's answer back to it. ShowMe
 * takes an overlay from a pool, sets tuto, then calls Show and after it Frame; that order matters,
 * because Show switches the frame off. A click on a sheet or on the button leads to the node's
 * EndShow, which returns the overlay to the pool.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Tutorial;

/// <summary>The step tutorials' overlay: dark sheets, a frame, a tip, a finger and a way on. A hint uses the sheets alone.</summary>
public sealed class TutorialNodeOB : Component
{
    public const string Path = "Prefab/UI/Tutorial/TutorialNodeOB",
        AssistPath = "Prefab/UI/Tutorial/TutorialAssistNodeOB";

    private const float FingerSize = 60f,
        FingerSeconds = 4f;

    /// <summary>The node that it serves.</summary>
    public TutorialNode? tuto;

    private Sprite? spImange;
    /// <summary>
    /// Build fills this, the tip, the label and the button. The hint's template leaves them null,
    /// so Show and Frame must not be called on a hint.
    /// </summary>
    private Sprite over = null!;
    private Label lbTip = null!;

    public Cutout Dark { get; private set; } = null!;

    public Label lbTouchToContinue { get; private set; } = null!;

    public Button btnNext { get; private set; } = null!;

    /// <summary>None once it has hidden itself.</summary>
    public SceneObject? goImange => spImange.OrNone()?.Object;

    /// <summary>Lays everything out around a point of the window.</summary>
    public void Show(TutorialConfig row, Vector2 point)
    {
        lbTip.Text = row.stringTip;
        Vector2 reach = row.step == 12 ? new Vector2(1.2f, 2.4f) : new Vector2(1.5f, 2f);
        // The offset is half the text's size times the reach: "T" with a reach of 2 puts the tip's
        // centre one text height above the point, and step 12 makes that 1.2 heights.
        lbTip.Object.LocalPosition = new Vector3(point + Cutout.DirectionOf(row.sideText) * lbTip.TextSize / 2f * reach, 0f);

        // A pooled overlay may still carry the finger of its last step.
        goImange?.Destroy();
        spImange = Object.AddSprite("Finger", row.image, new Area(0f, 0f, FingerSize, FingerSize));
        spImange.Alpha = row.image == "" ? 0f : 1f;
        // Half of 60 times 2 puts the finger 60 units from the point on each axis that the side
        // names; steps 8 and 9 bring it in to 42.
        Cutout.PointAt(
            spImange.Object,
            point,
            Cutout.DirectionOf(row.sideFinger) * FingerSize / 2f * (row.step is 8 or 9 ? 1.4f : 2f)
        );

        float Along(char low, char high) =>
            row.sideBtnNext.Contains(low, StringComparison.Ordinal) ? -1f
            : row.sideBtnNext.Contains(high, StringComparison.Ordinal) ? 1f
            : 0f;
        // Half of what the window leaves beside the button keeps it flush with the edge: in a
        // window 1280 wide, a button 260 wide is centred at 510 and ends at 640.
        Vector2 corner = new Vector2(Along('L', 'R'), Along('B', 'T')) * (Display.Size - btnNext.Object.Get<Widget>()!.Size) / 2f;
        btnNext.Object.LocalPosition = lbTouchToContinue.Object.LocalPosition = new Vector3(corner, 0f);
        btnNext.Object.LocalScale = Vector3.Zero;
        // Frame switches the frame on; the node's UpdateByTutorial switches the label on after its
        // wait, and only then do sheet clicks count.
        lbTouchToContinue.Object.Active = over.Object.Active = false;
    }

    /// <summary>Opens the sheets, and lets the frame grow from a point to its place.</summary>
    public void Frame(Area hole, Area frame)
    {
        Dark.Cut(hole);
        over.Rect = frame;
        over.Object.Active = true;
        TweenScale grow = Tween.Of<TweenScale>(over.Object);
        (grow.From, grow.To, grow.Duration) = (Vector3.Zero, Vector3.One, 0.3f);
        // Rewound first, so that a reused overlay grows its frame from nothing again.
        grow.ResetToBeginning();
        grow.PlayForward();
    }

    public void NextClick()
    {
        // A living node advances its own tutorial and frees the overlay. Without one, the first
        // game is advanced here and the overlay destroys itself.
        if (tuto.Exists())
        {
            tuto.EndShow();
            return;
        }

        VTutorialManager.AdvanceFirstGame();
        Object.Destroy();
    }

    public void AutoHideFinger()
    {
        // At step 1 the finger stays until the next Show.
        if (VSystem.instance.userData.tutorialStep != 1)
        {
            goImange?.GetOrAdd<DestroyIgnoreTimeScale>().SetupTime(FingerSeconds);
        }
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        TutorialNodeOB overlay = BuildSheets().Get<TutorialNodeOB>()!;
        SceneObject root = overlay.Object;
        overlay.over = root.AddSprite("Over", "glow", default);
        overlay.over.Color = Palette.Signal;
        overlay.lbTip = root.AddLabel("Tip", "", TypeScale.Heading, default, align: TextAlign.Centre);
        (overlay.lbTip.Fit, overlay.lbTip.Backing) = (TextFit.Free, TextBacking.Outline);
        var place = new Area(0f, 0f, 260f, 60f);
        overlay.btnNext = root.AddButton("BtnNext", Say("Continue"), place, overlay.NextClick, ButtonKind.Primary);
        overlay.lbTouchToContinue = root.AddLabel(
            "TouchToContinue",
            Say("Continue"),
            TypeScale.Button,
            place,
            Palette.Signal,
            TextAlign.Centre
        );
        return root;
    }

    [Template(AssistPath)]
    private static SceneObject BuildSheets()
    {
        SceneObject root = UiScreen.New(nameof(TutorialNodeOB));
        root.Get<Panel>()!.SortOrder = (int)ScreenLayer.Tutorial;
        root.Add<TutorialNodeOB>(overlay => overlay.Dark = new Cutout(root, overlay.OnSheetClick));
        return root;
    }

    private void OnSheetClick()
    {
        // A hint has no label. TutorialAssist sets its On to false, so the test stops before it
        // reaches the null.
        if (On && tuto.Exists() && lbTouchToContinue.Object.Active)
        {
            tuto.EndShow();
        }
    }
}
