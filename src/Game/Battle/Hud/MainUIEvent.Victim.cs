/*
 * Shows the protected person's health while Battle.victims yields one, and hides the panel
 * otherwise. StepVictim composes the name and the warning only when the person or the safe state
 * changes; health, colours and the choice between name and warning are renewed in each frame.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Battle.Hud;

/// <summary>The health of whoever must be protected, for as long as the battle lasts.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Longer than the pause between two blows of one zombie, so that the warning does not flicker.</summary>
    private const float VictimWarningSeconds = 3.5f;

    internal SceneObject victimPanel = null!;
    internal Meter victimHP = null!;
    internal Label lbVictimName = null!,
        lbVictimHP = null!,
        lbVictimWarning = null!;

    /// <summary>
    /// What the labels were last written for. It outlasts a hidden panel, so the same victim in the
    /// same state needs no new text.
    /// </summary>
    private (Victim Who, bool IsSafe)? shownVictim;

    private void StepVictim()
    {
        Victim? victim = Battle.victims.OrNone();
        victimPanel.Active = victim != null;
        if (victim == null)
        {
            return;
        }

        // At the last point of health, with the tutorial keeping her alive, the warning asks for
        // help instead of reporting an attack.
        bool isSafe = victim.CurHP <= 1 && TutorialManager.instance.IsImmortal(isPlayer: false);
        if (shownVictim != (victim, isSafe))
        {
            shownVictim = (victim, isSafe);
            lbVictimName.Text = victim.DisplayName;
            lbVictimWarning.Text = string.Format(
                CultureInfo.InvariantCulture,
                isSafe ? Ui.UiScreen.Say("{0} holds on. Help her!") : Ui.UiScreen.Say("{0} is under attack!"),
                victim.DisplayName
            );
        }

        // Hurt at 10 seconds, she has the warning in place of her name until 13.5; a further blow
        // starts the time anew.
        bool isAttacked = Clock.Time < victim.LastHurtAt + VictimWarningSeconds;
        lbVictimWarning.Object.Active = isAttacked;
        lbVictimName.Object.Active = !isAttacked;
        lbVictimHP.Text = Number(Math.Max(0, victim.CurHP));
        victimHP.Value = Math.Max(0f, victim.GetPercentHPRemain());
        victimHP.Color = lbVictimHP.Color = isAttacked ? Palette.Danger : Palette.Sea;
    }
}
