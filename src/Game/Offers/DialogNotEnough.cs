using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Opens by itself whenever a price cannot be paid: how much is missing, and where it comes from.</summary>
public sealed class DialogNotEnough : Component
{
    private const float BoxWidth = 440f,
        BoxHeight = 286f;

    private static readonly Dictionary<eTypeMoney, (string Title, string Icon, string Source)> pages = new()
    {
        [eTypeMoney.GameMoney] = ("Not enough cash", "cash", "Every mission pays cash, and supply runs pay most."),
        [eTypeMoney.PayMoney] = ("Not enough gold", "gold", "Gold comes with new ranks, quests and finished regions."),
        [eTypeMoney.PvPMedal] = ("Not enough medals", "medal", "Medals are won in battles against other wardens."),
    };

    /// <summary>Nothing else opens by itself meanwhile.</summary>
    public bool isOpen => Object.Active;

    /// <summary>What is missing: the price without what the player has.</summary>
    public int currentMoney { get; private set; }

    public void ShowMe(eTypeMoney money, int price)
    {
        VSystem game = VSystem.instance;
        currentMoney =
            price
            - money switch
            {
                eTypeMoney.GameMoney => game.gameMoney,
                eTypeMoney.PayMoney => game.payMoney,
                _ => game.pvpMedal,
            };
        Object.Active = true;
        Object.Empty();
        (string title, string icon, string source) = pages[money];
        Object.AddCover("Cover");
        SceneObject box = Object.AddPlate("Frame", "panel", Object.Room().Centre(BoxWidth, BoxHeight)).Object;
        box.AddFill("Rim", box.Room().TopPart(3f), Palette.Danger);
        Area column = box.Room().Inset(Metrics.Margin);
        box.AddLabel("Title", Say(title), TypeScale.Heading, column.TopPart(28f));
        SceneObject well = box.AddPlate("Missing", "well", column.WithoutTop(28f + Metrics.Gap).TopPart(84f)).Object;
        well.AddIcon("Icon", icon, well.Room().LeftPart(100f).Centre(Metrics.IconLarge, Metrics.IconLarge));
        Area text = well.Room().WithoutLeft(108f).WithoutRight(Metrics.Gap);
        well.AddLabel("Caption", Say("You still need"), TypeScale.Caption, text.TopPart(34f), Palette.Ash);
        well.AddLabel(
            "Amount",
            VUtil.GetStringFormatNum(currentMoney),
            TypeScale.Headline,
            text.WithoutTop(26f).WithoutBottom(Metrics.Small)
        );
        box.AddText("Source", Say(source), column.WithoutTop(136f).TopPart(44f));
        box.AddButton("BtnCancel", Say("OK"), column.BottomPart(46f).RightPart(column.Width / 2f), BtnCancel, ButtonKind.Primary);
        box.OnBack(BtnCancel);
        box.PopIn();
    }

    public void BtnCancel() => Object.Active = false;

    [Template("Prefab/UI/DialogNotEnough")]
    private static SceneObject Build()
    {
        SceneObject dialog = New<DialogNotEnough>("DialogNotEnough");
        dialog.Get<Panel>()!.SortOrder = 40;
        return dialog;
    }
}
