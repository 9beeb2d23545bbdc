/*
 * Builds the bar at the top of a screen, with a title or the player's level at the left and three
 * balances at the right, and keeps it up to date. Add hands over the title, note and back action,
 * and Created chooses the layout from them once. Enabled subscribes to the change events and draws
 * every part, after which an event redraws only what it concerns. Energy is also checked in each
 * Step, because its countdown moves with time alone and its type and waiting flag are shared by
 * all bars through a static slot.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>
/// The strip over every screen outside a battle: where the player is, or their rank, and what they own. It follows every change
/// of the balances by itself.
/// </summary>
public sealed class TopBar : Component
{
    public const float Height = 56f;
    public const string BackButton = "BtnBack";

    /// <summary>What energy, cash and gold take at the right.</summary>
    public const float BalancesWidth = Metrics.Gap + GoldWidth + CashWidth + EnergyWidth + 2f * Metrics.Small;

    /// <summary>
    /// The wells stand from the right in the order gold, cash, energy. BalancesWidth adds these
    /// widths to its gaps, 400 plus one Gap and two Small, so a change here also moves Free and the
    /// label of the energy's owner.
    /// </summary>
    private const float GoldWidth = 122f,
        CashWidth = 146f,
        EnergyWidth = 132f,
        OwnerWidth = 120f;

    private static readonly RunSlot<ShownEnergy> shownEnergy = new(() => new ShownEnergy());

    /// <summary>
    /// The parts of the level layout stay null on a bar with a title. ShowLevel tests level alone
    /// for all of them, so AddLevel has to create them together.
    /// </summary>
    private Sprite? rankIcon;
    private Sprite energySign = null!;
    private Label? level,
        rank,
        experience;
    private Meter? levelProgress;
    private Label energy = null!,
        energyOwner = null!,
        cash = null!,
        gold = null!;
    /// <summary>
    /// What ShowEnergy drew last. It is null before the first drawing and so equals no state, which
    /// lets that drawing through.
    /// </summary>
    private (int, int, long, SellingAPType, bool)? drawnEnergy;

    /// <summary>Which energy all bars show, and whether it is being asked from the server.</summary>
    public static (SellingAPType Type, bool IsWaiting) Energy
    {
        get => shownEnergy.Value.State;
        set => shownEnergy.Value.State = value;
    }

    /// <summary>Empty shows the player's rank instead.</summary>
    public string Title { get; set; } = "";

    public string Note { get; set; } = "";

    /// <summary>The arrow before the title.</summary>
    public Action? Back { get; set; }

    public static TopBar Add(SceneObject screen, string title = "", string note = "", Action? back = null) =>
        screen
            .AddGroup("TopBar", screen.Room().TopPart(Height))
            .Object.Add<TopBar>(bar =>
            {
                bar.Title = title;
                bar.Note = note;
                bar.Back = back;
            });

    /// <summary>What the map's bar leaves free, between the player's experience and his balances.</summary>
    public static Area Free(Area screen) => screen.TopPart(Height).WithoutRight(BalancesWidth + Metrics.Small).RightPart(290f);

    /// <summary>The same screen shows something else now.</summary>
    public void Rename(string title, string note)
    {
        // Only a bar created with a title can be renamed: AddTitle makes the two labels looked up
        // here, and the level layout has neither. Note is stored before PlaceTitle runs, because
        // the title's height depends on it.
        Title = title;
        Note = note;
        Object.Child("Title")!.Get<Label>()!.Text = title;
        Object.Child("Note")!.Get<Label>()!.Text = note;
        PlaceTitle();
    }

    /// <summary>Where a balance stands, for what flies there.</summary>
    public SceneObject PositionOf(string item) => Object.Child(item) ?? Object;

    protected override void Created()
    {
        Object.AddFill("Ground", Object.Room(), Palette.Ink, 0.9f);
        Object.AddFill("Edge", Object.Room().BottomPart(1f), Palette.Edge, 0.8f);
        Area row = Object.Room().Inset(Metrics.Gap, 0f);
        // Title must be set by now, since this choice is made once. An empty title gives the level
        // layout.
        if (Title == "")
        {
            AddLevel(row.LeftPart(344f));
        }
        else
        {
            AddTitle(row.LeftPart(480f));
        }

        gold = AddBalance("gold", row.RightPart(GoldWidth));
        cash = AddBalance("cash", row.WithoutRight(GoldWidth + Metrics.Small).RightPart(CashWidth));
        energy = AddBalance("energy", row.WithoutRight(GoldWidth + CashWidth + 2f * Metrics.Small).RightPart(EnergyWidth));
        // The row is already inset by one Gap, which BalancesWidth counts too, so it is taken off
        // here. What remains ends one Small to the left of the energy well.
        Area before = row.WithoutRight(BalancesWidth - Metrics.Gap + Metrics.Small).RightPart(OwnerWidth);
        energyOwner = Object.AddLabel("EnergyOwner", "", TypeScale.Caption, before, Palette.Signal, TextAlign.Right);
        energyOwner.MaxLines = 2;
        // The wells must exist before this, because AddPlus finds them by name and would otherwise
        // make the whole bar the button. Only the energy's sign is kept, since ShowEnergy changes
        // it later.
        energySign = AddPlus("energy", () => GuiManager.instance.bigMap.AddMoreClickAP());
        AddPlus("cash", () => GuiManager.instance.bigMap.AddMoreClickCash());
        AddPlus("gold", () => GuiManager.instance.bigMap.AddMoreClickGold());
    }

    protected override void Enabled()
    {
        VSystem system = VSystem.instance;
        Listen(system, nameof(system.GamemoneyChange), ShowBalances);
        Listen(system, nameof(system.GamemoneyChangeInvi), ShowBalances);
        Listen(system, nameof(system.PaymoneyChange), ShowBalances);
        Listen(system, nameof(system.PaymoneyChangeInvi), ShowBalances);
        Listen(system, nameof(system.APChange), ShowEnergy);
        Listen(system, nameof(system.MaxAPChange), ShowEnergy);
        Listen(system, nameof(system.XPChange), ShowLevel);
        Listen(system, nameof(system.LevelChange), ShowLevel);
        // The events tell only of later changes, so the present values are drawn once here.
        ShowBalances();
        ShowEnergy();
        ShowLevel();
    }

    /// <summary>
    /// No event listened to here reports a new Energy type, a changed waiting flag or the running
    /// countdown, so each frame compares them.
    /// </summary>
    protected override void Step() => ShowEnergy();

    /// <summary>A plus sign on the balance's icon; the whole well is pressed.</summary>
    private Sprite AddPlus(string item, Action pressed)
    {
        // The item's name is the key: AddBalance named the well with the same string.
        SceneObject well = PositionOf(item);
        well.Add<Button>().Clicked += pressed;
        Area corner = well.Room().LeftPart(38f).RightPart(15f).BottomPart(19f);
        return well.AddSymbol("More", "plus", corner.Centre(13f, 13f), Palette.Signal);
    }

    private void ShowBalances()
    {
        cash.Text = VUtil.GetStringFormatNum(VSystem.instance.gameMoney);
        gold.Text = VUtil.GetStringFormatNum(VSystem.instance.payMoney);
    }

    /// <summary>Without energy the bar tells when the next one comes.</summary>
    private void ShowEnergy()
    {
        VSystem system = VSystem.instance;
        (SellingAPType type, bool isWaiting) = Energy;
        ActionPoint? points = system.EnergyOf(type);
        // Everything the drawing depends on. The clock counts in quarter seconds, so 10.30 and
        // 10.45 both give 41 and 10.50 gives 42; a countdown is thus renewed about four times a
        // second and not in every frame. Missing points count as -1, which keeps them apart from
        // an energy of 0.
        var state = (points?.curAP ?? -1, points?.maxAP ?? -1, (long)(Clock.RealTime * 4), type, isWaiting);
        if (state == drawnEnergy)
        {
            return;
        }

        drawnEnergy = state;
        energyOwner.Text = OwnerOf(type);
        energySign.SpriteName = Symbols.SpriteName(isWaiting ? "repeat" : "plus");
        // Missing points leave the text empty. At 0 the refill time takes the place of the
        // figures, asked by one method for OFFLINE and by another for every other type; otherwise
        // it reads like "3 / 10".
        energy.Text = points switch
        {
            null => "",
            { curAP: 0 } => type == SellingAPType.OFFLINE
                ? points.GetWaitingRefillTime()
                : points.GetWaitingRefillTimeRemoteServer(),
            _ => $"{points.curAP} / {points.maxAP}",
        };
    }

    /// <summary>World Quests and PvP have an energy of their own, which looks like the campaign's.</summary>
    private static string OwnerOf(SellingAPType type) =>
        type switch
        {
            SellingAPType.WORLDOPS => Say("WORLD QUESTS"),
            SellingAPType.PVP => Say("PVP"),
            _ => "",
        };

    private void ShowLevel()
    {
        // A bar with a title has no level parts, yet Enabled and the events still call this.
        if (level == null)
        {
            return;
        }

        VSystem system = VSystem.instance;
        LevelUpConfig? record = ConfigManager.instance.configLevelUp.GetConfigByLevel(system.level);
        level.Text = $"{system.level}";
        rankIcon!.SpriteName = RankBadges.SpriteName(record?.Badge ?? 0);
        rank!.Text = VUtil.GetNameRank(system.level);
        // The cast stands before the division so that the fraction is kept: 150 XP of 600 fill
        // 0.25. Without a record, or with an exp of 0, the meter is empty and nothing is divided
        // by zero.
        levelProgress!.Value = record is { exp: > 0 } ? (float)system.XP / record.exp : 0f;
        experience!.Text = $"{VUtil.GetStringFormatNum(system.XP)}{Say(" XP")}";
    }

    private void AddLevel(Area row)
    {
        SceneObject badge = Object.AddPlate("Level", "card.selected", row.LeftPart(42f).Centre(42f, 42f)).Object;
        level = badge.AddLabel("Label", "", TypeScale.Figure, badge.Room(), align: TextAlign.Centre);
        rankIcon = Object.AddSprite("RankIcon", "", row.WithoutLeft(48f).LeftPart(38f).Centre(38f, 38f));
        Area text = row.WithoutLeft(92f);
        rank = Object.AddLabel("Rank", "", TypeScale.Strong, text.Move(0f, 10f));
        levelProgress = Object.AddMeter("LevelProgress", text.LeftPart(132f).Move(0f, -10f).Centre(132f, 6f), 0f, Palette.Sea);
        experience = Object.AddLabel("Experience", "", TypeScale.Caption, text.WithoutLeft(142f).Move(0f, -10f), Palette.Ash);
    }

    private void AddTitle(Area row)
    {
        // The button receives the action that Back holds at this moment, so setting Back later
        // does not change it.
        Object.AddButton(
            BackButton,
            "",
            row.LeftPart(Metrics.TouchSize).Centre(Metrics.TouchSize, Metrics.TouchSize),
            Back,
            symbol: "back"
        );
        Area place = row.WithoutLeft(Metrics.TouchSize + Metrics.Gap + 2f);
        Object.AddLabel("Title", Title, TypeScale.Heading, place);
        Object.AddLabel("Note", Note, TypeScale.Caption, place.Move(0f, -13f), Palette.Ash);
        PlaceTitle();
    }

    /// <summary>Alone it stands in the middle.</summary>
    private void PlaceTitle()
    {
        SceneObject title = Object.Child("Title")!;
        title.LocalPosition = title.LocalPosition with { Y = string.IsNullOrWhiteSpace(Note) ? 0f : 8f };
    }

    private Label AddBalance(string item, Area place)
    {
        // The plate bears the item's name, by which PositionOf and AddPlus find it again. The
        // first 38 of its width belong to the icon, and the returned label takes the rest.
        SceneObject well = Object.AddPlate(item, "well", place.Centre(place.Width, Metrics.TouchSize)).Object;
        well.AddIcon("Icon", item, well.Room().LeftPart(38f).Centre(Metrics.IconSmall, Metrics.IconSmall));
        return well.AddLabel(
            "Label",
            "",
            TypeScale.Figure,
            well.Room().WithoutLeft(38f).WithoutRight(Metrics.Gap),
            align: TextAlign.Right
        );
    }

    private sealed class ShownEnergy
    {
        /// <summary>
        /// The holder is a class so that the Energy setter can change the state inside the slot;
        /// with a struct it would be assigning to a copy. It begins with the type's default value
        /// and not waiting.
        /// </summary>
        public (SellingAPType, bool) State;
    }
}
