/*
 * Turns JSON text into ad rules for one enum of places and answers which rule applies to a place.
 * Append adds parsed rules as they come, while Merge lays each remote rule over the list in turn,
 * updating, splitting or adding. The order of the list matters: First takes the earliest rule of a
 * place whatever its user type, and For falls back on that one when no rule fits the player.
 * Places are compared by their enum name in lower case.
 */
using System.Globalization;
using System.Text.Json;
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>The rules of one kind of ad, in load order. Their text is JSON: <c>{ "root": [{ "type": "revive", ... }] }</c>.</summary>
public sealed class AdRules<TPlace>
    where TPlace : struct, Enum
{
    private const string All = nameof(USER_TYPE.all),
        Free = nameof(USER_TYPE.free),
        Paid = nameof(USER_TYPE.paid);

    private readonly List<AdsSegment> rules = [];

    public IReadOnlyList<AdsSegment> Rules => rules;

    public void Append(string? json) => rules.AddRange(Parse(json));

    /// <summary>Lays remote rules over those that are there. None is ever removed.</summary>
    public void Merge(string? json) => Parse(json).ForEach(CheckToUpdateCfToList);

    public AdsSegment? First(TPlace place) => FirstOf(NameOf(place));

    /// <summary>A merge may have split a place by user type: the rule that fits the player comes before the first.</summary>
    public AdsSegment? For(TPlace place, string userType)
    {
        // After a split into paid and free, a free player gets the free rule even when the paid
        // one stands earlier.
        string name = NameOf(place);
        return rules.Find(rule => rule.sAdSegmentType == name && rule.IsValidUserType(userType)) ?? FirstOf(name);
    }

    /// <summary>
    /// Must give the same form that Read stores, since rules are found by plain string equality:
    /// FREE_AID becomes "free_aid".
    /// </summary>
    private static string NameOf(TPlace place) => place.ToString().ToLowerInvariant();

    /// <summary>A text that is no JSON holds no rules.</summary>
    private static List<AdsSegment> Parse(string? json)
    {
        if (string.IsNullOrWhiteSpace(json))
        {
            return [];
        }

        try
        {
            using var document = JsonDocument.Parse(json);
            // The list is filled before the document is disposed, because its elements cannot be
            // read afterwards. Entries that Read rejects are null and are dropped by OfType,
            // without losing the others.
            return Member(document.RootElement, "root") is { ValueKind: JsonValueKind.Array } list
                ? [.. list.EnumerateArray().Select(Read).OfType<AdsSegment>()]
                : [];
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Warning($"Ad rules for {typeof(TPlace).Name} are no JSON and are not used: {error.Message}");
            return [];
        }
    }

    private static JsonElement? Member(JsonElement parent, string key) =>
        parent.ValueKind == JsonValueKind.Object && parent.TryGetProperty(key, out JsonElement value) ? value : null;

    private static AdsSegment? Read(JsonElement rule)
    {
        string type = Text("type");
        // A type that names no place of this enum yields null, whatever its letter case; the match
        // is on the whole name.
        return Enum.GetNames<TPlace>().Contains(type.ToUpperInvariant())
            ? new AdsSegment(
                type.ToLowerInvariant(),
                Text("usertype"),
                Number("delay", 0),
                Number("interval", 0),
                Number("intervalMission", -1),
                Number("minmission", 0),
                Number("maxperday", 0),
                Number("maxperss", -1),
                Text("forcestop")
            )
            : null;

        string Text(string key) => Member(rule, key)?.ToString() ?? "";

        // A key that is absent, null or empty gives the default, but text that is no whole number
        // gives 0. So intervalMission is -1 when left out and 0 when it reads "abc".
        int Number(string key, int missing) =>
            Text(key) is not { Length: > 0 } text ? missing
            : int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number
            : 0;
    }

    private AdsSegment? FirstOf(string name) => rules.Find(rule => rule.sAdSegmentType == name);

    private void CheckToUpdateCfToList(AdsSegment remote)
    {
        // Each remote rule is laid down before the next is looked at, so a later one can match a
        // rule that an earlier one has just added or changed.
        if (rules.Find(rule => rule.IsMatch(remote.sAdSegmentType, remote.sUserType)) is { } match)
        {
            match.UpdateInfo(remote);
        }
        else
        {
            PushNewRecordCfToList(remote);
        }
    }

    private void PushNewRecordCfToList(AdsSegment remote)
    {
        AdsSegment? first = FirstOf(remote.sAdSegmentType);
        // A remote rule for all users takes over the place's first rule instead of standing beside
        // it.
        if (first != null && remote.sUserType == All)
        {
            first.UpdateInfo(remote);
            first.ChangeUserType(All);
            return;
        }

        // The old rule for all is narrowed to the other group: with "revive" for all and a remote
        // "revive" for free, the old one becomes paid and the remote is added for free. If the
        // first rule is not for all, or there is none, the remote is only added.
        if (first?.sUserType == All)
        {
            first.ChangeUserType(remote.sUserType == Free ? Paid : Free);
        }

        rules.Add(remote);
    }
}
