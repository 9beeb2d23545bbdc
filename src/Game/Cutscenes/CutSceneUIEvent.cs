/*
 * Builds the intro's overlay in code and switches its parts. SetCutSceneDes shows bars, skip
 * button and description together and types the text out; HideCutSceneUI hides them and the fade's
 * sheet. The fade runs by itself: OpenTransparent starts one tween, and its end calls
 * TransparentDone, which starts the way back or switches the sheet off, as isforward tells it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Cutscenes;

/// <summary>What lies over a battle's intro: letterbox bars, the mission's description, a way to skip it, and the fades between shots.</summary>
public sealed class CutSceneUIEvent : Component
{
    private const float BarHeight = 84f,
        TextMargin = 30f,
        FadeSeconds = 1f;
    /// <summary>
    /// A text of 60 characters takes three seconds.
    /// </summary>
    private const int CharactersPerSecond = 20;

    private SceneObject Black = null!,
        Skipbtn = null!;
    private bool isforward;

    public Fill Transparent { get; private set; } = null!;

    public Label Discription { get; private set; } = null!;

    /// <summary>An intro begins.</summary>
    public void SetCutSceneDes(string des)
    {
        ShowParts(true);
        Discription.Text = des;
        Discription.Object.Get<TextTyper>()!.StartTyper(des, CharactersPerSecond);
    }

    /// <summary>To black and back, a second each way.</summary>
    public void StartTransparent()
    {
        if (CutSceneManager.isPlayingCutScene)
        {
            OpenTransparent(forward: true);
        }
    }

    public void HideCutSceneUI()
    {
        Transparent.Object.Active = false;
        ShowParts(false);
    }

    private static void SkipCutScene()
    {
        // A press outside an intro is ignored, so CutSceneDone is called from here only while one
        // plays.
        if (CutSceneManager.isPlayingCutScene)
        {
            CutSceneManager.instance.CutSceneDone();
        }
    }

    [Template("Prefab/UI/CutSceneUI")]
    private static SceneObject Build()
    {
        SceneObject panel = UiScreen.New("CutScenePanel");
        Area room = panel.Room();
        panel.Add<CutSceneUIEvent>(made =>
        {
            made.Transparent = panel.AddFill("Transparent", room, Palette.Ink);
            made.Black = panel.AddGroup("Black", room).Object;
            made.Black.AddFill("Top", room.TopPart(BarHeight), Palette.Ink);
            made.Black.AddFill("Bottom", room.BottomPart(BarHeight), Palette.Ink);
            made.Discription = panel.AddText(
                "Description",
                "",
                room.BottomPart(BarHeight).Inset(TextMargin, Metrics.Inset),
                Palette.Bone,
                TypeScale.Body with
                {
                    Size = 17f,
                }
            );
            // SetCutSceneDes looks this component up without a null check, so it has to be added
            // here.
            made.Discription.Object.Add<TextTyper>();
            made.Skipbtn = panel
                .AddButton(
                    "BtnSkip",
                    Say("Skip"),
                    room.TopPart(BarHeight).WithoutRight(TextMargin).RightPart(140f).Centre(140f, Metrics.TouchSize),
                    SkipCutScene
                )
                .Object;
            // Comes last, because it uses the sheet, bars, button and text assigned above.
            made.HideCutSceneUI();
        });
        return panel;
    }

    private void ShowParts(bool shown) => Black.Active = Skipbtn.Active = Discription.Object.Active = shown;

    private void OpenTransparent(bool forward)
    {
        // Kept for TransparentDone, which runs when the tween ends and gets no argument.
        isforward = forward;
        Transparent.Object.Active = true;
        TweenAlpha tweenalpha = Tween.Of<TweenAlpha>(Transparent.Object);
        (tweenalpha.From, tweenalpha.To) = forward ? (0f, 1f) : (1f, 0f);
        (tweenalpha.Duration, tweenalpha.IsRealTime, tweenalpha.Ended) = (FadeSeconds, false, TransparentDone);
        tweenalpha.ResetToBeginning();
        tweenalpha.PlayForward();
    }

    /// <summary>
    /// Runs at the end of each way. After the first, isforward is true and the fade back starts,
    /// which sets it to false; the second call therefore ends the chain, two seconds after it
    /// began.
    /// </summary>
    private void TransparentDone()
    {
        if (isforward)
        {
            OpenTransparent(forward: false);
        }
        else
        {
            Transparent.Object.Active = false;
        }
    }
}
