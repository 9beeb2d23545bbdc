using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

/// <summary>
/// Where the notices of a battle stand: each has a place of its own, whatever comes together. Heads stand at the height of the
/// eyes, so what comes with shots is written above them. What has to be read lies lower, at the side. Over any other screen, what was
/// achieved and what the player cannot do stand in <see cref="TopBar.Free"/>.
/// </summary>
public static class NoticePlaces
{
    /// <summary>The HUD's margin at the window's sides.</summary>
    public const float Sides = 26f;

    /// <summary>Heights over the aim: what was hit, and how hard.</summary>
    public const float HitLine = 88f,
        ForceLine = 116f;

    /// <summary>A line that tells a kill, and the step to the next.</summary>
    public const float KillHeight = 34f,
        KillPitch = 42f,
        KillWidth = 370f;

    /// <summary>The player sees the battle and its HUD, and nothing over them.</summary>
    public static bool AreInUse =>
        VSystem.instance is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE }
        && MainUIEvent.Instance is { IsVisible: true }
        && GuiManager.instance.Screens.Front is null or { Layer: ScreenLayer.Base };

    /// <summary>Several killed at once, a hat shot off, money that changes.</summary>
    public static Area Feat(Area screen) => screen.Centre(300f, 30f).Move(0f, 147f);

    /// <summary>The wave, or the alarm before it. Above it begins the boss's panel.</summary>
    public static Area Title(Area screen) => screen.Centre(460f, 48f).Move(0f, 190f);

    /// <summary>What a beginner has to know of the boss's bars: between them and the pause button.</summary>
    public static Area BossHint(Area boss) => boss.WithoutTop(25f).TopPart(44f).RightPart(196f).Move(205f, 0f);

    /// <summary>Clock, score or search of the modes that have one; those have no boss.</summary>
    public static Area ModePanel(Area screen) => screen.WithoutTop(14f).TopPart(72f).Centre(420f, 72f);

    /// <summary>What a first match teaches. Matches have neither boss nor mode panel.</summary>
    public static Area Lesson(Area screen) => screen.WithoutTop(20f).TopPart(58f).Centre(430f, 58f);

    /// <summary>The crossbow's trials show score and goal in the middle, where others have their titles, which stand higher there.</summary>
    public static Area TrialScore(Area screen) => screen.Centre(320f, 26f).Move(0f, 190f);

    public static Area TrialGoal(Area screen) => screen.Centre(420f, 40f).Move(0f, 225f);

    public static Area TrialTitle(Area screen) => Title(screen).Move(0f, 80f);

    /// <summary>Where the battle is fought, and for what.</summary>
    public static Area Opening(Area screen) => screen.Inset(Sides, 0f).BottomPart(203f).TopPart(68f).LeftPart(380f);

    /// <summary>The same over the head of whoever is to be protected: half left before the player, she would sit behind it.</summary>
    public static Area OpeningOverHer(Area screen) => screen.Inset(Sides, 0f).LeftPart(380f).Centre(380f, 68f).Move(0f, -24f);

    /// <summary>A quest or an achievement.</summary>
    public static Area Achievement(Area screen) => screen.Inset(Sides, 0f).RightPart(300f).Centre(300f, 56f).Move(0f, 130f);

    public static Area OutOfAmmunition(Area screen) => screen.Centre(240f, 40f).Move(0f, -76f);

    /// <summary>What the player cannot do now, above the supplies and a beginner's hint.</summary>
    public static Area Refusal(Area screen) => screen.BottomPart(125f).TopPart(26f).Centre(520f, 26f);

    /// <summary>The newest of so many lines that tell of kills: under the match's clock, over the heads, beside the signs of free cover.</summary>
    public static Area Kills(Area screen, int lines) =>
        screen.WithoutLeft(74f).WithoutTop(98f + KillPitch * (lines - 1)).TopPart(KillHeight).LeftPart(KillWidth);
}
