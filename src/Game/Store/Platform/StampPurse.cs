using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Store;

/// <summary>
/// Ration stamps, which pay in the local store: one with each rank of the player's. So what is sold there helps without
/// outweighing what battles pay. An order holds its stamps until it is delivered, so that both are stored in one piece; then they
/// are spent in the write that has the goods.
/// </summary>
internal static class StampPurse
{
    public static int Stamps =>
        Math.Max(0, VSystem.instance.level - VSystem.instance.userData.SpentStamps - PaymentController.StampsOfWaitingOrders);

    /// <summary>Empty where a store takes money.</summary>
    public static string Notice =>
        PaymentController.Platform.TakesMoney
            ? ""
            : string.Format(UiScreen.Say("Stamps: {0}. Each rank brings one. No real money."), Stamps);

    /// <summary>From 2 for the smallest pack to 20 for the largest: a square root, as there are 51 ranks.</summary>
    /// <param name="dollars">The product's list price.</param>
    public static int PriceOf(float dollars) => Math.Max(1, (int)MathF.Round(2f * MathF.Sqrt(dollars)));

    public static string Write(int stamps) => string.Format(UiScreen.Say("{0} stamps"), stamps);
}
