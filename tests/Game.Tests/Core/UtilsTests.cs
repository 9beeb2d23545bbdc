/*
 * Checks the helpers of Utils on small scene trees and plain values: search by name, path names,
 * reparenting, clearing, parsing and array comparison. The tree test is one sequence, in which
 * later checks rely on the parents and positions set before them.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

public sealed class UtilsTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Objects_are_found_named_moved_and_cleared_in_their_tree()
    {
        var root = new SceneObject("Root") { Layer = 9 };
        var hand = new SceneObject("Hand", root);
        var finger = new SceneObject("FingerLeft", hand);
        var other = new SceneObject("FINGER", root);
        StringMatchOptions anyCase = StringMatchOptions.StartWith | StringMatchOptions.IgnoreCase;
        // The order is that of a walk down the tree: FingerLeft, below Hand, comes before its
        // uncle FINGER.
        Assert.Equal([finger, other], Utils.FindChildrenByName(root, "finger", anyCase));
        // The root itself is not searched, so its own name finds null.
        Assert.Equal(
            (finger, null),
            (Utils.FindChildByName(root, "Left", StringMatchOptions.EndWith), Utils.FindChildByName(root, "Root"))
        );

        Assert.Equal("Hand/FingerLeft", Utils.GetSceneObjectRelativeName(finger, root));
        // Finger does not lie below other, so the whole path from the top is given.
        Assert.Equal("/Root/Hand/FingerLeft", Utils.GetSceneObjectRelativeName(finger, other));
        Assert.Equal("/Root/Hand|Camera", Utils.GetObjectFullName(hand.Add<Camera>()));

        root.LocalPosition = new(5f, 0f, 0f);
        var loose = new SceneObject("Loose") { LocalPosition = new(1f, 0f, 0f) };
        var part = new SceneObject("Part", loose);
        // The local 1 is kept under a root at 5, which makes 6 in the world. Layer 9 reaches the
        // child part too.
        Utils.SetParent(root, loose, SetParentOptions.PreserveLocalTransform | SetParentOptions.SetParentLayer);
        Assert.Equal((6f, 9), (loose.Position.X, part.Layer));
        Utils.SetParent(hand, loose, SetParentOptions.None);
        Assert.Equal(6f, loose.Position.X);

        Utils.DestroyAllChildrenByName(hand, "Loose");
        run.Step();
        Assert.Equal([finger], hand.Children);
        Utils.DestroyAllChildren(root);
        // Destroyed objects are looked for only after a step has run.
        run.Step();
        Assert.Empty(root.Children);
    }

    /// <summary>
    /// For bool, "1" with blanks around it and "true" in capitals count as true, while other text
    /// is false. An empty number and an unsupported type give null.
    /// </summary>
    [Theory]
    [InlineData(typeof(float), "1.5", 1.5f)]
    [InlineData(typeof(int), "-7", -7)]
    [InlineData(typeof(bool), " 1 ", true)]
    [InlineData(typeof(bool), "TRUE", true)]
    [InlineData(typeof(bool), "yes", false)]
    [InlineData(typeof(string), "1", "1")]
    [InlineData(typeof(SceneID), "Harbour", SceneID.Harbour)]
    [InlineData(typeof(int), "", null)]
    [InlineData(typeof(DateTime), "1", null)]
    public void Texts_become_values_of_the_type_asked_for(Type type, string text, object? value) =>
        Assert.Equal(value, Utils.ParseStringToValue(type, text));

    /// <summary>
    /// Lengths must agree, and then what stands on the left is looked for on the right. In the
    /// first row both 1s find the same 1, and the unmatched 2 does no harm. Null equals null but
    /// not an empty array.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 1 }, new[] { 1, 2 }, true)] // Matches are not used up.
    [InlineData(new[] { 1, 3 }, new[] { 1, 2 }, false)]
    [InlineData(new[] { 1 }, new[] { 1, 1 }, false)]
    [InlineData(null, null, true)]
    [InlineData(null, new int[0], false)]
    public void Arrays_compare_without_their_order(int[]? left, int[]? right, bool isSame) =>
        Assert.Equal(isSame, Utils.IsArrayTheSameIgnoreOrder(left, right, (one, other) => one == other));
}
