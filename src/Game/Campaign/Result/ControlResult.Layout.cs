/*
 * Lays out the result page: counted stats at the left, rewards and totals at the right, and the
 * continue button with its offers at the foot. ShowContent builds it in a fixed order, and the
 * labels, lists and buttons made here are what the counting and reward routines fill in later.
 * Values not known yet start as blank text or at zero scale. ShowRestOfCash completes the cash
 * column once the pay is settled, so that its rows add up to the cash the player received.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Settlement;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>The report of the battle: what was done at the left, what it brings at the right, one way on.</summary>
public sealed partial class ControlResult
{
    /// <summary>
    /// StatsWidth is also the width of the video button, which therefore lines up with the stats
    /// panel above it.
    /// </summary>
    private const float StatsWidth = 284f,
        CardWidth = 106f,
        CardHeight = 104f,
        RowHeight = 38f,
        LevelHeight = 42f,
        SoftEdge = 56f;
    /// <summary>
    /// The page has a fixed size and is centred in the room. The offsets used below are measured
    /// from its edges.
    /// </summary>
    private const float PageWidth = 900f,
        PageHeight = 500f,
        PromptHeight = 58f,
        WayOnWidth = 330f;

    private SceneObject goMain = null!,
        content = null!;
    private Label lbZBKill = null!,
        lbHS = null!,
        lbCKB = null!;
    /// <summary>
    /// Both stay null for World Ops, where AddStats does not run, and lbLossCut also after a win.
    /// ShowRestOfCash checks for that.
    /// </summary>
    private Label? lbOtherCash,
        lbLossCut;

    /// <summary>The row of the lost share; after a victory it is free for the cash that luck added.</summary>
    private Area lastCashRow;

    /// <summary>What was found on the way, and the sum of everything.</summary>
    private Grid listBonusItem = null!;
    /// <summary>
    /// The row of totals. It is built at zero scale and set to full size by CreateTotalReward.
    /// </summary>
    private SceneObject luckyGO = null!,
        listLuckyItem = null!;
    private ScrollView luckyView = null!;

    /// <summary>A touch anywhere, and the button that says so.</summary>
    private SceneObject goBtnQuit = null!,
        prompt = null!;
    private Label lbBtnQuit = null!;

    /// <summary>
    /// Must run before any routine that counts or adds cards, since it creates the labels and lists
    /// they write to.
    /// </summary>
    private void ShowContent(bool won, string mission)
    {
        GiveWay(outcome);
        goMain = Object.AddPanel(nameof(goMain), Object.Room()).Object;
        goMain.AddFill("Cover", goMain.Room(), Palette.Ink, 0.8f);
        goMain.AddSprite("Rim", "rim", goMain.Room()).Color = won ? Palette.Ink : Palette.DangerDeep;
        Fade(goMain, 0f, 1f, 0.25f);
        // Comes before the content because it sets the prompt and foot buttons that later steps
        // look at.
        BuildPrompt();

        content = goMain.AddGroup("Content", goMain.Room()).Object;
        Area page = PageOf(content);
        content.AddLabel(
            "lbMission",
            mission,
            TypeScale.Caption,
            page.TopPart(16f).Move(0f, Metrics.Small), // Above the marks of capitals such as Ö.
            Palette.Signal
        );
        Area panels = PanelsOf(content);
        // World Ops shows score rows in the place of the kills and cash.
        if (settlement.IsWorldOps)
        {
            AddScoreRows(StatsPlace(content));
        }
        else
        {
            AddStats(StatsPlace(content));
        }

        AddRewards(panels.WithoutLeft(StatsWidth + Metrics.Gap), won);
        // A victory's title spans 28 to 82 of the page. A defeat's is higher and smaller, 20 to
        // 62, which leaves 67 to 89 for the cause before the panels begin at 102.
        AddTitle(won ? page.WithoutTop(28f).TopPart(54f) : page.WithoutTop(20f).TopPart(42f), won);
        if (!won)
        {
            content.AddLabel("lbCause", CauseOfLoss(), TypeScale.Strong, page.WithoutTop(67f).TopPart(22f));
        }

        // The group was made under goMain before content existed. From here on it belongs to the
        // content with the rest of the report.
        goBtnQuit.SetParent(content, keepPose: false);
    }

    /// <summary>What was counted, and below it the amounts that add up to the battle's cash.</summary>
    private void AddStats(Area place)
    {
        const float StatHeight = 44f;
        SceneObject panel = content.AddPlate("usualDetail", "panel", place).Object;
        Area column = panel.Room().Inset(Metrics.Inset);
        panel.AddSection("Battle", Say("Battle"), column.TopPart(16f));
        lbZBKill = AddStatRow(
            panel,
            nameof(lbZBKill),
            Say("Kills"),
            "skull",
            column.WithoutTop(20f).TopPart(StatHeight),
            isCash: false
        );

        // The kills row ends at 64 (20 + 44), and the cash heading starts at 76, so 12 stay free
        // between them.
        column = column.WithoutTop(32f + StatHeight);
        panel.AddSection("CashTitle", Say("Cash"), column.TopPart(16f));
        Area[] rows = column.WithoutTop(24f).Rows(4, 0f);
        lbHS = AddStatRow(panel, nameof(lbHS), Say("Head kills"), "accuracy", rows[0], isCash: true);
        lbCKB = AddStatRow(panel, nameof(lbCKB), Say("Multi-kills"), "fireRate", rows[1], isCash: true);
        lbOtherCash = AddStatRow(panel, nameof(lbOtherCash), Say("Mission rewards"), "plus", rows[2], isCash: true);
        // Blank instead of the row's default 0, because the amount is unknown until ShowRestOfCash
        // runs.
        lbOtherCash.Text = "";
        lastCashRow = rows[3];
        // Tests game.isWin and not LooksWon: a run may look won and still lose a share, and then
        // the row says that the run ended. With percentLoseReward at 70 it shows -30%.
        if (!game.isWin)
        {
            string cut = string.Format(
                settlement.LooksWon ? Say("Run ended: -{0}%") : Say("Defeat: -{0}%"),
                100 - (int)game.percentLoseReward
            );
            lbLossCut = AddStatRow(panel, nameof(lbLossCut), cut, "warning", lastCashRow, isCash: true);
            lbLossCut.Text = "";
            lbLossCut.Color = Palette.Danger;
        }
    }

    /// <summary>These two are known only once everything is paid.</summary>
    private void ShowRestOfCash(BattlePay pay)
    {
        PaidReward[] cash = [.. pay.Rewards.Where(one => one.Entry.typeGift == Config.eTypeLuckyGift.GameMoney)];
        // Entry.number is the sum before any cut and Amount what was paid. Luck is counted only
        // after a win, the one case in which the last row is free for it.
        int earned = cash.Sum(one => one.Entry.number),
            found = game.isWin ? cash.Sum(one => one.Found) : 0;
        // With 500 earned, 50 found, 120 for head kills and 80 for multi-kills, 250 remain for the
        // mission. The lower limit of 0 keeps a negative rest from being shown.
        lbOtherCash?.Text = VUtil.GetStringFormatNum(Math.Max(0, earned - found - headShots - comboKillBonus));
        // Shares lastCashRow with the lost share. They cannot meet, because found is above 0 only
        // after a win and the other row is built only without one.
        if (found > 0 && lbOtherCash?.Object.Parent is { } panel)
        {
            AddStatRow(panel, "lbFoundCash", Say("Lucky find"), "gift", lastCashRow, isCash: true).Text =
                VUtil.GetStringFormatNum(found);
        }

        // Comes out negative after a cut: 140 paid of 200 gives -60.
        lbLossCut?.Text = VUtil.GetStringFormatNum(cash.Sum(one => one.Amount) - earned);
    }

    private static Label AddStatRow(SceneObject panel, string name, string stat, string sign, Area row, bool isCash)
    {
        Area icon = row.LeftPart(30f).Centre(26f, 26f);
        if (isCash)
        {
            panel.AddSymbol("Icon", sign, icon, Palette.Ash);
            panel.AddIcon("Cash", "cash", row.RightPart(30f).Centre(Metrics.IconSmall, Metrics.IconSmall));
        }
        else
        {
            panel.AddIcon("Icon", sign, icon);
        }

        panel.AddLabel("Name", stat, TypeScale.Strong, row.WithoutLeft(36f).WithoutRight(94f), Palette.Ash);
        // A cash figure leaves 32 at the right for the cash icon. A plain count reaches the edge
        // and gets a wider, larger label.
        Label number = panel.AddLabel(
            name,
            "0",
            isCash ? TypeScale.Figure : TypeScale.Headline,
            row.WithoutRight(isCash ? 32f : 0f).RightPart(isCash ? 54f : 84f),
            align: TextAlign.Right
        );
        // The number grows from nothing and swings slightly past its full size before it settles.
        TweenScale pop = Tween.Of<TweenScale>(number.Object);
        pop.From = new(0f, 0f, 1f);
        pop.To = System.Numerics.Vector3.One;
        pop.Duration = 0.25f;
        pop.Ease = Ease.OutBack;
        return number;
    }

    private void AddRewards(Area place, bool won)
    {
        SceneObject panel = content.AddPlate("Rewards", "panel", place).Object;
        Area column = panel.Room().Inset(Metrics.Inset);
        // The level strip and the totals are measured from the bottom up, and the cards get
        // whatever height remains above them.
        Area foot = column.BottomPart(LevelHeight),
            above = column.WithoutBottom(LevelHeight + Metrics.Inset);
        panel.AddFill("Line", foot.Move(0f, Metrics.Gap).TopPart(1f), Palette.Edge, 0.35f);
        AddLevel(panel, foot);
        Area sum = above.BottomPart(RowHeight + 22f),
            upper = above.WithoutBottom(RowHeight + 22f + Metrics.Gap);
        // Decides which routine fills the cards: CreateTotalReward if true, CreateItemDrop if
        // false. It must be set before either starts. A won region mission stays with
        // CreateItemDrop even without drops, since that still shows lucky finds.
        listsPayAsCards =
            battle.itemDrops.Count == 0 && !settlement.IsWorldOps && !(won && settlement.Mission == MissionType.RegionMission);
        if (settlement.IsWorldOps)
        {
            battleRankInfo = panel.AddGroup(nameof(battleRankInfo), upper);
        }
        else
        {
            panel.AddSection("RewardsTitle", Say("REWARDS"), upper.TopPart(16f));
        }

        ScrollView found = AddAutoScroll(panel, "Found", upper.WithoutTop(24f).TopPart(CardHeight), isTotal: false);
        listBonusItem = found.Content.AddGrid(
            nameof(listBonusItem),
            found.LocalRect.Move(-Metrics.Hair, 0f),
            new(CardWidth + Metrics.Small, CardHeight),
            0
        );

        panel.AddSection("TotalTitle", Say("Total"), sum.TopPart(16f));
        luckyGO = panel.AddGroup(nameof(luckyGO), sum.WithoutTop(22f)).Object;
        luckyView = AddAutoScroll(luckyGO, "Row", luckyGO.Room(), isTotal: true);
        listLuckyItem = new SceneObject(nameof(listLuckyItem), luckyView.Content);
        // The default vector is zero in all directions, so the totals take up their place but are
        // not seen yet.
        luckyGO.LocalScale = default;
    }

    /// <summary>A list that moves by itself when it is too long; no bar is seen, but its ends fade where it goes on.</summary>
    private ScrollView AddAutoScroll(SceneObject parent, string name, Area place, bool isTotal)
    {
        ScrollView view = parent.AddScroll(name, place, sideways: true);
        // Made transparent and not switched off, because the bar's object carries the
        // ControlResult_Scroll that is added next.
        view.Bar!.Object.Get<Widget>()!.Alpha = 0f;
        view.Bar.Object.Add<ControlResult_Scroll>(bar =>
        {
            bar.view = view;
            bar.result = this;
            bar.TotalResult = isTotal;
            // Whole cards only: a place 500 wide gives 4 at a card width of 106.
            bar.ItemShowMax = (int)(place.Width / CardWidth);
            bar.Before = AddSoftEdge("Before", "fade.right", place.LeftPart(SoftEdge));
            bar.After = AddSoftEdge("After", "fade.left", place.RightPart(SoftEdge));
        });
        return view;

        Sprite AddSoftEdge(string side, string fade, Area edge)
        {
            // Added to the parent and not to the scrolled content, so the edge stays in place
            // while the list moves beneath it. It starts invisible.
            Sprite sprite = parent.AddSprite($"{name}{side}", fade, edge);
            (sprite.Color, sprite.Alpha) = (Palette.Plate, 0f);
            return sprite;
        }
    }

    /// <summary>The page that everything is written on.</summary>
    private static Area PageOf(SceneObject place) => place.Room().Centre(PageWidth, PageHeight);

    /// <summary>
    /// The panels span 102 to 418 of the page. The foot begins at 442, so 24 stay free between
    /// them.
    /// </summary>
    private static Area PanelsOf(SceneObject place) => PageOf(place).WithoutTop(102f).TopPart(316f);

    /// <summary>For a card over the buttons beside the way on. It reaches into the margins, and covers nothing that was counted.</summary>
    internal static Area OfferPlace(SceneObject place) =>
        PageOf(place)
            .BottomPart(PromptHeight)
            .WithoutRight(WayOnWidth + Metrics.Gap)
            .WithoutTop(-Metrics.Gap)
            .WithoutBottom(-34f);

    private static Area StatsPlace(SceneObject place) => PanelsOf(place).LeftPart(StatsWidth);

    private void BuildPrompt()
    {
        goBtnQuit = goMain.AddGroup(nameof(goBtnQuit), goMain.Room()).Object;
        // The touch area fills the room, so a touch anywhere leaves the page, except while the
        // video is on offer.
        goBtnQuit.Add<TouchArea>().Clicked += () =>
        {
            // Next to an offer, a click that misses its button is not meant to turn it down.
            if (!goBtnVideo.Active)
            {
                OnCloseClick();
            }
        };

        // Before the button is there, the keys hurry the rewards on. They never mean the offer beside it.
        goBtnQuit
            .AddGroup("WayOn", goBtnQuit.Room())
            .Object.Add<ContinueKey>(key => key.Target = () => prompt.Active ? prompt : goBtnQuit);
        Area foot = PageOf(goBtnQuit).BottomPart(PromptHeight);
        Button button = goBtnQuit.AddButton(
            "BtnContinue",
            Say("Continue"),
            foot.RightPart(WayOnWidth),
            OnCloseClick,
            ButtonKind.Primary
        );
        prompt = button.Object;
        lbBtnQuit = button.Face!.Child("Label")!.Get<Label>()!;
        // Inactive until the report has been told. Until then the continue key points at the whole
        // group, and ShowPiggyBank waits for this to change.
        prompt.Active = false;
        // The offers get what the continue button leaves of the foot: 570 minus the gap.
        AddFootButtons(foot.WithoutRight(WayOnWidth + Metrics.Gap));
        lasttimepressclose = Clock.RealTime; // Ignores touches left over from shooting.
    }
}
