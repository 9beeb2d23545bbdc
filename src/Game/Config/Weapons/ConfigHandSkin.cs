/*
 * Holds the glove rows and answers what each pair adds. A row builds its own card text:
 * GetDetailString takes the lines from detailID, fetches each text by number and lets Bonus append
 * the row's figure for a short code. The table answers single bonuses by handID through an index
 * built on load, while the search by name walks the rows.
 */
using System.Globalization;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>A pair of gloves.</summary>
public sealed class HandSkinRecord : SkinBonuses
{
    public int handID;
    public string picName = "",
        matName = "";

    /// <summary>The card's lines, each in its colour.</summary>
    public string GetDetailString()
    {
        // A line reads colour:text id, with an optional third part that names a bonus:
        // FF0000:120:DB with damageBonus 0.15 becomes [FF0000], text 120, " +15%" and [-]. A line
        // of another shape, or whose id is no integer, is skipped.
        var lines = detailID.Split(';', StringSplitOptions.RemoveEmptyEntries);
        var text = "";
        for (var place = 0; place < lines.Length; place++)
        {
            var parts = lines[place].Split(':');
            if (parts.Length is 2 or 3 && int.TryParse(parts[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
            {
                var bonus = parts.Length == 3 ? Bonus(parts[2]) : "";
                text += $"[{parts[0]}]{VUtil.GetString(id, false)}{bonus}[-]{(place < lines.Length - 1 ? "\n" : "")}";
            }
        }

        return text;
    }

    /// <summary>
    /// HR, FT and CE print their value as it stands, so headShotRate 5 reads +5%; the other listed
    /// codes hold fractions.
    /// </summary>
    private string Bonus(string code) =>
        code switch
        {
            "BS" => Percent(buffStarLevel),
            "PB" => Percent(penetrateBonus),
            "HC" => Percent(headshotCashBonus),
            "HR" => $" +{headShotRate}%",
            "DB" => Percent(damageBonus),
            "AR" => Percent(accuracyRateBonus),
            "IB" => Percent(iceBulletRate),
            "CR" => Percent(criticalRateBonus),
            "FR" => Percent(fireRateBonus),
            "FT" => $" +{freezeTime}s",
            "CE" => $" +{clipSizeExt}",
            _ => "",
        };

    /// <summary>
    /// As a float, 0.15 times 100 is 15.000001; seven digits bring it back to 15.
    /// </summary>
    private static string Percent(float fraction) => string.Create(CultureInfo.InvariantCulture, $" +{fraction * 100:G7}%");
}

public sealed class ConfigHandSkin() : GConfigDataTable<HandSkinRecord>("ConfigHandSkin")
{
    public HandSkinRecord? GetIDSkinRecords(int handID) => FindRecordByIndex(nameof(HandSkinRecord.handID), handID);

    public HandSkinRecord? GetConfigById(int id) => records.Find(glove => glove.handID == id);

    public HandSkinRecord? GetConfigByName(string picName) => records.Find(glove => glove.picName == picName);

    public List<HandSkinRecord> GetHandSkinRecord() => records;

    /// <summary>
    /// A glove without a row adds 0.
    /// </summary>
    public float GetDamageBonus(int handID) => GetIDSkinRecords(handID)?.damageBonus ?? 0;

    public ushort GetClipSize(int handID) => GetIDSkinRecords(handID)?.clipSizeExt ?? 0;

    public float GetFireRateBonus(int handID) => GetIDSkinRecords(handID)?.fireRateBonus ?? 0;

    public float GetIceBulletPercent(int handID) => GetIDSkinRecords(handID)?.iceBulletRate ?? 0;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(HandSkinRecord.handID));
}
