/*
 * Plays a chest opening and works through the chests still owed to the player. Show settles and
 * saves the rewards, then opens the screen and starts the stage, which answers with two events:
 * BoxOpenDone starts the first reward, ItemShowDone reveals its name and moves curRewardIndex on.
 * Touches reach Screen_OnClick and lead to the next reward, to the full result or to Close. Closed
 * clears the profile's record of the opening and starts the next waiting chest, so a queue plays
 * as a chain of closings.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>A chest opens and shows its rewards one by one, then all together. They are granted and saved before any of it.</summary>
[Template("Prefab/UI/LootBoxShop/LootBoxOpeningUI")]
public sealed class LootBoxOpeningUI : GameScreen
{
    /// <summary>Seconds within which a second touch is the same one, and for which the result cannot be closed.</summary>
    private const float Bounce = 0.1f,
        ResultHold = 1f;
    private const float Cell = 96f;
    /// <summary>
    /// A mod takes one cell and a gun three, so three guns fill a line.
    /// </summary>
    private const int CellsPerLine = 9,
        CellsOfGun = 3;

    private LootBoxOpeningUI3D stage = null!;
    private Widget result = null!,
        goModInfo = null!;
    private Label title = null!,
        textContinue = null!,
        whereToFit = null!,
        modName = null!,
        modLevel = null!,
        modDes = null!;
    private WidgetList<ModItem> modCells = null!;
    private WidgetList<Sprite> gunCells = null!;
    private List<GameReward> listRewards = [];

    /// <summary>The profile's record of the opening on display.</summary>
    private List<int> shownOpening = [];
    /// <summary>
    /// Touches count only once the chest is open. The second flag spans a reward's rise; a skip to
    /// the result leaves it set, but isShowResult is tested before it.
    /// </summary>
    private bool readyforshowitem,
        isShowingItem;
    private double lasttimetouch,
        timeendresult;

    /// <summary>
    /// Index of the rising reward, or of the next one once it has risen; equal to the count when
    /// none is left. It moves in ShowItemDone, so a reward still rising counts as more to come.
    /// </summary>
    public int curRewardIndex { get; private set; }

    public bool isShowResult { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override PopupHold HoldsPopups => PopupHold.All;

    private static VSystem Game => VSystem.instance;

    /// <param name="rewards">Already granted; without them the chest is rolled here.</param>
    public void Show(GLootBox? gLootBox, List<GameReward>? rewards, bool forceDrone, bool forceGun)
    {
        // Happens when a waiting id has no entry in the chest table; the screen stays closed.
        if (gLootBox == null)
        {
            return;
        }

        listRewards = rewards ?? LootBoxManager.OpenLootbox(gLootBox, forceDrone, forceGun);
        // This is the list itself, not a copy. Closed notices a later opening only if the profile
        // is given a new list, since adding to this one would change both sides of its comparison.
        shownOpening = LootBoxManager.data.UnseenOpening;
        // Saving before anything is shown means that quitting during the animation loses no
        // reward. It also writes the shorter queue that ShowNextWaiting has just set.
        Game.SaveChange();
        curRewardIndex = 0;
        readyforshowitem = isShowingItem = isShowResult = false;
        textContinue.Object.Active = goModInfo.Object.Active = result.Object.Active = false;
        (title.Text, title.Color) = (gLootBox.Title, gLootBox.GetNameColor());
        // Laid out while the result is still hidden, so that ShowResult only has to switch it on.
        FillResult();
        Open();
        stage.Show(gLootBox);
    }

    /// <summary>Shows what was granted without being watched, and grants nothing; else opens a chest that still waits.</summary>
    public bool ShowUnseen()
    {
        // With the screen already open, ShowNextWaiting refuses as well, and the answer is false.
        if (IsOpen || LootBoxManager.UnseenOpening() is not var (box, rewards))
        {
            return ShowNextWaiting();
        }

        Show(box, rewards, false, false);
        return true;
    }

    /// <summary>Several of one chest, each when the last has been closed.</summary>
    public void ShowMulTime(int time, GLootBox gLootBox)
    {
        // The ids join the end of the queue, behind chests that already wait. If the screen is
        // open they stay there until Closed takes them up.
        LootBoxManager.data.WaitingChests.AddRange(Enumerable.Repeat(gLootBox.id, time));
        Game.SaveChange();
        ShowNextWaiting();
    }

    /// <summary>One chest leaves the profile and its contents enter it in the same write.</summary>
    public bool ShowNextWaiting()
    {
        // Splits off the first id: [4, 4, 7] gives 4 and leaves [4, 7]. An empty list does not
        // match.
        if (IsOpen || LootBoxManager.data.WaitingChests is not [var id, .. var others])
        {
            return false;
        }

        // Must come before Show, whose save then covers both the removal and the rewards.
        LootBoxManager.data.WaitingChests = others;
        Show(ConfigManager.instance.configGLootBox.GetLootBox(id), null, false, false);
        return IsOpen;
    }

    public void Screen_OnClick()
    {
        if (!readyforshowitem)
        {
            return;
        }

        double now = Clock.RealTime;
        bool hasMore = curRewardIndex < listRewards.Count;
        if (isShowResult)
        {
            // The hold keeps the touch that brought up the result, or a quick one after it, from
            // closing it unseen.
            if (now > timeendresult)
            {
                Close();
            }
        }
        else if (hasMore && !isShowingItem)
        {
            ShowItemStart();
        }
        else if (!hasMore || now - lasttimetouch > Bounce)
        {
            // A touch during a rise skips to the result, unless it echoes the one before. If a
            // touch at 5.00 s starts a reward, one at 5.05 is ignored and one at 5.20 skips. With
            // no reward left there is nothing to skip, so the gap is not checked.
            ShowResult();
        }

        lasttimetouch = now;
    }

    protected override void Build()
    {
        Area room = Object.Room();
        SceneObject ground = Object.AddFill("Ground", room, Palette.Ink).Object;
        ground.Add<Button>().Clicked += Screen_OnClick;
        ground.Add<ContinueKey>();
        Object.AddPicture("Wall", room, new LockerWall());
        Object.AddFill("Dusk", room, Palette.Ink, 0.55f);
        stage = LootBoxOpeningUI3D.Add(Object, room.Centre(900f, 520f));
        stage.BoxOpenDone += ReadyForShowItem;
        stage.ItemShowDone += ShowItemDone;
        goModInfo = Object.AddPlate("ModInfo", "panel", room.Centre(290f, 168f).Move(315f, 82f));
        Area info = goModInfo.LocalRect.Inset(Metrics.Inset, Metrics.Gap);
        modName = goModInfo.Object.AddLabel("Name", "", TypeScale.Heading, info.TopPart(32f));
        modLevel = goModInfo.Object.AddLabel("Level", "", TypeScale.Button, info.WithoutTop(32f).TopPart(28f), Palette.Signal);
        modDes = goModInfo.Object.AddText("Kind", "", info.WithoutTop(64f));
        result = Object.AddPanel("Result", room);
        result.Object.AddFill("Black", result.LocalRect, Palette.Ink, 0.8f);
        // Cells are made in the centre; FillResult moves them to their places.
        modCells = new(i => ModItem.Add(result.Object, $"Mod{i}", room.Centre(Cell - Metrics.Small, Cell - Metrics.Small), null));
        gunCells = new(i => result.Object.AddSprite($"Gun{i}", "", room.Centre(252f, 90f)));
        SceneObject texts = Object.AddPanel("Texts", room).Object;
        title = texts.AddLabel("Title", "", TypeScale.Headline, room.Inset(Metrics.Margin).TopPart(46f));
        whereToFit = texts.AddLabel(
            "WhereToFit",
            "",
            TypeScale.Body,
            room.Inset(Metrics.Margin).WithoutTop(50f).TopPart(24f),
            Palette.Ash
        );
        textContinue = texts.AddLabel(
            "Continue",
            Say("Click, or press Enter or Space"),
            TypeScale.Caption,
            room.BottomPart(40f),
            Palette.Ash,
            TextAlign.Centre
        );
    }

    /// <summary>
    /// Back acts as a touch, so it cannot leave before the rewards have been shown.
    /// </summary>
    protected override void OnBack() => Screen_OnClick();

    protected override void Closed()
    {
        // An order may have been granted meanwhile: its chest comes next.
        if (!LootBoxManager.data.UnseenOpening.SequenceEqual(shownOpening) && ShowUnseen())
        {
            return;
        }

        // Reached only when no other opening took over. Clearing it earlier would lose the record
        // of one granted meanwhile.
        LootBoxManager.data.UnseenOpening = [];
        Game.SaveChange();
        GuiManager.instance.Existing<LootBoxShopUI>()?.Refresh();
        ShowNextWaiting();
    }

    protected override void Step()
    {
        // Full after half a second. It also runs while the result is hidden, which is why
        // ShowResult sets it back to 0.
        result.Alpha = MathF.Min(1f, result.Alpha + Clock.RealDelta * 2f);
    }

    private void FillResult()
    {
        // Cells are filled in the order of listRewards, which the counters below rely on. Each
        // reward must have either a Mod or a Gun, not both.
        modCells.Show(listRewards.Where(one => one.Mod != null), (cell, one) => cell.ShowInLootBox(one.rewardId, one.amount));
        gunCells.Show(listRewards.Where(one => one.Gun != null), (cell, one) =>
            cell.SpriteName = GunSprites.SpriteName(one.Gun!.picName)
        );
        whereToFit.Text =
            modCells.Count == 0 ? ""
            : Game.worldOpsManager.IsUnlocked ? Say("These mods work in World Quests. Fit them there.")
            : Game.worldOpsManager.Opening;
        (int mods, int guns, int used) = (0, 0, CellsPerLine);
        // used starts at a full line, so the first reward opens the first line and lines[^1]
        // exists.
        List<List<(SceneObject Cell, int Width)>> lines = [];
        foreach (GameReward reward in listRewards)
        {
            (SceneObject Cell, int Width) next =
                reward.Gun != null ? (gunCells[guns++].Object, CellsOfGun) : (modCells[mods++].Object, 1);
            // After seven mods a gun would make 10, so it starts a new line and used becomes 3.
            if ((used += next.Width) > CellsPerLine)
            {
                lines.Add([]);
                used = next.Width;
            }

            lines[^1].Add(next);
        }

        foreach ((int row, List<(SceneObject Cell, int Width)> line) in lines.Index())
        {
            // Centres each line: seven mods start at -3.5 cells, so the first sits at -3 cells, or
            // -288. Two lines lie at +48 and -48.
            float x = -line.Sum(one => one.Width) / 2f;
            foreach ((SceneObject cell, int width) in line)
            {
                Widget widget = cell.Get<Widget>()!;
                widget.Rect = new Area(
                    (x + width / 2f) * Cell,
                    ((lines.Count - 1) / 2f - row) * Cell,
                    widget.Width,
                    widget.Height
                );
                x += width;
            }
        }
    }

    private void ReadyForShowItem()
    {
        readyforshowitem = textContinue.Object.Active = true;
        // An empty chest has no reward to index, so it goes straight to the result.
        if (listRewards.Count == 0)
        {
            ShowResult();
        }
        else
        {
            ShowItemStart();
        }
    }

    private void ShowItemStart()
    {
        goModInfo.Object.Active = false;
        isShowingItem = true;
        stage.ShowItem(listRewards[curRewardIndex]);
    }

    private void ShowItemDone()
    {
        // The index moves on only after the reward is read; the next touch then finds the
        // following one or none.
        GameReward reward = listRewards[curRewardIndex++];
        isShowingItem = false;
        goModInfo.Object.Active = true;
        modName.Text = VUtil.GetString(reward.Mod?.NameId ?? reward.Gun!.idName);
        // For a mod the amount is its level; a gun has none and is marked as new.
        modLevel.Text = reward.Mod == null ? Say("New") : $"{Say("LEVEL")} {reward.amount}";
        modDes.Text = reward.Mod is { } mod
            ? $"{mod.DescribeAt(reward.amount)}\n{(mod.IsUpgradeable ? mod.CategoryText : ModManager.LifeText)}"
            : "";
    }

    private void ShowResult()
    {
        // Marks the rewards not yet shown one by one as done.
        curRewardIndex = listRewards.Count;
        // Also stops a rise in progress. Otherwise its ItemShowDone would still come and read past
        // the end of the list.
        stage.ShowResult();
        goModInfo.Object.Active = false;
        result.Object.Active = isShowResult = true;
        result.Alpha = 0f;
        timeendresult = Clock.RealTime + ResultHold;
    }
}
