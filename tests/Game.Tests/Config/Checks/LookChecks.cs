/*
 * Checks that gloves, gun skins and crafted guns have the art, texts and rows they refer to. Each
 * class passes one table through Rows, and a row reports its first fault only.
 */
using SableFen.Art.Interface;
using SableFen.Art.Weapons;
using SableFen.Engine;

namespace SableFen.Game.Tests.Config;

public sealed class GlovesAreComplete : ContentCheck
{
    public override IEnumerable<string> Faults() => Rows(Tables.configHandSkin, glove => GloveStyle.Named(glove.matName) == null
                ? $"there is no style {glove.matName}"
            : !Atlases.Has(GloveSprites.Atlas, glove.picName) ? $"there is no picture {glove.picName}"
            : Text(glove.nameID) ?? Text(glove.hintID));
}

public sealed class SkinsAreComplete : ContentCheck
{
    /// <summary>
    /// Skin index 0 needs no picture; from 1 on, the atlas must hold the gun's picName, an
    /// underscore and the index, such as name_2.
    /// </summary>
    public override IEnumerable<string> Faults() => Rows(Tables.configItemSkin, skin => Tables.configItem.GetConfigByName(
                skin.picName
            ) == null
                ? $"there is no gun {skin.picName}"
            : skin.index > 0 && !Atlases.Has(GunSprites.LooksAtlas, $"{skin.picName}_{skin.index}") ? "it has no picture"
            : Text(skin.nameID) ?? Text(skin.hintID));
}

public sealed class CraftedGunsHavePieces : ContentCheck
{
    /// <summary>
    /// Only guns with a negative levelUnlock are tested. The pattern fails both for an absent skin
    /// row and for one with no pieces.
    /// </summary>
    public override IEnumerable<string> Faults() =>
        Rows(Tables.configItem, gun =>
            gun.levelUnlock < 0 && Tables.configItemSkin.GetSkinRecord(gun.picName, 0) is not { numOfPart: > 0 }
                ? "no skin row 0 gives its pieces"
                : null
        );
}
