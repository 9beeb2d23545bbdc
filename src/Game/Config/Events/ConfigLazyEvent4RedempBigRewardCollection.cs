/*
 * Finds a set of skins by collection id, with its place and size in the picture. The skins text of
 * each row is parsed into a list once, after loading, so readers use the list and need not split
 * the text.
 */
namespace SableFen.Game.Config;

/// <summary>A spot of the exchange's picture that shows a set of skins.</summary>
public sealed class ConfigLazyEvent4RedempBigRewardCollectionRecord
{
    public int CollectionId,
        PositionX,
        PositionY,
        ColliderSizeX,
        ColliderSizeY,
        nameId,
        hintId;
    public string skins = "";

    /// <summary>
    /// Empty until OnDataLoaded replaces it with the ids parsed from skins.
    /// </summary>
    [NotInFile]
    public List<int> listSkin = [];
}

public sealed class ConfigLazyEvent4RedempBigRewardCollection()
    : GConfigDataTable<ConfigLazyEvent4RedempBigRewardCollectionRecord>("ConfigLazyEvent4RedempBigRewardCollection")
{
    public ConfigLazyEvent4RedempBigRewardCollectionRecord? GetRecordById(int id) => records.Find(row => row.CollectionId == id);

    protected override void OnDataLoaded() => records.ForEach(row => row.listSkin = SkinList.Parse(row.skins));
}
