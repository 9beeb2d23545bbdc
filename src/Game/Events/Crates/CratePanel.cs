using SableFen.Art.Interface;
using SableFen.Art.Loot;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crates;

/// <summary>
/// One of the two crates: its price, and how far its next big win is. An opening lets the bar grow by one part; after a big win
/// it stays full until the rewards are claimed, and then runs empty.
/// </summary>
public sealed class CratePanel : Component
{
    /// <summary>Parts of the whole bar in a second.</summary>
    private const float Growing = 0.1f,
        Draining = 0.75f;

    private const int TextBigWinEvery = 5276,
        TextBigWin = 100010;

    private Meter progress = null!;
    private Label count = null!,
        description = null!,
        price = null!;
    private Sprite token = null!;
    private Button open = null!;
    private float curProgress;

    public LazyEventCrate Crate { get; private set; }

    /// <summary>From the payment until the bar has grown.</summary>
    public bool IsOpening { get; private set; }

    /// <summary>The bar is full of a big win and has yet to run empty.</summary>
    public bool WillReset { get; private set; }

    public string Count => count.Text;

    public float Progress => progress.Value;

    private static LazyEventController Live => VSystem.instance.lazyEventController;

    /// <summary>Every opening of this number is a big win; with 0 none is.</summary>
    private int Interval => Live.GetMaxTimeOpenToGetBigWin((int)Crate);

    private int Opened => Crate == LazyEventCrate.CHEAP ? Player.SilverBoxOpened : Player.GoldenBoxOpened;

    private static UserData Player => VSystem.instance.userData;

    public static CratePanel Add(SceneObject parent, Area place, LazyEventCrate crate, Action buy) =>
        parent
            .AddPlate($"{crate}", crate == LazyEventCrate.EPIC ? "card.selected" : "card", place)
            .Object.Add<CratePanel>(made =>
            {
                made.Crate = crate;
                made.Build(buy);
            });

    public static string SpriteOf(LazyEventCrate crate) =>
        crate == LazyEventCrate.EPIC ? "halloween_gold_trunk" : "halloween_silver_trunk";

    /// <summary>At rest, as the profile says.</summary>
    public void Refresh()
    {
        int cost = Live.GetTokensCost((int)Crate);
        bool canPay = cost >= 0 && VSystem.instance.lazyEventTokens >= cost;
        price.Text = cost < 0 ? "" : VUtil.GetStringFormatNum(cost);
        open.SetKind(canPay && Crate == LazyEventCrate.EPIC ? ButtonKind.Primary : ButtonKind.Second);
        price.Color = canPay ? open.Style!.ContentColor : Palette.Danger;
        VUtil.SetIconForBattlePass(token);
        string colour = Crate == LazyEventCrate.EPIC ? "FAFA77" : "29EB73";
        description.Text =
            Interval == 0
                ? ""
                : VUtil.ParseString(TextBigWinEvery, [Math.Max(1, Interval), $"[{colour}]{VUtil.GetString(TextBigWin)}[-]"]);
        if (!IsOpening && !WillReset)
        {
            ShowCount(Interval > 0 ? Opened % Interval : 0);
            progress.Value = Interval > 0 ? (float)(Opened % Interval) / Interval : 0f;
        }
    }

    /// <summary>The crate was paid for and counted.</summary>
    public void BeginOpening()
    {
        (IsOpening, curProgress) = (true, 0f);
        ShowCount(Live.isRoundBigWin((int)Crate, Opened) || Interval < 1 ? Interval : Opened % Interval);
    }

    /// <summary>True in the frame in which the bar has grown.</summary>
    public bool Grow()
    {
        if (!IsOpening)
        {
            return false;
        }

        float grown = Clock.Delta * Growing;
        curProgress += grown;
        progress.Value += grown;
        if (Interval > 0 && curProgress <= 1f / Interval)
        {
            return false;
        }

        IsOpening = false;
        WillReset = Live.isRoundBigWin((int)Crate, Opened);
        progress.Value =
            WillReset ? 1f
            : Interval > 0 ? (float)(Opened % Interval) / Interval
            : 0f;
        return true;
    }

    /// <summary>Runs empty after a big win.</summary>
    public void Drain()
    {
        progress.Value = MathF.Max(0f, progress.Value - Clock.Delta * Draining);
        if (progress.Value <= 0f)
        {
            WillReset = false;
            ShowCount(0);
        }
    }

    /// <summary>The screen closed in between: nothing is under way any more.</summary>
    public void Rest() => IsOpening = WillReset = false;

    private void ShowCount(int opened)
    {
        progress.Object.Active = count.Object.Active = Interval > 0;
        count.Text = $"{opened}/{Interval}";
    }

    private void Build(Action buy)
    {
        bool isEpic = Crate == LazyEventCrate.EPIC;
        Area room = Object.Room().Inset(Metrics.Inset, Metrics.Gap),
            foot = room.BottomPart(56f),
            bar = room.WithoutBottom(56f + Metrics.Gap).BottomPart(22f),
            words = room.WithoutBottom(56f + 22f + 2f * Metrics.Gap).BottomPart(24f),
            art = room.WithoutTop(32f).WithoutBottom(56f + 22f + 24f + 3f * Metrics.Gap);
        Object.AddLabel(
            "Name",
            VUtil.GetString(isEpic ? 100009 : 100008),
            TypeScale.Heading,
            room.TopPart(30f),
            align: TextAlign.Centre
        );
        Object.AddLight(
            "Glow",
            "light",
            art.Centre(art.Height * 1.5f, art.Height * 1.2f),
            isEpic ? Palette.Signal : Palette.Sea,
            0.3f
        );
        float height = MathF.Min(232f, art.Height);
        Object.AddSprite("Trunk", SpriteOf(Crate), art.Centre(height * 1.25f, height), LootSprites.CrateAtlas);
        description = Object.AddLabel("Description", "", TypeScale.Strong, words, Palette.Ash, TextAlign.Centre);
        progress = Object.AddMeter("Progress", bar.WithoutRight(62f).Centre(bar.Width - 62f, 10f), 0f, Palette.Signal);
        count = Object.AddLabel("Count", "", TypeScale.Figure, bar.RightPart(54f), align: TextAlign.Right);

        open = Object.AddButton("BtnOpen", Say("OPEN"), foot, buy);
        open.HasPrice = true;
        SceneObject face = open.Face!;
        Area[] halves = face.Room().Inset(Metrics.Gap, 0f).Columns(2, Metrics.Small);
        Label caption = open.Part<Label>("Face/Label");
        (caption.Rect, caption.Align) = (halves[0], TextAlign.Right);
        token = face.AddSprite("Token", "", halves[1].LeftPart(32f).Centre(32f, 32f));
        price = face.AddLabel("Price", "", TypeScale.Heading, halves[1].WithoutLeft(38f));
    }
}
