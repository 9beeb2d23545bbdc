using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// A line that explains something in the first battles, when it first matters. It stands over the player's health, or beside the
/// boss's when it speaks of that. One is there at a time, and what the story says goes first.
/// </summary>
public sealed partial class MainUIEvent
{
    private const float HintSeconds = 7f,
        HintRests = 60f;
    private const int BattlesExplained = 2;

    /// <summary>What a hint is about; under this name the preferences keep in how many battles it was said.</summary>
    private const string Arrows = "hint_arrows",
        Scope = "hint_scope",
        Armour = "hint_armour",
        Rage = "hint_rage",
        Tokens = "hint_tokens",
        Safety = "hint_safety";

    /// <summary>Seconds for which an arrow has to be there before it is explained, and that it may be gone meanwhile.</summary>
    private const float ArrowStays = 0.4f,
        ArrowBlinks = 0.25f;

    /// <summary>Who could read a hint for so many seconds has read it.</summary>
    private const float ReadSeconds = 3f;

    internal HintPlate hint = null!,
        bossHint = null!;

    private readonly Dictionary<string, double> hintsSaid = [];
    private readonly HashSet<string> explained = [];
    private HintPlate? said;
    private double hintEnds,
        arrowSince = double.NegativeInfinity,
        arrowSeenAt = double.NegativeInfinity;
    private string lesson = "",
        saidSubject = "";
    private bool hasUsedScope;

    private static bool IsBeginner => TutorialManager.instance.IsImmortal(isPlayer: true);

    /// <summary>What the story asks of the player, until he has done it; nothing when it asks nothing.</summary>
    public void Teach(string text)
    {
        lesson = text;
        if (text != "")
        {
            TakeBack();
            hint.Write(text);
        }
    }

    /// <summary>An arrow of the radar can be seen. Before the first kill, the story has the word.</summary>
    internal void ExplainArrows()
    {
        arrowSince = Clock.Time > arrowSeenAt + ArrowBlinks ? Clock.Time : arrowSince;
        arrowSeenAt = Clock.Time;
        if (IsBeginner && Battle.currentZombieDestroyed > 0 && arrowSeenAt > arrowSince + ArrowStays)
        {
            Explain(Arrows, UiScreen.Say("Arrows point to zombies out of your sight. The red ones are near."));
        }
    }

    /// <summary>The player has turned to where one pointed. If he was told of them, he knows them now.</summary>
    internal void FollowArrow()
    {
        if (TimesSaid(Arrows) > 0)
        {
            Understand(Arrows, readsOn: true);
        }
    }

    private void StepHints()
    {
        if (saidSubject == Arrows && Clock.Time > arrowSeenAt + ArrowBlinks)
        {
            TakeBack();
        }

        bool isSaying = Clock.Time < hintEnds;
        hint.Object.Active =
            (lesson != "" || (said == hint && isSaying))
            && !(hint.IsTall && GuiManager.instance.Existing<NotifyLine>() is { IsOpen: true });
        bossHint.Object.Active =
            said == bossHint && isSaying && boss.Active && GuiManager.instance.Existing<VNofitication>() is not { IsSeen: true };
    }

    /// <summary>In the first sniper mission, until the player has found the scope by himself.</summary>
    private void ExplainScope()
    {
        if (Gun.isZoomCam && !hasUsedScope)
        {
            hasUsedScope = true;
            Understand(Scope);
        }

        if (
            !hasUsedScope
            && Gun.IsSniperGun()
            && System is { missiontype: MissionType.Sniper, userData.CurMissionSniper: 1 }
            && Battle.currZombieActive > 0
            && TimesSaid(Scope) < BattlesExplained
        )
        {
            Hint(Scope, UiScreen.Say("Press the right mouse button to look through the scope."));
        }
    }

    /// <summary>In the first region, from the first shot that the boss's armour takes.</summary>
    private void ExplainArmour(ZombieBase boss)
    {
        if (System.regionManager.curActiveRegion == 1 && boss.protector?.getHpPercent() < 1f)
        {
            Explain(Armour, UiScreen.Say("The thin bar is armour. It grows back."), bossHint);
        }
    }

    /// <summary>Up to the region that brings it.</summary>
    private void ExplainRage()
    {
        if (System.regionManager.curActiveRegion <= 2)
        {
            Explain(Rage, UiScreen.Say("Your rage is full. Press Space, and they hardly move for 5 seconds."));
        }
    }

    /// <summary>In the first region, as they fly in.</summary>
    internal void ExplainTokens()
    {
        if (System.regionManager.curActiveRegion == 1)
        {
            Explain(Tokens, UiScreen.Say("These tokens count for the battle pass."));
        }
    }

    private void ExplainSafety()
    {
        if (IsBeginner)
        {
            Explain(Safety, UiScreen.Say("You cannot die in your first missions."));
        }
    }

    /// <summary>Once a battle, and in no more than two battles: by then it has been read.</summary>
    private void Explain(string subject, string text, HintPlate? plate = null)
    {
        if (Clock.Time < hintEnds || lesson != "" || !explained.Add(subject))
        {
            return;
        }

        int battles = TimesSaid(subject);
        if (battles < BattlesExplained)
        {
            Preferences.SetInt(subject, battles + 1);
            Hint(subject, text, plate);
        }
    }

    /// <summary>The player has done what it says, and is not told again, in this battle or a later one.</summary>
    /// <param name="readsOn">It says more than that, and stays for as long as it takes to read.</param>
    private void Understand(string subject, bool readsOn = false)
    {
        if (TimesSaid(subject) < BattlesExplained)
        {
            Preferences.SetInt(subject, BattlesExplained);
        }

        if (saidSubject == subject)
        {
            hintEnds = Math.Min(hintEnds, readsOn ? Math.Max(Clock.Time, hintEnds - HintSeconds + ReadSeconds) : Clock.Time);
            saidSubject = "";
        }
    }

    /// <summary>In how many battles; whoever has understood it counts as told in all that explain it.</summary>
    private static int TimesSaid(string subject) => Preferences.GetInt(subject);

    /// <summary>What it speaks of is gone, or something else has to be said. Who cannot have read it is told again.</summary>
    private void TakeBack()
    {
        if (Clock.Time < hintEnds && Clock.Time < hintEnds - HintSeconds + ReadSeconds)
        {
            hintsSaid.Remove(said!.Text);
            if (explained.Remove(saidSubject))
            {
                Preferences.SetInt(saidSubject, TimesSaid(saidSubject) - 1);
            }
        }

        hintEnds = Math.Min(hintEnds, Clock.Time);
    }

    /// <summary>Goes by itself. The same one does not come back for a minute.</summary>
    private void Hint(string subject, string text, HintPlate? plate = null)
    {
        double now = Clock.Time;
        if (lesson == "" && now >= hintEnds && now >= hintsSaid.GetValueOrDefault(text, double.NegativeInfinity) + HintRests)
        {
            hintsSaid[text] = now;
            hintEnds = now + HintSeconds;
            saidSubject = subject;
            said = plate ?? hint;
            said.Write(text);
        }
    }
}
