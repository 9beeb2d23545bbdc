/*
 * Lets the player pick a number of copies of one mod and trade them. Show stores the mod and
 * resets the choice; the slider and the button for all copies both end in ChooseModAmountChange,
 * which sets numtrade and redraws, and OnTradeClick passes that number to ModManager.Trade.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>How many copies of a mod to trade.</summary>
[Template("Prefab/UI/Mod/ModExchangePopup")]
public sealed class ModExchangePopup : GameScreen
{
    private const int TextChosen = 10534,
        TextPoints = 10535;

    private DialogFrame frame = null!;
    private ModItem modicon = null!;
    private Label point = null!,
        modtrade = null!;
    private Slider amoutselect = null!;
    private Button btnTrade = null!;
    private ModInventory modInventory = null!;

    public int numtrade { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(ModInventory mod)
    {
        // This must come before Choose, which reads the mod's amount and redraws from its record.
        modInventory = mod;
        Choose(0f);
        Open();
    }

    public void OnClickSelectAll() => Choose(1f);

    public void ChooseModAmountChange(float share)
    {
        // The cast drops the fraction: with 5 copies, a share of 0.5 gives 2, a share of 1 gives
        // all 5, and a share of 0.1 gives 0, which disables the trade button.
        numtrade = (int)(share * modInventory.amount);
        Refresh();
    }

    public void OnTradeClick()
    {
        ModManager.Instance.Trade(modInventory, numtrade);
        Close();
    }

    public override void Refresh()
    {
        frame.Title = VUtil.GetString(modInventory.Record.NameId);
        modicon.Init(modInventory);
        modtrade.Text = VUtil.ParseString(TextChosen, [numtrade]);
        point.Text = Pair(VUtil.GetString(TextPoints), numtrade * modInventory.TradePoints);
        btnTrade.IsInteractable = numtrade > 0;
    }

    protected override void Build()
    {
        frame = AddFrame("", 520f, 290f);
        frame.AddCloseButton(Close);
        Area text = frame.Body.WithoutLeft(144f);
        modicon = ModItem.Add(frame.Object, "Mod", frame.Body.LeftPart(120f).Centre(120f, 120f), null);
        point = frame.Object.AddLabel("Points", "", TypeScale.Heading, text.TopPart(40f), Palette.Signal);
        modtrade = frame.Object.AddLabel("Chosen", "", TypeScale.Body, text.WithoutTop(44f).TopPart(28f));
        amoutselect = frame.Object.AddSlider(
            "Amount",
            text.BottomPart(56f).TopPart(Metrics.TouchSize),
            0f,
            ChooseModAmountChange
        );
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnAll", Say("All of them"), places[0], OnClickSelectAll);
        btnTrade = frame.Object.AddButton("BtnTrade", Say("Confirm"), places[1], OnTradeClick, ButtonKind.Primary);
    }

    private void Choose(float share)
    {
        amoutselect.Value = share;
        amoutselect.Show();
        // Called directly, so that numtrade and the texts are set whether or not assigning Value
        // reports a change.
        ChooseModAmountChange(share);
    }
}
