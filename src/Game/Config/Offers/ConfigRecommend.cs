using System.Globalization;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>An offer, or one step of a chain of offers, with its titles and its timing.</summary>
public sealed class RecommendRecord
{
    public int id;

    /// <summary>0 for players who have never paid, 1 for those who have.</summary>
    public int curUserType;
    public string name = "";

    public string title1 = "";
    public float posX1,
        posY1;
    public string color1 = "";
    public int size1;

    public string title2 = "";
    public float posX2,
        posY2;
    public string color2 = "";
    public int size2;

    public string title3 = "";
    public float posX3,
        posY3;
    public string color3 = "";
    public int size3;

    public string title4 = "";
    public float posX4,
        posY4;
    public string color4 = "";
    public int size4;

    public int nextPromo,
        userType1,
        userType2;

    /// <summary>Seconds on sale, of the alert, and until the next offer.</summary>
    public long lifeTime_,
        alertTime,
        delayTime;

    /// <summary>How often the offer comes again, each time with a life of its own: seconds joined by ";".</summary>
    public int repeat;
    public string timePerRepeat = "";

    /// <summary>Seconds on sale this time. Repetitions beyond the list last as long as its last one.</summary>
    public long lifeTime
    {
        get
        {
            string[] times = timePerRepeat.Split(';', StringSplitOptions.RemoveEmptyEntries);
            int count = Math.Min(ConfigManager.instance.game.player.curPromoRepeat_, Math.Min(repeat, times.Length));
            return count > 0 && long.TryParse(times[count - 1], NumberStyles.Integer, CultureInfo.InvariantCulture, out long time)
                ? time
                : lifeTime_;
        }
    }
}

public sealed class ConfigRecommend() : GConfigDataTable<RecommendRecord>("ConfigRecommed")
{
    public RecommendRecord? GetConfigById(int id) => FindRecordByIndex(nameof(RecommendRecord.id), id);

    public int GetFirstPromoID() => records[0].id;

    public int GetFirstPromoIDByUserType(int userType) => records.Find(row => row.curUserType == userType)?.id ?? -1;

    public int GetNumOfPromos() => count;

    protected override void OnDataLoaded()
    {
        if (VSystem.instance?.isUseCheat == true)
        {
            records.ForEach(row => row.delayTime = 1);
        }

        RebuildIndexField<int>(nameof(RecommendRecord.id));
    }
}
