/*
 * Gathers the skin sets that one banner shows, each with its place and size. As soon as the rows
 * are loaded, the skins text of each is parsed into a list, so that screens can read the ids
 * directly.
 */
namespace SableFen.Game.Config;

/// <summary>A spot of a banner that shows a set of skins.</summary>
public sealed class ConfigLazyEvent4RedempBigRewardCollectionNewRecord
{
    public int CollectionId,
        PositionX,
        PositionY,
        ColliderSizeX,
        ColliderSizeY,
        nameId,
        hintId;
    public string skins = "";
    public int BannerId;

    [NotInFile]
    public List<int> listSkin = [];
}

public sealed class ConfigLazyEvent4RedempBigRewardCollectionNew()
    : GConfigDataTable<ConfigLazyEvent4RedempBigRewardCollectionNewRecord>("ConfigLazyEvent4RedempBigRewardCollectionNew")
{
    /// <summary>
    /// A banner can have several sets; one without any gives an empty list, not null.
    /// </summary>
    public List<ConfigLazyEvent4RedempBigRewardCollectionNewRecord> GetRecordsByBannerId(int banner) =>
        records.FindAll(row => row.BannerId == banner);

    protected override void OnDataLoaded() => records.ForEach(row => row.listSkin = SkinList.Parse(row.skins));
}
