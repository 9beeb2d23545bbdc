/*
 * Shows one line of talk at a time and reports clicks without deciding what they mean. Build
 * creates the parts once; each Show places them, opens the panel if it is closed and starts the
 * typing. Step then watches the typing and brings up the prompt when it stops. Whoever listens to
 * Clicked chooses whether to finish the line, go on or close.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Tutorial.TutorialManager;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Tutorial;

/// <summary>Lucy's talk panel: her picture and a line that types itself. A click anywhere, Enter or Space answers it.</summary>
[Template("Prefab/UI/Tutorial/NPCGirl")]
public sealed class NPCGirl : GameScreen
{
    private const int NameText = 200390,
        FirstShotgun = 9;
    private const float BoxWidth = 760f,
        BoxHeight = 148f,
        ShadeHeight = 300f,
        PortraitSize = 176f;

    /// <summary>
    /// Build fills these fields. Show uses the shade and the box before it calls Open, so Build
    /// must have run by then.
    /// </summary>
    private SceneObject btnSkip = null!,
        prompt = null!;
    private Sprite content = null!,
        shade = null!;

    /// <summary>
    /// Raised while the line is still typing too, so a listener has to tell the two cases apart
    /// itself.
    /// </summary>
    public event Action? Clicked;

    public TweenTextMatrix tweenTextMatrix { get; private set; } = null!;

    public override ScreenLayer Layer => ScreenLayer.Tutorial;

    /// <param name="line">A text id.</param>
    /// <param name="isAbove">At the upper edge, because the line speaks of something at the lower one.</param>
    public void Show(int line, bool isAbove = false)
    {
        Area room = Object.Room();
        shade.SpriteName = isAbove ? "fade" : "fade.up";
        shade.Rect = isAbove ? room.TopPart(ShadeHeight) : room.BottomPart(ShadeHeight);
        // The portrait is 176 high and the box 148, so it stands out 28 above the box. At the
        // upper edge the box moves down by that much to keep the head inside the window.
        content.Rect = (
            isAbove
                ? room.WithoutTop(Metrics.Margin + PortraitSize - BoxHeight).TopPart(BoxHeight)
                : room.WithoutBottom(Metrics.Margin).BottomPart(BoxHeight)
        ).Centre(BoxWidth, BoxHeight);
        // A further line on an open panel only changes place and text, without popping in again.
        if (!IsOpen)
        {
            Open();
            content.Object.PopIn();
        }

        tweenTextMatrix.Type(VUtil.GetString(line));
        // Hidden here at once; Step brings it back when the typing is over.
        prompt.Active = false;
        CheckShowBtnSkip();
    }

    /// <summary>For developers: ends every story, with the two guns that they would have led to.</summary>
    public void SkipTutorial()
    {
        TutorialManager stories = TutorialManager.instance;
        VSystem game = VSystem.instance;
        // Set before the node ends, so that whatever End sets off already finds the flag.
        stories.isSkipTutorial = true;
        stories.GetCurNodeActive()?.End(true);
        // The first gun is put into its slot and unlocked; the second is only unlocked.
        game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = GUNID.MP5;
        game.UnlockGunByEvent(GUNID.MP5);
        game.UnlockGunByEvent(FirstShotgun);
        stories.SkipTutorial();
        Close();
    }

    protected override void Build()
    {
        shade = Object.AddShade("Shade", Object.Room().BottomPart(ShadeHeight), 0.9f, fromBottom: true);
        SceneObject cover = Object.AddCover("Cover", 0.2f).Object;
        // The lambda reads the event at each click, so listeners added after Build are heard, and
        // a click with none does nothing.
        cover.Get<TouchArea>()!.Clicked += () => Clicked?.Invoke();
        cover.Add<ContinueKey>();
        content = Object.AddPlate("Content", "panel", Object.Room().Centre(BoxWidth, BoxHeight));
        SceneObject talk = content.Object;
        Area box = talk.Room();
        talk.AddFill("Rim", box.TopPart(3f), Palette.Sea);
        talk.AddSprite(
            "NPCGirlBG",
            TutorialSprites.Lucy,
            box.LeftPart(PortraitSize).BottomPart(PortraitSize).Move(Metrics.Small, 1f)
        );

        Area column = box.WithoutLeft(PortraitSize + Metrics.Small).Inset(Metrics.Inset, Metrics.Gap);
        talk.AddLabel("Name", VUtil.GetString(NameText), TypeScale.Button, column.TopPart(24f), Palette.Sea);
        // Taking 28 off the top clears the name's 24 with 4 to spare, and 18 off the bottom clears
        // the prompt's 16 with 2.
        tweenTextMatrix = talk.AddText(
                "Text",
                "",
                column.WithoutTop(28f).WithoutBottom(18f),
                Palette.Bone,
                TypeScale.Body with
                {
                    Size = 17f,
                }
            )
            .Object.Add<TweenTextMatrix>(typing => typing.numTextEff = 0);
        prompt = talk.AddLabel(
            "Prompt",
            Say("Click, or press Enter or Space"),
            TypeScale.Caption,
            column.BottomPart(16f),
            Palette.Signal,
            TextAlign.Right
        ).Object;
        btnSkip = Object
            .AddButton(
                "BtnSkip",
                Say("Skip"),
                Object.Room().Inset(Metrics.Margin).TopPart(Metrics.TouchSize).RightPart(140f),
                SkipTutorial
            )
            .Object;
    }

    /// <summary>A battle can be paused at any time.</summary>
    protected override void OnBack() => VSystem.instance.PauseRunningBattle();

    /// <summary>
    /// Polled, so it also follows typing that a click has cut short.
    /// </summary>
    protected override void Step() => prompt.Active = !tweenTextMatrix.IsPlaying;

    /// <summary>
    /// Runs with each Show only, so a change of the cheat flag or the story step appears with the
    /// next line.
    /// </summary>
    private void CheckShowBtnSkip() =>
        btnSkip.Active =
            VSystem.instance.isUseCheat
            && TutorialManager.instance.IsTutorialPlay(STORIES.FIRSTSTORY, SPECSTEP.NPCTALK_SKIP_TUTORIAL);
}
