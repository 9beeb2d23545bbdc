/*
 * Holds one partner quest with its progress and lifetime, and converts it to and from a line of
 * text. InitQuest builds a new quest from a link's values, LoadData restores a stored one, and
 * ToRawData writes the fields in exactly the order that LoadData matches by position, so the two
 * must change together. LoadData takes only plain digits within DateTime's range as the creation
 * time, and ignores fields after the ninth. After creation only the counter and the status change,
 * both through SetCrtCounter.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Services.CrossPromotionController;

namespace SableFen.Game.Services;

/// <summary>A quest that a partner game has set. It is stored as nine fields joined by commas.</summary>
public sealed class CRQuestData
{
    public DateTime timeCreate { get; private init; }

    /// <summary>The partner's code.</summary>
    public string gameName { get; private init; } = "";

    public string iconGame { get; private init; } = "";

    public CR_QUEST_STATUS status { get; private set; }

    public CR_QUEST_TYPE type { get; private init; }

    /// <summary>The count or level to reach.</summary>
    public int total { get; private init; }

    /// <summary>
    /// Counted from timeCreate, so progress does not extend it.
    /// </summary>
    public int expireInSeconds { get; private init; }

    public int crtCounter { get; private set; }

    public string callbackUrl { get; private init; } = "";

    /// <summary>The texts come from a link: the stored form's separators are escaped in the address and dropped from the names.</summary>
    public static CRQuestData InitQuest(
        string gName,
        string icon,
        CR_QUEST_TYPE questType,
        int questCounter,
        int expireSeconds,
        string cbUrl
    ) =>
        new()
        {
            timeCreate = new DateTime(Countdown.Begin()),
            gameName = Replace(gName, "", ""),
            iconGame = Replace(icon, "", ""),
            type = questType,
            total = questCounter,
            expireInSeconds = expireSeconds,
            callbackUrl = Replace(cbUrl, "%2C", "%3B"),
        };

    /// <summary>None for a record that is short or damaged.</summary>
    public static CRQuestData? LoadData(string rawdata) =>
        rawdata.Split(',')
            is [var created, var state, var kind, var goal, var lifetime, var url, var game, var icon, var counted, ..]
        && long.TryParse(created, NumberStyles.None, CultureInfo.InvariantCulture, out long ticks)
        && ticks <= DateTime.MaxValue.Ticks
        && Net.AdsRule.Numbers($"{state},{kind},{goal},{lifetime},{counted}", ',') is { } numbers
            ? new()
            {
                timeCreate = new DateTime(ticks, DateTimeKind.Local),
                status = (CR_QUEST_STATUS)numbers[0],
                type = (CR_QUEST_TYPE)numbers[1],
                total = numbers[2],
                expireInSeconds = numbers[3],
                callbackUrl = url,
                gameName = game,
                iconGame = icon,
                crtCounter = numbers[4],
            }
            : null;

    /// <summary>
    /// A quest without a name gives an empty text, which LoadData turns into null for want of nine
    /// fields. The invariant format keeps the numbers readable whatever the device's language.
    /// </summary>
    public string ToRawData() =>
        gameName == ""
            ? ""
            : FormattableString.Invariant(
                $"{timeCreate.Ticks},{(int)status},{(int)type},{total},{expireInSeconds},{callbackUrl},{gameName},{iconGame},{crtCounter}"
            );

    /// <summary>
    /// Either condition is enough: a stored DONE holds even with a counter of 3 out of 5, and a
    /// goal of 0 is met from the start.
    /// </summary>
    public bool IsCompleted() => status == CR_QUEST_STATUS.DONE || crtCounter >= total;

    public bool IsExpired() => Countdown.Since(timeCreate, TimeSpan.FromSeconds(expireInSeconds)).IsOver;

    public void IncreaseCounter(int deltaCounter) => SetCrtCounter(crtCounter + deltaCounter);

    public void SetCrtCounter(int value)
    {
        crtCounter = value;
        // DONE is never taken back here: at 5 of 5 the status becomes DONE, and a later value of 3
        // lowers the counter only.
        status = crtCounter >= total ? CR_QUEST_STATUS.DONE : status;
    }

    public string GetFullGameName() => CRConst.GetGameNameFromCode(gameName);

    public string GetGameIconUrl() => CRConst.GetUrlGameIcon(iconGame);

    /// <summary>
    /// Neither separator may survive in a field, or the record would split in the wrong place. With
    /// the escapes, "a,b;c" becomes "a%2Cb%3Bc"; with empty replacements it becomes "abc".
    /// </summary>
    private static string Replace(string text, string comma, string semicolon) =>
        text.Replace(",", comma, StringComparison.Ordinal).Replace(";", semicolon, StringComparison.Ordinal);
}
