/*
 * Builds the three gifts that LuckyGiftController flies along routes. Each template method passes
 * its model and kind to the shared Build, which adds the mesh, the collider and the controller.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Gifts;

/// <summary>What flies along the routes of gifts.</summary>
internal static class RouteGiftTemplates
{
    [Template("Prefab/Gift/Gift")]
    private static SceneObject BuildGift() => Build(RouteGifts.Gift, eLuckyGift.Gift);

    [Template("Prefab/Gift/SlowDownGift")]
    private static SceneObject BuildSlowDown() => Build(RouteGifts.SlowDown, eLuckyGift.SlowDownGift);

    [Template("Prefab/Gift/PlusTime")]
    private static SceneObject BuildPlusTime() => Build(RouteGifts.PlusTime, eLuckyGift.PlusTime);

    private static SceneObject Build(Prop parcel, eLuckyGift kind)
    {
        var gift = new SceneObject(kind.ToString()) { Layer = GlobalLayers.DynamicObject };
        gift.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (parcel.Mesh, parcel.Material));
        // BeHit ignores a gift without this box and places its splash by it. It reaches from
        // -0.025 to 1.425 in height, so the gift's origin is near its foot.
        gift.Add<BoxCollider>(box => (box.Centre, box.Size) = (new Vector3(0f, 0.7f, 0f), new Vector3(0.6f, 1.45f, 0.6f)));
        gift.Add<LuckyGiftController>(made => made.luckyGift = kind);
        return gift;
    }
}
