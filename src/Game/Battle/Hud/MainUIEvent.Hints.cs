using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// A line that explains something in the first battles, when it first matters. It stands over the player's health, or beside the
/// boss's when it speaks of that.
/// </summary>
public sealed partial class MainUIEvent
{
    private const float HintSeconds = 7f,
        HintRests = 60f;
    private const int BattlesExplained = 2;

    internal HintPlate hint = null!,
        bossHint = null!;

    private readonly Dictionary<string, double> hintsSaid = [];
    private readonly HashSet<string> explained = [];
    private HintPlate? said;
    private double hintEnds;
    private bool hasUsedScope;

    private static string ScopeHint => Ui.UiScreen.Say("Press the right mouse button to look through the scope.");

    private static string RageHint => Ui.UiScreen.Say("Your rage is full. Press Space, and they hardly move for 5 seconds.");

    private static bool IsBeginner => TutorialManager.instance.IsImmortal(isPlayer: true);

    /// <summary>An arrow of the radar can be seen. Before the first kill, the story has the word.</summary>
    internal void ExplainArrows()
    {
        if (IsBeginner && Battle.currentZombieDestroyed > 0)
        {
            Explain("arrows", Ui.UiScreen.Say("Arrows point to zombies out of your sight. The red ones are near."));
        }
    }

    /// <summary>In the first sniper mission, until the player has found the scope by himself.</summary>
    private void ExplainScope()
    {
        if (Gun.isZoomCam && !hasUsedScope)
        {
            hasUsedScope = true;
            EndHint(ScopeHint);
        }

        if (
            !hasUsedScope
            && Gun.IsSniperGun()
            && System is { missiontype: MissionType.Sniper, userData.CurMissionSniper: 1 }
            && Battle.currZombieActive > 0
        )
        {
            Hint(ScopeHint);
        }
    }

    /// <summary>In the first region, from the first shot that the boss's armour takes.</summary>
    private void ExplainArmour(ZombieBase boss)
    {
        if (System.regionManager.curActiveRegion == 1 && boss.protector?.getHpPercent() < 1f)
        {
            Explain("armour", Ui.UiScreen.Say("The thin bar is his armour. It grows back."), bossHint);
        }
    }

    /// <summary>Up to the region that brings it.</summary>
    private void ExplainRage()
    {
        if (System.regionManager.curActiveRegion <= 2)
        {
            Explain("rage", RageHint);
        }
    }

    /// <summary>In the first region, as they fly in.</summary>
    internal void ExplainTokens()
    {
        if (System.regionManager.curActiveRegion == 1)
        {
            Explain("tokens", Ui.UiScreen.Say("These tokens count for the battle pass."));
        }
    }

    /// <summary>Once a battle, and in no more than two battles: by then it has been read.</summary>
    private void Explain(string subject, string text, HintPlate? plate = null)
    {
        if (Clock.Time < hintEnds || !explained.Add(subject))
        {
            return;
        }

        string key = $"hint_{subject}";
        int battles = Preferences.GetInt(key);
        if (battles < BattlesExplained)
        {
            Preferences.SetInt(key, battles + 1);
            Hint(text, plate);
        }
    }

    /// <summary>The player has done what it says.</summary>
    private void EndHint(string text)
    {
        if (said?.Text == text)
        {
            hintEnds = Math.Min(hintEnds, Clock.Time);
        }
    }

    /// <summary>Goes by itself. The same one does not come back for a minute.</summary>
    private void Hint(string text, HintPlate? plate = null)
    {
        double now = Clock.Time;
        if (now >= hintEnds && now >= hintsSaid.GetValueOrDefault(text, double.NegativeInfinity) + HintRests)
        {
            hintsSaid[text] = now;
            hintEnds = now + HintSeconds;
            said = plate ?? hint;
            said.Write(text);
        }
    }
}
