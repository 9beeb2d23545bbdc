/*
 * Derives the names under which StoreSkin looks for a skin's effect and materials.
 */
using SableFen.Game.Config;
using SableFen.Game.Net;

namespace SableFen.Game.Core;

/// <summary>The names of what a skin's bundle holds besides its picture. A gun's skin is named "gun_n".</summary>
public static partial class VUtil
{
    /// <summary>
    /// "AK47_4" gives "AK47_effect_4"; a name that does not split into exactly two parts only gets
    /// "_effect" added.
    /// </summary>
    public static string ConvertSkinNameToEffectName(string skinName) =>
        skinName.Split('_') is [var gun, var number] ? $"{gun}_effect_{number}" : skinName + "_effect";

    /// <summary>
    /// Materials "body;scope" and skin number 4 give "body_4" and "scope_4". Null means an unknown
    /// gun or another form of name.
    /// </summary>
    public static string[]? ConvertSkinNameToMaterialName(string skinNameWithoutSpace) =>
        skinNameWithoutSpace.Split('_') is [var gun, var number]
        && BundleUtil.gunMaterialDefine.TryGetValue(gun, out string? materials)
            ? Array.ConvertAll(materials.Split(';'), material => $"{material}_{number}")
            : null;

    /// <summary>
    /// Null for a name outside the glove table, which sends StoreSkin on to the gun table.
    /// </summary>
    public static string[]? ConvertHandSkinNameToMaterialName(string handSkinName) =>
        ConfigManager.instance.configHandSkin.GetConfigByName(handSkinName) is { } glove ? [glove.matName] : null;
}
