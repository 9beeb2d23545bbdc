using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>Moves the profile to and from its cloud copy on the game server, which keeps it under the games service's player id.</summary>
public sealed partial class VClient
{
    /// <summary>Uploads that are not answered yet.</summary>
    private int uploads;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    /// <summary>Is there a cloud copy, and what rank and money does it hold? The reply is the caller's to read.</summary>
    public void DoAskUserDataVisible(string id, Action<int, byte[]?> response) =>
        Send(VKCmd.VK_CMD_ASK_USER_DATA_IS_VISIBLE, id, null, response);

    public void DoLoadUserData(string id, Action<int, byte[]?> response) => Send(VKCmd.VK_CMD_LOAD_USER_DATA, id, null, response);

    /// <param name="replaceable">The revisions of the copies that it may replace; any, when none is given.</param>
    public void DoSaveUserData(string userId, byte[] content, Action<int, byte[]?> response, string? replaceable = null) =>
        Send(VKCmd.VK_CMD_SAVE_USER_DATA, userId, content, response, replaceable);

    /// <param name="callback">Hears the transport's code only.</param>
    public void AskUserDataVisible(Action<int> callback) => DoAskUserDataVisible(Player.ggid, (code, _) => callback(code));

    /// <summary>Replaces the profile by its cloud copy. After a failure the profile is untouched.</summary>
    /// <param name="callback">Hears a <see cref="SaveLoadResultCode"/>.</param>
    public void LoadUserData(Action<int> callback)
    {
        if (!HttpClient.isInternetReachable || !Game.gPGSManager.isSignedIn())
        {
            callback(SaveLoadResultCode.FAILED);
            return;
        }

        DoLoadUserData(Player.ggid, (code, data) =>
            callback(Apply(Reply.OfSuccess(code, data)) ? SaveLoadResultCode.SUCCESS : SaveLoadResultCode.FAILED)
        );
    }

    /// <summary>
    /// Replaces the cloud copy, if it is one that this profile wrote or was loaded from. Nothing is sent without an id, under which it
    /// could never be loaded, nor by a game that cannot save, or in place of a profile that could not be read.
    /// </summary>
    /// <param name="callback">Hears a <see cref="SaveLoadResultCode"/>.</param>
    /// <param name="isConfirmed">The player has agreed to replace the copy that the server last told of.</param>
    public void SaveUserData(Action<int>? callback, bool isConfirmed = false)
    {
        if (
            !HttpClient.isInternetReachable
            || Player.IsGGIDNull()
            || !Game.isDataLoadOK
            || !Preferences.Store.MayWrite
            || takeOvers > 0
            || (Game.IsCloudCopyForeign && !isConfirmed)
        )
        {
            callback?.Invoke(SaveLoadResultCode.FAILED);
            return;
        }

        // The reply to an automatic upload must not undo a switching off that came after it.
        bool turnsOn = !Player.isSynchonized;
        (int, int, int) summary = (Game.level, Game.payMoney, Game.gameMoney);
        byte[] record = Player.ToBinayData();
        string revision = CopyRevision.Of(record);
        (string id, string replaceable) = (
            Player.ggid,
            string.Join(';', isConfirmed ? Player.CloudRevisions.Append(Game.RevisionOnCloud) : Player.CloudRevisions)
        );
        uploads++;
        Player.AddSentCopy(revision);
        if (isConfirmed)
        {
            Game.SaveGameLocal(); // Automatic uploads are part of a write.
        }

        // Whenever the game is killed, it knows the copies that it has sent.
        Preferences.SaveThen(_ => Send());

        void Send()
        {
            if (Player.CloudRevisions.Contains(revision))
            {
                DoSaveUserData(id, record, Hear, replaceable);
            }
            else
            {
                Hear(HttpClient.Failed, null); // A copy has been loaded meanwhile.
            }
        }

        void Hear(int code, byte[]? data)
        {
            uploads--;
            FBDecode? reply = Reply.OfSummary(code, data);
            string held = Reply.IsSuccess(reply) ? revision : reply?.getString(VKKeys.VK_RESP_KEY_COPY_REVISION, null) ?? "";

            // A later upload may have overtaken this one.
            bool isStored = Reply.IsSuccess(reply) || Player.CloudRevisions.Contains(held);
            if (isStored)
            {
                Player.isSynchonized |= turnsOn;
                (Game.crtLevelOnCloud, Game.crtGoldOnCloud, Game.crtCashOnCloud) = summary;
                (Game.RevisionOnCloud, Game.IsCloudEmpty) = (held, false);
                Player.ConfirmCopy(held);
                Game.SettleCloudCopy();
            }
            else if (held != "")
            {
                Game.HearOfForeignCopy(reply!);
            }

            callback?.Invoke(isStored ? SaveLoadResultCode.SUCCESS : SaveLoadResultCode.FAILED);
        }
    }

    private static bool Apply(FBDecode? reply)
    {
        if (reply?.getBinary(VKKeys.VK_RESP_KEY_BINARY_DATA) is not { } record)
        {
            return false;
        }

        CDebug.Log($"Data reesponse = {record.Length}");
        if (!Player.ToThisByBinaryData(record))
        {
            return false;
        }

        Player.isSynchonized = true;
        Game.SettleCloudCopy();
        Game.IsNewRegisterUser = false;
        ServerConfigManager.instance.BattlePassNewUserRecheck();
        return true;
    }

    private static void Send(int command, string id, byte[]? profile, Action<int, byte[]?> response, string? replaceable = null)
    {
        var request = new FBEncode();
        request.addString(VKKeys.VK_PROTOCOL_KEY_USER_ID, id);
        if (profile != null)
        {
            request.addBinary(VKKeys.VK_PROTOCOL_KEY_USER_BINARY_DATA, profile);
        }

        if (replaceable != null)
        {
            request.addString(VKKeys.VK_PROTOCOL_KEY_REPLACEABLE_COPIES, replaceable);
        }

        HttpClient.instance?.SendCmd(command, request.toByteArray(), response);
    }
}
