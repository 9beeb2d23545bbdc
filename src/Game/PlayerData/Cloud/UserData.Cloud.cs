using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>The whole profile as one record, for its cloud copy. <see cref="CloudKeys"/> lists what it carries.</summary>
public sealed partial class UserData
{
    /// <summary>Many times what an event and the offers of one copy take.</summary>
    private const int MostRest = 64 * 1024;

    /// <summary>
    /// What the cloud copy loaded last holds of an event and of offers that the server had not named by then. It is saved with the
    /// profile until they are, or a battle pass that the player has paid for would begin anew.
    /// </summary>
    public byte[] RestOfCloudCopy = [];

    /// <summary>
    /// The entries of the live event and the offers, as they were when a run last knew which are on. They go up again with the copy of
    /// a run that does not know.
    /// </summary>
    public byte[] NamedPart = [];

    /// <summary>Names this profile in the copies that it writes.</summary>
    public string CopyWriter = NewWriter();

    /// <summary>The revision of the copy that this profile was loaded from.</summary>
    public string ReplaceableCopy = "";

    /// <summary>The server and the event's settings have said what is on.</summary>
    private static bool IsAllNamed => VSystem.instance.lazyEventController.IsKnown && ServerConfigManager.instance.IsHeard;

    public byte[] ToBinayData()
    {
        VSystem.instance.CompleteProfile();
        byte[] own = Write(CloudKeys.Now());
        return IsAllNamed ? own : Join(Join(own, NamedPart), RestOfCloudCopy);
    }

    /// <summary>
    /// The last save is lost, and the cloud may hold it: that copy is another profile's from now on, so the player is asked before it
    /// is replaced.
    /// </summary>
    internal void BecomeAnotherWriter() => CopyWriter = NewWriter();

    /// <summary>Before the profile is saved.</summary>
    internal void KeepNamedPart()
    {
        byte[] now = Write([.. CloudKeys.Now().Where(key => key.IsOfEvent)]);
        NamedPart = IsAllNamed ? now : Join(now, NamedPart);
    }

    /// <summary>
    /// Takes over a record, all of it or nothing: it is read into a copy first, which must stand being saved and loaded. False, with
    /// a line in the log, when it does not. What the replaced profile had saved is gone afterwards.
    /// </summary>
    public bool ToThisByBinaryData(byte[]? data)
    {
        var de = new FBDecode();
        if (
            (
                data is not { Length: > 0 } ? "it is empty"
                : !de.TryRead(data) ? de.Error
                : FaultIn(de, KeysInOrder())
            ) is
            { } fault
        )
        {
            Log.Warning($"The cloud copy is damaged and is not used: {fault}");
            return false;
        }

        VSystem.instance.ReplaceSavedProfile(() => TakeOver(data!, de));
        return true;
    }

    /// <summary>The server has named an event or an offer: takes over what the copy loaded last holds of it.</summary>
    internal void TakeRestOfCloudCopy()
    {
        var de = new FBDecode();
        if (RestOfCloudCopy.Length == 0 || !de.TryRead(RestOfCloudCopy))
        {
            return;
        }

        CloudKey[] named = [.. CloudKeys.Now().Where(key => de.containsKey(key.Key))];
        if (named.Length > 0 && FaultIn(de, named) == null)
        {
            Read(de, named);
            RestOfCloudCopy = RestOf(RestOfCloudCopy);
            VSystem.instance.SaveGameLocal(forceSave: true);
        }
    }

    private static string NewWriter() => Guid.NewGuid().ToString("N");

    /// <summary>Which event the player is in follows from what is read first.</summary>
    private static IEnumerable<CloudKey> KeysInOrder()
    {
        foreach (CloudKey key in CloudKeys.Now().Where(key => !key.IsOfEvent))
        {
            yield return key;
        }

        foreach (CloudKey key in CloudKeys.Now().Where(key => key.IsOfEvent))
        {
            yield return key;
        }
    }

    /// <summary>A record, and what another one has besides. A damaged one adds nothing.</summary>
    private static byte[] Join(byte[] record, byte[] other)
    {
        var own = new FBDecode();
        return own.TryRead(record) && new FBDecode().TryRead(other)
            ? [.. record, .. FBDecode.Select(other, key => !own.containsKey(key))]
            : record;
    }

    private void TakeOver(byte[] data, FBDecode de)
    {
        VSystem game = VSystem.instance;
        ReplaceableCopy = CopyRevision.Of(data);
        NamedPart = RestOfCloudCopy = [];
        Read(de, CloudKeys.Now().Where(key => !key.IsOfEvent));
        RepairAfterReading(de);
        game.lastplayinglocaltime = 0; // On the map was the replaced profile.

        // A new player's battle pass is another event, with other keys.
        game.lazyEventController.ReInitAllStaticVariables();
        Read(de, CloudKeys.Now().Where(key => key.IsOfEvent));
        RestOfCloudCopy = RestOf(data);
        if (game.EventStatics.Form == EventForm.FORM4)
        {
            game.BattlePassQuestManager.Reset();
            game.BattlePassQuestManager.Init();
        }

        game.AnnounceCloudProfile();
    }

    private void Read(FBDecode de, IEnumerable<CloudKey> keys)
    {
        foreach (CloudKey key in keys)
        {
            key.Read(this, de);
        }
    }

    private byte[] Write(CloudKey[] keys)
    {
        var en = new FBEncode(8 * FBEncode.BUFFER_SIZE);
        Array.ForEach(keys, key => key.Write(this, en));
        return en.toByteArray();
    }

    /// <summary>A copy that has been read, without the entries that the profile would write itself now: those are taken over.</summary>
    private byte[] RestOf(byte[] copy)
    {
        CloudKey[] known = CloudKeys.Now();
        HashSet<int> taken = [.. known.Select(key => key.Key)];
        var own = new FBDecode();
        own.TryRead(Write(known));
        byte[] rest = FBDecode.Select(copy, key => !taken.Contains(key) && !own.containsKey(key));
        return rest.Length <= MostRest ? rest : [];
    }

    /// <summary>Why a profile with these values would not load at the next start; none when it would.</summary>
    private string? FaultIn(FBDecode de, IEnumerable<CloudKey> keys)
    {
        var trial = (UserData)MemberwiseClone();
        trial.friendlist = new FacebookFriendList();
        return VSystem.instance.FaultIn(trial, () =>
        {
            foreach (CloudKey key in keys)
            {
                try
                {
                    key.Read(trial, de);
                }
                catch (Exception fault)
                    when (fault
                            is InvalidDataException
                                or FormatException
                                or OverflowException
                                or IndexOutOfRangeException
                                or ArgumentException
                    )
                {
                    throw new InvalidDataException($"key {key.Key}: {fault.Message}", fault);
                }
            }
        });
    }

    private void RepairAfterReading(FBDecode de)
    {
        if (!de.containsKey(VKKeys.VK_USERDATA_KEY_WO_ID) && !IsGGIDNull())
        {
            _woid = _ggid;
        }

        if (!de.containsKey(VKKeys.VK_USERDATA_KEY_SPENT_STAMPS))
        {
            SpentStamps = Math.Min(SpentStamps, level); // The copy is older than that. The next rank shall bring a stamp.
        }

        equipedPVPItems = equipedPVPItems.Where(slot => slot.Value > 0).ToDictionary();
        ConvertOlderValues(hasNewEndlessGuns: de.containsKey(VKKeys.VK_USERDATA_KEY_ENDLESS_GUN_USED_V2_LENGTH));
        VSystem.instance.RenewImpossibleValues();
    }
}
