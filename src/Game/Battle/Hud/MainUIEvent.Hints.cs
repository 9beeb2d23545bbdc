using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Hud;

/// <summary>A line over the health that explains something in the first battles, when it first matters.</summary>
public sealed partial class MainUIEvent
{
    private const float HintSeconds = 7f,
        HintRests = 60f;

    internal Label lbHint = null!;

    private readonly Dictionary<string, double> hintsSaid = [];
    private double hintEnds;
    private bool hasExplainedArrows,
        hasExplainedArmour,
        hasExplainedRage,
        hasExplainedTokens,
        hasUsedScope;

    private static bool IsBeginner => TutorialManager.instance.IsImmortal(isPlayer: true);

    /// <summary>An arrow of the radar can be seen. Before the first kill, the story has the word.</summary>
    internal void ExplainArrows()
    {
        if (!hasExplainedArrows && IsBeginner && Clock.Time >= hintEnds && Battle.currentZombieDestroyed > 0)
        {
            hasExplainedArrows = true;
            Hint(Ui.UiScreen.Say("Arrows point to zombies out of your sight. The red ones are near."));
        }
    }

    /// <summary>In the first sniper mission, until the player has found the scope by himself.</summary>
    private void ExplainScope()
    {
        hasUsedScope |= Gun.isZoomCam;
        if (
            !hasUsedScope
            && Gun.IsSniperGun()
            && System is { missiontype: MissionType.Sniper, userData.CurMissionSniper: 1 }
            && Battle.currZombieActive > 0
        )
        {
            Hint(Ui.UiScreen.Say("Press the right mouse button to look through the scope."));
        }
    }

    /// <summary>In the first region, from the first shot that the boss's armour takes.</summary>
    private void ExplainArmour(ZombieBase boss)
    {
        if (!hasExplainedArmour && System.regionManager.curActiveRegion == 1 && boss.protector?.getHpPercent() < 1f)
        {
            hasExplainedArmour = true;
            Hint(Ui.UiScreen.Say("The thin bar is his armour. It grows back."));
        }
    }

    /// <summary>In the region that brings it, once a battle.</summary>
    private void ExplainRage()
    {
        if (!hasExplainedRage && Clock.Time >= hintEnds && System.regionManager.curActiveRegion <= 2)
        {
            hasExplainedRage = true;
            Hint(Ui.UiScreen.Say("Your rage is full. Press Space, and they hardly move for 5 seconds."));
        }
    }

    /// <summary>In the first region, when the first one of a battle flies in.</summary>
    internal void ExplainTokens()
    {
        if (!hasExplainedTokens && Clock.Time >= hintEnds && System.regionManager.curActiveRegion == 1)
        {
            hasExplainedTokens = true;
            Hint(Ui.UiScreen.Say("These tokens count for the battle pass."));
        }
    }

    /// <summary>Goes by itself. The same one does not come back for a minute.</summary>
    private void Hint(string text)
    {
        double now = Clock.Time;
        if (now >= hintEnds && now >= hintsSaid.GetValueOrDefault(text, double.NegativeInfinity) + HintRests)
        {
            hintsSaid[text] = now;
            hintEnds = now + HintSeconds;
            lbHint.Text = text;
        }
    }
}
