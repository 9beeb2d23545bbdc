using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Gifts;

namespace SableFen.Game.Tests.Battle;

public sealed class GiftTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    /// <summary>Triggers stand on hatch lids, on boards and round the living. On top of one, a gift would hang in the air.</summary>
    [Fact]
    public void A_gift_lies_on_what_is_solid()
    {
        const float Floor = 0.2f;
        AddBox(new Vector3(0f, Floor - 0.5f, 0f), isTrigger: false);
        AddBox(new Vector3(0f, Floor, 0f), isTrigger: true);
        Assert.Equal(Floor, Gift.OnGround(new Vector3(0.1f, Floor, 0.1f), flat: false).Y, 0.001f);
    }

    private static void AddBox(Vector3 centre, bool isTrigger) =>
        new SceneObject("Box") { LocalPosition = centre }.Add<BoxCollider>(box =>
        {
            box.Size = Vector3.One;
            box.IsTrigger = isTrigger;
        });
}
