using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>The whole profile as one record, for its cloud copy. <see cref="CloudKeys"/> lists what it carries.</summary>
public sealed partial class UserData
{
    public byte[] ToBinayData()
    {
        battlePassQuestStatus = VSystem.instance.battlePassQuestManager.QuestStatusToSaveData() ?? battlePassQuestStatus;
        var en = new FBEncode(8 * FBEncode.BUFFER_SIZE);
        Array.ForEach(CloudKeys.Now(), key => key.Write(this, en));
        return en.toByteArray();
    }

    /// <summary>
    /// Takes over a record, all of it or nothing: it is read into a copy first, which must pass the checks of the local load.
    /// False, with a line in the log, when it does not.
    /// </summary>
    public bool ToThisByBinaryData(byte[]? data)
    {
        var de = new FBDecode();
        if (
            (
                data is not { Length: > 0 } ? "it is empty"
                : !de.TryRead(data) ? de.Error
                : FaultIn(de)
            ) is
            { } fault
        )
        {
            Log.Warning($"The cloud copy is damaged and is not used: {fault}");
            return false;
        }

        VSystem game = VSystem.instance;
        LoadedCopy copy = LoadedCopy.Last = new LoadedCopy(de);
        copy.Read(this, CloudKeys.Now().Where(key => !key.IsOfEvent));
        RepairAfterReading(de);
        game.lastplayinglocaltime = Math.Max(0, de.getLong(VKKeys.VK_USERDATA_KEY_LAST_LOCAL_TIME_PLAYING));
        curPromoRepeat = curPromoRepeat_; // The setter restarts the promotions' life times.

        // A new player's battle pass is another event, with other keys.
        game.eventStatics.RecheckBattlePassNewUserConfig();
        copy.Read(this, CloudKeys.Now().Where(key => key.IsOfEvent));
        if (game.eventStatics.Form == EventForm.FORM4)
        {
            game.battlePassQuestManager.Reset();
            game.battlePassQuestManager.Init();
        }

        game.AnnounceCloudProfile();
        return true;
    }

    /// <summary>The server has named an event or an offer: takes over what the copy loaded in this run holds of it.</summary>
    internal void TakeRestOfCloudCopy()
    {
        if (LoadedCopy.Last is { } copy && copy.Rest() is { Length: > 0 } rest && FaultIn(copy.Record) == null)
        {
            copy.Read(this, rest);
            VSystem.instance.SaveGameLocal(forceSave: true);
        }
    }

    private string? FaultIn(FBDecode de)
    {
        var trial = (UserData)MemberwiseClone();
        trial.friendlist = new FacebookFriendList();
        foreach (CloudKey key in CloudKeys.Now())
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
                return $"key {key.Key}: {fault.Message}";
            }
        }

        return VSystem.instance.ImpossibleValueIn(trial) is { } name ? $"the game never writes such a \"{name}\"" : null;
    }

    private void RepairAfterReading(FBDecode de)
    {
        if (!de.containsKey(VKKeys.VK_USERDATA_KEY_WO_ID) && !IsGGIDNull())
        {
            _woid = _ggid;
        }

        equipedPVPItems = equipedPVPItems.Where(slot => slot.Value > 0).ToDictionary();
        ConvertOlderValues(hasNewEndlessGuns: de.containsKey(VKKeys.VK_USERDATA_KEY_ENDLESS_GUN_USED_V2_LENGTH));
    }
}
