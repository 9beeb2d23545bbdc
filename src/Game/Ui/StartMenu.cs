/*
 * Lays out the start menu in Build and ties its buttons to VSystem and the settings screen. Build
 * also makes the status label that ShowChecking and ShowButtons switch, so it must run before
 * either of them. Step uses the moments when the pointer rests to let the renderer compile.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>The first screen: the title over the harbour, and a short column of buttons.</summary>
[Template("Prefab/UI/StartMenu")]
public sealed class StartMenu : GameScreen
{
    /// <summary>Seconds without a movement of the pointer, after which a frame may take longer.</summary>
    private const double Rest = 0.3;

    private Label checkingStatus = null!;
    /// <summary>
    /// Real time of the last movement. It starts at 0, so a pointer that has not moved yet counts
    /// as resting once the clock is past 0.3.
    /// </summary>
    private double moved;

    public override ScreenLayer Layer => ScreenLayer.Base;

    /// <summary>Tells the player that the game is looking something up. It goes when the buttons change.</summary>
    public void ShowChecking() => checkingStatus.Object.Active = true;

    public void ShowButtons(bool areShown)
    {
        // Hidden for either value of areShown, so the check is over even when the buttons go away.
        checkingStatus.Object.Active = false;
        // Children without a Button, such as the pictures and the title's line, keep their state.
        foreach (SceneObject button in Object.Children.Where(child => child.Get<Button>() != null))
        {
            button.Active = areShown;
        }
    }

    protected override void Step()
    {
        if (Pointer.Movement != default)
        {
            moved = Clock.RealTime;
        }
        else if (Clock.RealTime - moved > Rest)
        {
            // One call a frame while the rest lasts: after a movement at 10.0 s the calls begin
            // past 10.3 s and stop at the next movement.
            Renderer.CompileNext();
        }
    }

    protected override void Build()
    {
        Object.Add<HarbourSound>();
        Area room = Object.Room();
        Object.AddPicture("Harbour", room, Backdrops.Harbour);

        Area column = room.WithoutLeft(64f).WithoutTop(78f).LeftPart(660f);
        Object.AddPicture("Title", StencilTitle.Around(column.TopPart(84f)), Backdrops.Title);
        Object.AddFill("Line", column.WithoutTop(102f).TopPart(3f).LeftPart(44f), Palette.Signal);
        Object
            .AddLabel(
                "Place",
                Say("Harbour district · Day 212 of the quarantine"),
                TypeScale.Caption,
                column.WithoutTop(94f).TopPart(20f).WithoutLeft(58f),
                Palette.Ash
            )
            .Backing = TextBacking.Outline;

        // The click handlers below are bound to this instance, so VSystem must exist before Build
        // runs.
        VSystem system = VSystem.instance;
        Area buttons = column.WithoutTop(158f).LeftPart(264f);
        Object.AddButton("BtnPlay", Say("Play"), buttons.TopPart(60f), system.SuperMenuPlay, ButtonKind.Primary);
        Area[] rest = buttons.WithoutTop(60f + Metrics.Gap).TopPart(3f * 48f + 2f * Metrics.Small).Rows(3, Metrics.Small);
        Object.AddButton("BtnSettings", Say("Settings"), rest[0], OpenSettings);
        var language = Languages.Of(system.userData.langUse);
        Button picker = Object.AddButton("BtnLanguage", language.Name, rest[1], system.ChooseLangClick);
        picker.Face!.AddSprite(
            "Flag",
            Languages.FlagOf(language.Id),
            picker.Face!.Room().LeftPart(54f).Centre(Flags.Width, Flags.Height)
        );
        // Moves the caption in by 48 units at the sides, which makes room for the flag on the
        // left.
        picker.Part<Label>("Face/Label").Rect = picker.Face!.Room().Inset(48f, 0f);
        Object.AddButton("BtnLeave", Say("Leave game"), rest[2], system.AskToExitGame);
        // Sits one row height below the last button, so it can show together with the buttons.
        checkingStatus = Object.AddLabel(
            "CheckingStatus",
            Say("Checking Status"),
            TypeScale.Strong,
            rest[2].Move(0f, -48f),
            Palette.Signal
        );
        checkingStatus.Backing = TextBacking.Outline;
        checkingStatus.Object.Active = false;

        Object
            .AddLabel(
                "Version",
                $"{Say("Version: ")}{VersionInfo.VersionString}",
                TypeScale.Caption,
                room.BottomPart(46f).Inset(64f, 0f),
                Palette.Ash
            )
            .Backing = TextBacking.Outline;
    }

    /// <summary>
    /// Looks up GuiManager at the click, so Build does not need it.
    /// </summary>
    private static void OpenSettings() => GuiManager.instance.Show(GuiManager.instance.optionControllerController);
}
