/*
 * Stores an energy counter in two forms, as separate local preferences and as one binary record.
 * SaveLocal and LoadLocal share five key prefixes, each followed by the counter's type, so
 * counters of several types lie side by side. ToBinary and LoadFromBinary share five numeric keys
 * instead. The two loads treat gaps differently: LoadLocal keeps the present value of a field that
 * is not stored, while LoadFromBinary overwrites all five.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

public sealed partial class ActionPoint
{
    private const string LOCAL_STR_KEY_TYPE = "typeAP_";
    private const string LOCAL_STR_KEY_CUR_AP = "curAP_";
    private const string LOCAL_STR_KEY_MAX_AP = "maxAP_";
    private const string LOCAL_STR_KEY_RECHARGE_TIME = "rechargeTimeAP_";
    private const string LOCAL_STR_KEY_CHECKPOINT_LAST_RECHARGE = "lastTimeRechargeAP_";

    /// <summary>
    /// Records are read back by these numbers, so changing one would misread the records already
    /// written.
    /// </summary>
    private const int LOCAL_KEY_TYPE = 0;
    private const int LOCAL_KEY_CUR_AP = 1;
    private const int LOCAL_KEY_MAX_AP = 2;
    private const int LOCAL_KEY_RECHARGE_TIME = 3;
    private const int LOCAL_KEY_CHECKPOINT_LAST_RECHARGE = 4;

    public void SaveLocal()
    {
        // An unset counter has no type to build its keys from, and whatever was stored earlier
        // stays.
        if (typeAP == -1)
        {
            return;
        }

        string type = typeAP.ToString(CultureInfo.InvariantCulture);
        Preferences.SetInt(LOCAL_STR_KEY_TYPE + type, typeAP);
        Preferences.SetInt(LOCAL_STR_KEY_CUR_AP + type, curAP);
        Preferences.SetInt(LOCAL_STR_KEY_MAX_AP + type, maxAP);
        Preferences.SetText(LOCAL_STR_KEY_RECHARGE_TIME + type, rechargeTime.ToString(CultureInfo.InvariantCulture));
        // File-time ticks and server milliseconds outgrow an int, so the checkpoint goes in as
        // text.
        Preferences.SetText(
            LOCAL_STR_KEY_CHECKPOINT_LAST_RECHARGE + type,
            checkpointLastRecharge.ToString(CultureInfo.InvariantCulture)
        );
    }

    /// <summary>Reads what is stored of the counter of this type; the rest stays.</summary>
    public void LoadLocal(string APType)
    {
        typeAP = Stored(LOCAL_STR_KEY_TYPE, typeAP);
        curAP = Stored(LOCAL_STR_KEY_CUR_AP, curAP);
        maxAP = Stored(LOCAL_STR_KEY_MAX_AP, maxAP);
        rechargeTime = TextCodecs.Int.Read(Stored(LOCAL_STR_KEY_RECHARGE_TIME, $"{rechargeTime}"));
        checkpointLastRecharge = TextCodecs.Long.Read(
            Stored(LOCAL_STR_KEY_CHECKPOINT_LAST_RECHARGE, $"{checkpointLastRecharge}")
        );

        // T follows from the fallback, which must therefore be of the kind that SaveLocal stored:
        // int for the first three fields, text for the other two.
        T Stored<T>(string prefix, T absent) =>
            Preferences.HasKey(prefix + APType) ? Preferences.Require<T>(prefix + APType) : absent;
    }

    /// <summary>The preferences hold a counter of this type.</summary>
    public static bool IsStored(int type) => Preferences.HasKey($"{LOCAL_STR_KEY_CUR_AP}{type}");

    public byte[] ToBinary()
    {
        var en = new FBEncode(64);
        en.addInt(LOCAL_KEY_TYPE, typeAP);
        en.addInt(LOCAL_KEY_CUR_AP, curAP);
        en.addInt(LOCAL_KEY_MAX_AP, maxAP);
        en.addInt(LOCAL_KEY_RECHARGE_TIME, rechargeTime);
        en.addLong(LOCAL_KEY_CHECKPOINT_LAST_RECHARGE, checkpointLastRecharge);
        return en.toByteArray();
    }

    /// <summary>Takes over a record whole; a damaged one gives an unset counter.</summary>
    public void LoadFromBinary(byte[]? data)
    {
        var de = new FBDecode();
        if (!de.decode(data))
        {
            // Drops whatever the failed decode took in, so the reads below give their defaults:
            // type -1, no points, and a period of -1, which never recharges.
            de.Clear();
        }

        typeAP = de.getInt(LOCAL_KEY_TYPE, -1);
        curAP = de.getInt(LOCAL_KEY_CUR_AP, 0);
        maxAP = de.getInt(LOCAL_KEY_MAX_AP, 0);
        rechargeTime = de.getInt(LOCAL_KEY_RECHARGE_TIME, -1);
        checkpointLastRecharge = de.getLong(LOCAL_KEY_CHECKPOINT_LAST_RECHARGE);
    }
}
