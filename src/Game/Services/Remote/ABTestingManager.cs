/*
 * Keeps one group per test in allTestingAB, indexed by ABTestingFunction, and stores them in
 * Preferences as text. Init and LoadFromRawData clear the array, Read fills it from the text,
 * Missing lists slots still at NONE, and AskABType requests those from the server. OnReply then
 * assigns the groups, drawing at random where no usable answer came, and saves them. Until it has
 * run, an undecided slot reads as NONE.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Services;

/// <summary>The player's groups in three tests that the game server runs; drawn here when it cannot be asked. Nothing starts it at present.</summary>
public sealed class ABTestingManager
{
    public const string PLAYERPREFS_ROOT_KEY = "ABTestingTypes";

    /// <summary>Groups that were decided offline.</summary>
    public const string PLAYERPREFS_ROOT_TMP_KEY = "ABTypeLocal";

    /// <summary>
    /// ALL stands last in the enum, so its value is the number of tests, 3. A new test belongs
    /// before it.
    /// </summary>
    private const int Slots = (int)ABTestingFunction.ALL;
    private const int NewMissionSlot = (int)ABTestingFunction.NRU_BALANCE_NEW_MISSION;
    /// <summary>
    /// The reply holds groups by position in the request, not by slot: for "0;2;" slot 0 is under
    /// key 2 and slot 2 under key 3.
    /// </summary>
    private const int FirstGroupKey = 2;

    /// <summary>Players who began before this version of the defaults never meet the new missions' balance.</summary>
    private const int NewMissionVersion = 7;

    private ABTestingType[] allTestingAB = new ABTestingType[Slots];

    /// <summary>
    /// NONE must keep the value 0, because a new array starts with it and Missing takes it as
    /// undecided. The names are what gets stored, so renaming A or B would make saved groups
    /// unreadable.
    /// </summary>
    public enum ABTestingType
    {
        NONE,
        EDITOR,
        A,
        B,
    }

    /// <summary>
    /// The numbers are positions in the stored text and slot numbers in the request, so reordering
    /// would give players another test's group.
    /// </summary>
    public enum ABTestingFunction
    {
        PROMOTE_PACK,
        NRU_BALANCE_V1,
        NRU_BALANCE_NEW_MISSION,
        ALL,
    }

    public enum ABTestingRandomType
    {
        TYPE_50_50,
        TYPE_10_90,
    }

    public bool isInit { get; private set; }

    /// <summary>For the developers' panel.</summary>
    public string Summary => $"UserABType [ {GetPromotePackABType()} ]; NRUType[{GetNRUBalanceABType()}]";

    private static VSystem Game => VSystem.instance;

    public static ABTestingType GetTypeFromString(string? type) =>
        type?.Trim('"') switch
        {
            "A" => ABTestingType.A,
            "B" => ABTestingType.B,
            _ => ABTestingType.NONE,
        };

    public static ABTestingType GetTypeRandom(ABTestingRandomType type)
    {
        int draw = Rng.Range(1, 101);
        // A draw of 12 gives A for TYPE_50_50, being even, but B for TYPE_10_90, being above 10.
        return (type == ABTestingRandomType.TYPE_50_50 ? draw % 2 == 0 : draw <= 10) ? ABTestingType.A : ABTestingType.B;
    }

    public static string GetNRUBalanceABType() => "";

    /// <summary>The server keeps no groups, so what was decided offline is only forgotten.</summary>
    public static void UploadCacheData()
    {
        if (Game.isNetworkAvailable)
        {
            Preferences.Delete(PLAYERPREFS_ROOT_TMP_KEY);
        }
    }

    public void Init(bool forceOffline)
    {
        allTestingAB = new ABTestingType[Slots];
        LoadABType(forceOffline);
        UploadCacheData();
        // Set without waiting for the server: if the reply comes later, missing slots are still
        // NONE here.
        isInit = true;
    }

    public void LoadABType(bool forceOffline)
    {
        Read(Preferences.GetText(PLAYERPREFS_ROOT_KEY));
        AskABType(Missing(Enumerable.Range(0, Slots)), forceOffline);
    }

    /// <summary>Takes the stored form from elsewhere. Only the slots that it names are asked for when they have no group.</summary>
    public void LoadFromRawData(string rawData)
    {
        allTestingAB = new ABTestingType[Slots];
        // For "A;;B" only slots 0 and 2 are named, so nothing is missing and slot 1 stays NONE
        // without being asked for.
        string missing = Missing(Read(rawData));
        if (missing == "")
        {
            // With nothing to ask, AskABType returns at once and OnReply never saves, so it is
            // done here. True keeps the offline key from being written.
            SaveABType(true);
        }

        AskABType(missing, false);
    }

    /// <param name="missingType">Slot numbers, each followed by ";".</param>
    public void AskABType(string missingType, bool forceOffline)
    {
        if (missingType == "")
        {
            return;
        }

        if (forceOffline || !Game.isNetworkAvailable || Net.HttpClient.instance is not { } client)
        {
            // A null reply makes OnReply draw the groups locally.
            OnReply(missingType, null);
            return;
        }

        var request = new FBEncode();
        request.addString(VKKeys.VK_PROTOCOL_KEY_AB_TYPE, missingType);
        client.SendCmd(VKCmd.VK_CMD_ASK_AB_TYPE, request.toByteArray(), (code, data) =>
            OnReply(missingType, code == Net.HttpClient.Ok ? Reply.Decode(data) : null)
        );
    }

    public void DoRandomTypeLocal(string missingType)
    {
        foreach ((_, int slot) in SlotsIn(missingType))
        {
            Assign(slot, GetTypeRandom(slot == NewMissionSlot ? ABTestingRandomType.TYPE_10_90 : ABTestingRandomType.TYPE_50_50));
        }
    }

    public void SaveABType(bool isLoadFromCloud)
    {
        Preferences.SetText(PLAYERPREFS_ROOT_KEY, GetContentData());
        if (!isLoadFromCloud && !Game.isNetworkAvailable)
        {
            Preferences.SetText(PLAYERPREFS_ROOT_TMP_KEY, GetContentData());
        }
    }

    /// <summary>The stored form, as "A;B;NONE;".</summary>
    public string GetContentData() => string.Concat(allTestingAB.Select(group => $"{group};"));

    /// <summary>
    /// False for NONE as well as for B, so an undecided player counts as not in A.
    /// </summary>
    public bool isNRUBalanceTypeA() => allTestingAB[(int)ABTestingFunction.NRU_BALANCE_V1] == ABTestingType.A;

    public bool isNRUBalanceNewMissionTypeA() => allTestingAB[NewMissionSlot] == ABTestingType.A;

    public string GetPromotePackABType() => $"{allTestingAB[(int)ABTestingFunction.PROMOTE_PACK]}";

    public string GetNRUNewMissionBalanceABType() => $"{allTestingAB[NewMissionSlot]}";

    private static IEnumerable<(int Position, int Slot)> SlotsIn(string missingType) =>
        missingType
            .Split(';')
            .Select(
                (entry, position) => (position, Slot: int.TryParse(entry, CultureInfo.InvariantCulture, out int slot) ? slot : -1)
            )
            .Where(entry => entry.Slot is >= 0 and < Slots);

    private void OnReply(string missingType, FBDecode? reply)
    {
        if (reply == null)
        {
            DoRandomTypeLocal(missingType);
        }
        else
        {
            foreach ((int position, int slot) in SlotsIn(missingType))
            {
                ABTestingType given = GetTypeFromString(reply.getString(FirstGroupKey + position, null));
                Assign(slot, given == ABTestingType.NONE ? GetTypeRandom(ABTestingRandomType.TYPE_50_50) : given);
            }
        }

        SaveABType(false);
    }

    /// <summary>Returns the slots that the text has an entry for.</summary>
    private List<int> Read(string stored)
    {
        List<int> named = [];
        // Take ignores entries beyond the known slots, which would otherwise overrun the array.
        foreach ((int slot, string entry) in stored.Replace("\"", "", StringComparison.Ordinal).Split(';').Take(Slots).Index())
        {
            if (entry != "")
            {
                allTestingAB[slot] = GetTypeFromString(entry);
                named.Add(slot);
            }
        }

        // Applies the version rule even when the text has no entry for this slot, so for early
        // players it is B and never missing.
        Assign(NewMissionSlot, allTestingAB[NewMissionSlot]);
        return named;
    }

    private string Missing(IEnumerable<int> slots) =>
        string.Concat(slots.Where(slot => allTestingAB[slot] == ABTestingType.NONE).Select(slot => $"{slot};"));

    /// <summary>
    /// Overrides the given group for the new-mission slot only: newUserVersion 6 gets B whatever
    /// was drawn or sent, 7 keeps its group.
    /// </summary>
    private void Assign(int slot, ABTestingType group) =>
        allTestingAB[slot] = slot == NewMissionSlot && Game.userData.newUserVersion < NewMissionVersion ? ABTestingType.B : group;
}
