/*
 * Buys the small pack of gold through the bank's own pages against a local server, then checks the
 * balance once the store has no open purchase left. The driver finds controls by name, which is
 * why the test renames one button on the way.
 */
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

public sealed class BankTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public BankTests() => VirtualScreen.Start();

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void Gold_is_bought_with_the_real_mouse_and_arrives_once()
    {
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        game.Click("BtnClaim");
        VSystem.instance.userData.level = 3; // For as many stamps.
        game.Click("BtnBank");
        game.Click("TabPayMoney");
        int gold = VSystem.instance.payMoney;
        // The card is picked by what it sells, and its button gets a name that Click can look up.
        GuiManager
            .instance.guiPayment.Cards.Single(card => card.purchaseIdOfBtn == (int)PurchaseItems.PayMoneySmall)
            .btnBuy.Object.Name = "Chosen";
        game.Click("Chosen");
        game.Click("BtnPay");
        game.Click("BtnOK");
        game.Await(() => PaymentController.Platform.GetPurchases().Count == 0, "the order's confirmation");
        // One pack is 80 gold, so an order granted twice would show as gold + 160.
        Assert.Equal(gold + 80, VSystem.instance.payMoney);
        game.CloseWindow();
    }
}
