/*
 * Leads a newcomer through firing, hiding and running with one line of text. Build makes the panel
 * hidden, and Follow must be called with the player's own fighter to move the lesson on: it notes
 * what he has done, picks the line for the first thing still missing and decides whether the panel
 * is seen. WhyNotRun supplies the line when no cover is being looked at.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Hud;

/// <summary>In a player's first match: how to fire, to hide and to run. One thing at a time, until he has done it.</summary>
internal sealed class MatchLesson : Component
{
    private static readonly TextStyle words = new(FontWeight.Bold, 18f, LineHeight: 1.2f);

    private Label line = null!;
    private bool hasFired,
        hasHidden,
        hasRun;

    /// <summary>
    /// Holds only while both level and experience have their starting values; a missing instance
    /// gives false too.
    /// </summary>
    private static bool IsFirstMatch =>
        VSystem.instance
            is { isGameStarted: true, level_pvp: DataPlayerDefault.Default_Level_PvP, XP_pvp: DataPlayerDefault.Default_XP_PvP };

    public static MatchLesson Build(SceneObject parent)
    {
        Panel plate = parent.AddPanel("MatchLesson", NoticePlaces.Lesson(parent.Room()));
        plate.Object.AddFill("Ground", plate.LocalRect, Palette.Ink, 0.78f);
        Label line = plate.Object.AddLabel(
            "Words",
            "",
            words,
            plate.LocalRect.Inset(Metrics.Gap, 0f),
            Palette.Signal,
            TextAlign.Centre
        );
        line.MaxLines = 2;
        plate.Object.Active = false;
        return plate.Object.Add<MatchLesson>(lesson => lesson.line = line);
    }

    public static string WhyNotRun(BattlePlayer own) =>
        own.HasFreeCover
            ? Say("Look around for a running man. He marks free cover.")
            : Say("All cover near you is taken. Wait a moment.");

    public void Follow(BattlePlayer own)
    {
        if (!IsFirstMatch)
        {
            return;
        }

        int state = own.sm.cur_state;
        // Each flag stays set once its state has been seen, since the state itself soon passes.
        hasFired |= state == BattlePlayer.STATE_SHOOT;
        // Hiding counts only after a shot, whereas a run counts at any time. Who runs first, then
        // fires and hides, is done without ever reading the line about running.
        hasHidden |= hasFired && state == BattlePlayer.STATE_HIDE;
        hasRun |= state == BattlePlayer.STATE_RUN;
        line.Text =
            !hasFired ? Say("All against all. Hold the left mouse button to fire.")
            : !hasHidden ? Say("Let go of the button to hide behind your cover.")
            : own.lookingObs != null ? Say("Press {F} to run to the cover marked {F}.")
            : WhyNotRun(own);
        // Asked after the new text is set, so that the same sentence does not stand on the screen
        // twice. Without a NotifyLine the answer is false.
        bool isToldAnyway = GuiManager.instance.Existing<NotifyLine>()?.Says(line.Text) == true;
        Object.Active = !(hasHidden && hasRun) && !isToldAnyway;
    }
}
