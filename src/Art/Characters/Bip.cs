/*
 * Builds the names by which other code finds a bone, as in Human.Index(Bip.Pelvis). Bones in the
 * middle of the body are constants, while those that come in pairs go through Paired, which writes
 * the letter of the side into the name. Opposite searches for that same letter, so the two must
 * change together.
 */
namespace SableFen.Art.Characters;

/// <summary>The bone names that the game's hit capsules, ragdolls and equipment look for.</summary>
public static class Bip
{
    public const string Root = "Bip001";
    public const string Footsteps = "Bip001 Footsteps";
    public const string Pelvis = "Bip001 Pelvis";
    public const string Spine = "Bip001 Spine";
    public const string Spine1 = "Bip001 Spine1";
    public const string Spine2 = "Bip001 Spine2";
    public const string Neck = "Bip001 Neck";
    public const string Head = "Bip001 Head";
    public const string HeadNub = "Bip001 HeadNub";

    public static string Clavicle(Side side) => Paired(side, "Clavicle");

    public static string UpperArm(Side side) => Paired(side, "UpperArm");

    public static string Forearm(Side side) => Paired(side, "Forearm");

    public static string Hand(Side side) => Paired(side, "Hand");

    public static string Finger1(Side side) => Paired(side, "Finger1");

    public static string Finger11(Side side) => Paired(side, "Finger11");

    public static string Finger12(Side side) => Paired(side, "Finger12");

    public static string Thigh(Side side) => Paired(side, "Thigh");

    public static string Calf(Side side) => Paired(side, "Calf");

    public static string Foot(Side side) => Paired(side, "Foot");

    public static string Toe(Side side) => Paired(side, "Toe0");

    /// <summary>The bone's partner; itself in the middle.</summary>
    public static string Opposite(string bone) =>
        bone.Contains(" L ", StringComparison.Ordinal)
            ? bone.Replace(" L ", " R ", StringComparison.Ordinal)
            : bone.Replace(" R ", " L ", StringComparison.Ordinal);

    /// <summary>
    /// Left gives "Bip001 L Hand", and any other side gives the R. Opposite needs the spaces on
    /// both sides of the letter; a name without them, such as "Bip001 Neck", comes back from it
    /// unchanged.
    /// </summary>
    private static string Paired(Side side, string part) => $"Bip001 {(side == Side.Left ? "L" : "R")} {part}";
}
