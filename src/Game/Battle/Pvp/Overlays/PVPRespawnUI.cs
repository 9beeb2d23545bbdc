/*
 * Runs the wait between the death of the player's fighter and his return. Show starts the
 * countdown and hides the battle's HUD, Step counts down and closes the screen at zero, and
 * OnRespawnClick sells an earlier return. Closing leads to Closed, which lets go of the fighters
 * and settles whether the HUD comes back. PVPBattleScore draws the scores, and PVPKillerLog reads
 * isShow to blank its feed meanwhile.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Pvp;

/// <summary>
/// The player's fighter is dead: how the match stands, and when he comes back, or at once for gold. The battle's menu covers
/// it for a while, but does not end it.
/// </summary>
[Template("Prefab/UI/PvP/Respawn")]
public sealed class PVPRespawnUI : GameScreen
{
    /// <summary>
    /// The last three are text numbers for VUtil. TextBackIn also takes the whole seconds left.
    /// </summary>
    private const int Price = 10,
        TitleShort = 5262,
        TextShort = 3012,
        TextBackIn = 10625;
    private const float Wait = 10f,
        Width = 800f;

    private SceneObject contentObj = null!;
    private PVPBattleScore battlescoreboard = null!;
    private PriceButton btnRespawn = null!;
    private Label lbtimeRespawn = null!,
        lbtimeRemain = null!;
    private Meter timeBack = null!;

    /// <summary>
    /// False as well when the screen does not exist.
    /// </summary>
    public static bool isShow => GuiManager.instance.Existing<PVPRespawnUI>() is { IsOpen: true };

    /// <summary>Seconds left.</summary>
    public float timerespawn { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Outcome;

    private static VSystem Game => VSystem.instance;

    private static Gameplay Battle => Gameplay.instance;

    public void Show()
    {
        // Set before the screen opens, because Refresh writes the times from it.
        timerespawn = Wait;
        MainUIEvent.Instance?.VisibleAll(false);
        Open();
    }

    public void Hide() => Close();

    public void OnRespawnClick()
    {
        // Exactly the price is enough. With less, the screen stays open behind the message and the
        // countdown goes on.
        if (Game.payMoney < Price)
        {
            VSystem.Tell(VUtil.GetString(TextShort), title: VUtil.GetString(TitleShort));
            return;
        }

        Game.AddPayMoney(-Price, TradeFeature.Revive);
        // Read right after the payment. If the gold was not spent, nothing closes and the player
        // goes on waiting.
        if (Game.isSpentGoldSuccess)
        {
            Hide();
            MainUIEvent.Instance?.OnFireBtnPressEvent(false);
            Game.player?.battlePlayer?.RespawnNow();
        }
    }

    /// <summary>The battle's menu.</summary>
    public void OnClickIGM() => MainUIEvent.Instance?.IGMBtnOnClick();

    public override void Refresh()
    {
        battlescoreboard.Show(Battle.playersInPvp, showsKiller: true);
        btnRespawn.Show(Say("Revive"), Price, PriceType.PriceTypePay, isMain: true);
        ShowTimes();
    }

    protected override void Build()
    {
        contentObj = Object.AddPanel("Content", Object.Room()).Object;
        contentObj.AddCover("Cover", 0.66f);
        // The scoreboard of 11 needs 383, so the column is 533 high. The other 150 are for the
        // head of 76, the foot and the gap of 12 above it.
        Area room = contentObj.Room(),
            column = room.Centre(Width, PVPBattleScore.HeightOf(PVPBattleScore.Fighters) + 150f),
            head = column.TopPart(76f),
            foot = column.BottomPart(PriceButton.Height);
        contentObj.AddShade("Blood", room.BottomPart(room.Height * 0.6f), 0.5f, fromBottom: true).Color = (
            (Color)Palette.DangerDeep
        ).WithAlpha(0.75f);
        contentObj.AddTitle("Title", Say("You are down"), head.TopPart(40f), Palette.Danger);
        lbtimeRespawn = contentObj.AddLabel(
            "TimeRespawn",
            "",
            TypeScale.Heading,
            head.TopPart(46f).RightPart(240f),
            align: TextAlign.Right
        );
        timeBack = contentObj.AddMeter("TimeBack", head.WithoutTop(56f).TopPart(6f), 1f, Palette.Danger);
        battlescoreboard = PVPBattleScore.Add(contentObj, "Scoreboard", column.WithoutTop(76f).WithoutBottom(foot.Height + 12f));
        contentObj.AddLabel("RemainCaption", Say("Time left"), TypeScale.Caption, foot.LeftPart(150f), Palette.Ash);
        lbtimeRemain = contentObj.AddLabel("TimeRemain", "", TypeScale.Figure, foot.WithoutLeft(156f).LeftPart(100f));
        btnRespawn = PriceButton.Add(contentObj, "BtnRespawn", foot.RightPart(240f), OnRespawnClick);
        contentObj.AddButton(
            "BtnMenu",
            "",
            foot.WithoutRight(240f + Metrics.Gap).RightPart(PriceButton.Height),
            OnClickIGM,
            symbol: "pause"
        );
    }

    protected override void Closed()
    {
        battlescoreboard.Forget();
        // At the end of a match isGameEnded is already set when this screen is hidden, and the HUD
        // stays away.
        MainUIEvent.Instance?.VisibleAll(!Game.isGameEnded);
        // The message about missing gold may still be open when the countdown runs out.
        if (VMessageBox.instance.isMessageBoxShowing)
        {
            VMessageBox.instance.Hide();
        }
    }

    /// <summary>
    /// Going back opens the battle's menu and does not close the screen, which would cut the wait
    /// short.
    /// </summary>
    protected override void OnBack() => OnClickIGM();

    protected override void Step()
    {
        // Only the content is hidden under the menu, not the screen itself, so Step keeps running
        // and can show it again.
        contentObj.Active = Game.gameCurState != GameState.GAME_STATE_IGM;
        timerespawn -= Clock.WholeDelta;
        ShowTimes();
        if (timerespawn <= 0f)
        {
            Hide();
        }
    }

    private void ShowTimes()
    {
        // The cast drops the fraction: 9.7 left reads 9, and anything under 1 reads 0. The meter
        // takes the exact share, so 4 left of 10 fills 0.4.
        lbtimeRespawn.Text = VUtil.ParseString(TextBackIn, [(int)MathF.Max(0f, timerespawn)]);
        timeBack.Value = Math.Clamp(timerespawn / Wait, 0f, 1f);
        // Without a challengeChecker the time left reads as 0.
        lbtimeRemain.Text = VUtil.SecondToShortString((int)MathF.Max(0f, Battle.challengeChecker?.SurviveTime ?? 0f));
    }
}
