using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// A line that explains something when it first matters: once, for a few seconds. It stands over the player's health, or beside the
/// boss's when it speaks of that. One is there at a time. What the story says goes first, and so does the line just above it that says
/// what the player cannot do.
/// </summary>
public sealed partial class MainUIEvent
{
    private const float HintSeconds = 7f;

    internal HintPlate hint = null!,
        bossHint = null!;

    private HintPlate? said;
    private double hintEnds;
    private string lesson = "",
        subject = "";

    private static bool IsBeginner => TutorialManager.instance.IsImmortal(isPlayer: true);

    /// <summary>The player does what the hint says.</summary>
    private bool IsObeyed => (subject == "hint_scope" && Gun.isZoomCam) || (subject == "hint_rage" && !goPow.Active);

    /// <summary>What the story asks of the player, until he has done it; nothing when it asks nothing.</summary>
    public void Teach(string text)
    {
        lesson = text;
        if (text != "")
        {
            hintEnds = Clock.Time;
            hint.Write(text);
        }
    }

    /// <summary>An arrow of the radar can be seen. Before the first kill, the story has the word.</summary>
    internal void ExplainArrows()
    {
        if (IsBeginner && Battle.currentZombieDestroyed > 0)
        {
            Explain("hint_arrows", UiScreen.Say("Arrows point to zombies out of your sight. The red ones are near."));
        }
    }

    /// <summary>In the first region, as they fly in.</summary>
    internal void ExplainTokens()
    {
        if (System.regionManager.curActiveRegion == 1)
        {
            Explain("hint_tokens", UiScreen.Say("These tokens count for the battle pass."));
        }
    }

    private void StepHints()
    {
        hintEnds = IsObeyed ? Clock.Time : hintEnds;
        bool isSaying = Clock.Time < hintEnds;
        hint.Object.Active =
            (lesson != "" || (isSaying && said == hint)) && GuiManager.instance.Existing<NotifyLine>() is not { IsOpen: true };
        bossHint.Object.Active = isSaying && said == bossHint && boss.Active;
    }

    /// <summary>In the first sniper mission.</summary>
    private void ExplainScope()
    {
        if (
            !Gun.isZoomCam
            && Gun.IsSniperGun()
            && System is { missiontype: MissionType.Sniper, userData.CurMissionSniper: 1 }
            && Battle.currZombieActive > 0
        )
        {
            Explain("hint_scope", UiScreen.Say("Press the right mouse button to look through the scope."));
        }
    }

    /// <summary>In the first region, from the first shot that the boss's armour takes.</summary>
    private void ExplainArmour(ZombieBase boss)
    {
        if (System.regionManager.curActiveRegion == 1 && boss.protector?.getHpPercent() < 1f)
        {
            Explain("hint_armour", UiScreen.Say("The thin bar is armour. It grows back."), bossHint);
        }
    }

    /// <summary>Up to the region that brings it.</summary>
    private void ExplainRage()
    {
        if (System.regionManager.curActiveRegion <= 2)
        {
            Explain("hint_rage", UiScreen.Say("Your rage is full. Press Space, and they hardly move for 5 seconds."));
        }
    }

    private void ExplainSafety()
    {
        if (IsBeginner)
        {
            Explain("hint_safety", UiScreen.Say("You cannot die in your first missions."));
        }
    }

    /// <param name="subject">Under this name the preferences keep that it was said.</param>
    private void Explain(string subject, string text, HintPlate? plate = null)
    {
        if (Clock.Time >= hintEnds && lesson == "" && Preferences.GetInt(subject) == 0)
        {
            Preferences.SetInt(subject, 1);
            this.subject = subject;
            hintEnds = Clock.Time + HintSeconds;
            said = plate ?? hint;
            said.Write(text);
        }
    }
}
