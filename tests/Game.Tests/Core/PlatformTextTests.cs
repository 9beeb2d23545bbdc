/*
 * Checks helpers for the shop, for links, for the device id and for shared pictures. The first
 * test needs no running game; the others make a run, because the id and the picture's shape depend
 * on it.
 */
using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

public sealed class PlatformTextTests
{
    [Fact]
    public void Product_ids_receipts_and_links_are_read()
    {
        // Only an id with the game's prefix and a name after it counts. The foreign id and the
        // bare prefix are dropped.
        Assert.Equal("gold1;", VUtil.makePurchaseSkuSimple("com.qel.k4.a.zombie.gold1;other.gold;com.qel.k4.a.zombie"));
        Assert.Equal(("a", "a.b"), (VUtil.TrimAppleStorePurchaseId("a.appleappstore"), VUtil.TrimAppleStorePurchaseId("a.b")));
        Assert.Equal(
            new DetailPayload("j", "s"),
            VUtil.GetReceiptDetailFromReceipt("""{"Payload":"{\"json\":\"j\",\"signature\":\"s\"}"}""")
        );
        // A receipt without a payload gives null, but one that is not JSON throws, so callers must
        // be ready for both.
        Assert.Null(VUtil.GetReceiptDetailFromReceipt("{}"));
        Assert.Throws<JsonException>(() => VUtil.GetReceiptDetailFromReceipt("{"));
        Assert.Equal("a%20%2B%26b", VUtil.MyEscapeURL("a +&b"));
        Assert.Equal("/7/picture?g&height=9&redirect=false", VUtil.GetPictureURL("7", height: 9));
        Assert.Equal(
            ("12_34", "unknown"),
            (VUtil.ParseUniqueIdFromAvatarUrlFB("http://h/12_34_n.jpg?x=/y"), VUtil.ParseUniqueIdFromAvatarUrlFB("12_34_n.jpg"))
        );
    }

    [Fact]
    public void The_device_id_lasts_for_a_run()
    {
        HashSet<string> ids = [];
        for (int day = 1; day <= 20; day++)
        {
            using var run = new Run(new RunSettings { StartDate = new DateTime(2026, 5, day) });
            // The id is read twice in each of the 20 runs. An id that changed within a run would
            // make the set larger than 20.
            ids.UnionWith([VUtil.UDID.deviceUniqueID, VUtil.UDID.deviceUniqueID]);
        }

        Assert.Equal(20, ids.Count);
        Assert.All(ids, id => Assert.Matches("^[0-9a-z]+$", id));
    }

    [Fact]
    public void A_shared_picture_takes_the_shape_of_the_screen()
    {
        using var run = new Run();
        TextureData small = VUtil.ScaleTexture(new TextureData(2, 1, [0, 0, 0, 255, 200, 0, 0, 255]), 480);
        Assert.Equal((480, 270), (small.Width, small.Height));
        // This is the red byte of the middle pixel in the top row: halfway between 0 and 200, it
        // must be blended to about 100.
        Assert.InRange(small.Pixels[240 * 4], 95, 105);
    }
}
