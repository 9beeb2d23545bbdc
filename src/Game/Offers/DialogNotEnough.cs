using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Opens by itself whenever a price cannot be paid: how much is missing, and where it comes from.</summary>
[Template("Prefab/UI/DialogNotEnough")]
public sealed class DialogNotEnough : GameScreen
{
    private static readonly Dictionary<eTypeMoney, (string Title, string Icon, string Source)> pages = new()
    {
        [eTypeMoney.GameMoney] = ("Not enough cash", "cash", "Every mission pays cash, and supply runs pay most."),
        [eTypeMoney.PayMoney] = ("Not enough gold", "gold", "Gold comes with new ranks, quests and finished regions."),
        [eTypeMoney.PvPMedal] = ("Not enough medals", "medal", "Medals are won in battles against other wardens."),
    };

    /// <summary>The currency that is short.</summary>
    private eTypeMoney currency;

    private DialogFrame frame = null!;
    private Sprite icon = null!;
    private Label amount = null!;
    private Label source = null!;

    public bool isOpen => IsOpen;

    /// <summary>What is missing: the price without what the player has.</summary>
    public int currentMoney { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Alert;

    public void ShowMe(eTypeMoney money, int price)
    {
        VSystem game = VSystem.instance;
        int balance = money switch
        {
            eTypeMoney.GameMoney => game.gameMoney,
            eTypeMoney.PayMoney => game.payMoney,
            _ => game.pvpMedal,
        };
        currency = money;
        currentMoney = price - balance;
        Open();
    }

    public void BtnCancel() => Close();

    public override void Refresh()
    {
        frame.Title = Say(pages[currency].Title);
        icon.SpriteName = Icons.SpriteName(pages[currency].Icon);
        amount.Text = VUtil.GetStringFormatNum(currentMoney);
        source.Text = Say(pages[currency].Source);
    }

    protected override void Build()
    {
        frame = AddFrame("", 440f, 290f);
        frame.Accent = Palette.Danger;
        SceneObject well = frame.Object.AddPlate("Missing", "well", frame.Body.TopPart(84f)).Object;
        icon = well.AddIcon("Icon", "gold", well.Room().LeftPart(100f).Centre(Metrics.IconLarge, Metrics.IconLarge));
        Area text = well.Room().WithoutLeft(108f).WithoutRight(Metrics.Gap);
        well.AddLabel("Caption", Say("You still need"), TypeScale.Caption, text.TopPart(34f), Palette.Ash);
        amount = well.AddLabel("Amount", "", TypeScale.Headline, text.WithoutTop(26f).WithoutBottom(Metrics.Small));
        source = frame.Object.AddText("Source", "", frame.Body.WithoutTop(96f));
        frame.Object.AddButton("BtnCancel", Say("OK"), frame.ButtonPlaces(1)[0], BtnCancel, ButtonKind.Primary);
    }
}
