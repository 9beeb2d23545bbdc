using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>Moves the profile to and from its cloud copy on the game server, which keeps it under the games service's player id.</summary>
public sealed class VClient
{
    /// <summary>There is one at a time: of two, the older copy could arrive last.</summary>
    public bool IsUploading { get; private set; }

    /// <summary>The revision of the copy that the player has agreed to replace. Not saved: unless that succeeds, he is asked again.</summary>
    public string AgreedCopy { private get; set; } = "";

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    /// <summary>Is there a cloud copy, and what rank and money does it hold? The reply is the caller's to read.</summary>
    public void DoAskUserDataVisible(string id, Action<int, byte[]?> response) =>
        Send(VKCmd.VK_CMD_ASK_USER_DATA_IS_VISIBLE, id, null, response);

    public void DoLoadUserData(string id, Action<int, byte[]?> response) => Send(VKCmd.VK_CMD_LOAD_USER_DATA, id, null, response);

    /// <param name="replaceable">The revision of the copy of another profile that it may replace; any, when none is given.</param>
    public void DoSaveUserData(string userId, byte[] content, Action<int, byte[]?> response, string? replaceable = null) =>
        Send(VKCmd.VK_CMD_SAVE_USER_DATA, userId, content, response, replaceable);

    /// <param name="callback">Hears the transport's code only.</param>
    public void AskUserDataVisible(Action<int> callback) => DoAskUserDataVisible(Player.ggid, (code, _) => callback(code));

    /// <param name="answer">
    /// The server's summary of the player's copy. Nothing when the answer did not come or was damaged: that must not pass for "no
    /// copy", or the player would overwrite his own.
    /// </param>
    public void FindCloudCopy(Action<FBDecode?> answer) =>
        DoAskUserDataVisible(Player.ggid, (code, data) => answer(Reply.OfSummary(code, data)));

    /// <param name="done">Hears whether the copy is gone.</param>
    public void DeleteUserData(string id, Action<bool> done) =>
        AfterUpload(() => Send(VKCmd.VK_CMD_DELETE_ACCOUNT, id, null, (code, data) => done(Reply.OfSuccess(code, data) != null)));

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
    /// <param name="isConfirmed">The player has asked for it, and for a copy that is kept in step.</param>
    public void SaveUserData(Action<int>? callback, bool isConfirmed = false)
    {
        if (
            !HttpClient.isInternetReachable
            || Player.IsGGIDNull()
            || !Game.isDataLoadOK
            || !Preferences.Store.MayWrite
            || (!isConfirmed && (!Player.isSynchonized || Game.IsCloudCopyForeign))
        )
        {
            callback?.Invoke(SaveLoadResultCode.FAILED);
            return;
        }

        if (IsUploading)
        {
            AfterUpload(() => SaveUserData(callback, isConfirmed));
            return;
        }

        IsUploading = true;
        if (isConfirmed)
        {
            Game.SaveGameLocal(); // Automatic uploads are part of a write.
        }

        (int, int, int) summary = (Game.level, Game.payMoney, Game.gameMoney);
        (string id, byte[] record) = (Player.ggid, Player.ToBinayData());
        string replaceable = isConfirmed ? AgreedCopy : Player.ReplaceableCopy;
        Preferences.SaveThen(isOnDisk =>
        {
            if (isOnDisk)
            {
                DoSaveUserData(id, record, Hear, replaceable);
            }
            else
            {
                Hear(HttpClient.Failed, null); // The older profile on disk would take this copy for its own.
            }
        });

        void Hear(int code, byte[]? data)
        {
            IsUploading = false;
            FBDecode? reply = Reply.OfSummary(code, data);
            bool isStored = Reply.IsSuccess(reply);
            if (isStored)
            {
                Player.isSynchonized |= isConfirmed; // An automatic one must not undo a switching off that came after it.
                (Game.crtLevelOnCloud, Game.crtGoldOnCloud, Game.crtCashOnCloud) = summary;
                (Game.RevisionOnCloud, Game.IsCloudEmpty) = (CopyRevision.Of(record), false);
                Game.SettleCloudCopy();
            }
            else if (reply?.containsKey(VKKeys.VK_RESP_KEY_COPY_REVISION) == true)
            {
                Game.HearOfForeignCopy(reply);
            }

            callback?.Invoke(isStored ? SaveLoadResultCode.SUCCESS : SaveLoadResultCode.FAILED);
            Preferences.Save(); // What was saved meanwhile goes up with the next write.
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

    private void AfterUpload(Action action)
    {
        Game.StartRoutine(Waiting());

        IEnumerator<Wait> Waiting()
        {
            yield return Wait.Until(() => !IsUploading);
            action();
        }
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
            request.addString(VKKeys.VK_PROTOCOL_KEY_REPLACEABLE_COPY, replaceable);
        }

        HttpClient.instance?.SendCmd(command, request.toByteArray(), response);
    }
}
