/*
 * Finds an exchange banner's picture and text id by banner id.
 */
namespace SableFen.Game.Config;

/// <summary>A banner of the battle pass's exchange.</summary>
public sealed class ConfigLazyEvent4RedempBannerRecord
{
    public int BannerId;
    public string BannerImg = "";
    public int desid;
}

/// <summary>
/// The table's name says BigBanner while the class does not, so renaming one must not change the
/// other.
/// </summary>
public sealed class ConfigLazyEvent4RedempBanner()
    : GConfigDataTable<ConfigLazyEvent4RedempBannerRecord>("ConfigLazyEvent4RedempBigBanner")
{
    public ConfigLazyEvent4RedempBannerRecord? GetRecordById(int id) => records.Find(row => row.BannerId == id);
}
