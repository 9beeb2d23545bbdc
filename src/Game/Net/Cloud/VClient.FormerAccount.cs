using System.Security.Cryptography;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>
/// Who had an account of an older version may have his only cloud copy under its id. That copy is stored under the present id too;
/// the old one stays, since another player's device may have the same old id.
/// </summary>
public sealed partial class VClient
{
    /// <summary>A digest of the record that was taken over.</summary>
    private const string TakenOverKey = "cloud_copy_taken_over";

    /// <summary>Under way. The old copy would replace whatever the player uploads meanwhile.</summary>
    private int takeOvers;

    /// <summary>Looks under the player's id, and then under the one that older versions gave him.</summary>
    /// <param name="answer">
    /// The server's summary. Nothing when one of the answers did not come or was damaged: that must not pass for "no copy", or the
    /// player would overwrite his own.
    /// </param>
    public void FindCloudCopy(Action<FBDecode?> answer)
    {
        if (FormerId is not { } formerId)
        {
            DoAskUserDataVisible(Player.ggid, (code, data) => answer(Reply.OfSummary(code, data)));
            return;
        }

        takeOvers++;
        DoAskUserDataVisible(Player.ggid, (code, data) =>
        {
            FBDecode? summary = Reply.OfSummary(code, data);
            if (summary != null && !Reply.IsSuccess(summary))
            {
                TakeOver(formerId, summary, End);
            }
            else
            {
                End(summary);
            }
        });

        void End(FBDecode? summary)
        {
            takeOvers--;
            answer(summary);
        }
    }

    /// <summary>Deletes the player's copy, and the one that it was taken over from unless somebody has gone on with that.</summary>
    /// <param name="done">Hears whether all of it is gone.</param>
    public void DeleteUserData(string id, Action<bool> done) => Game.StartRoutine(DeleteAfterUploads(id, done));

    /// <summary>An upload that is still on its way would bring the copy back.</summary>
    private IEnumerator<Wait> DeleteAfterUploads(string id, Action<bool> done)
    {
        while (uploads > 0)
        {
            yield return Wait.Frame;
        }

        DeleteFormer(isGone =>
        {
            if (isGone)
            {
                Delete(id, done);
            }
            else
            {
                done(false);
            }
        });
    }

    private static string? FormerId => GPGSManager.Service.FormerUserId is { } id ? id + BuildInfo.IdSuffix : null;

    private void TakeOver(string formerId, FBDecode none, Action<FBDecode?> answer)
    {
        DoLoadUserData(formerId, (code, data) =>
        {
            FBDecode? reply = Reply.OfSummary(code, data);
            if (reply != null && !Reply.IsSuccess(reply))
            {
                GPGSManager.Service.FormerUserId = null;
                answer(none);
                return;
            }

            byte[]? record = reply?.getBinary(VKKeys.VK_RESP_KEY_BINARY_DATA);
            if (record == null || !new FBDecode().TryRead(record))
            {
                answer(null);
                return;
            }

            byte[] own = FBDecode.Select(record, key => key != VKKeys.VK_USERDATA_KEY_GGID);
            DoSaveUserData(Player.ggid, own, Saved, replaceable: "");

            void Saved(int savedCode, byte[]? savedData)
            {
                if (Reply.OfSuccess(savedCode, savedData) == null)
                {
                    answer(null);
                    return;
                }

                Preferences.SetText(TakenOverKey, DigestOf(record));
                Preferences.Save();
                DoAskUserDataVisible(Player.ggid, (askedCode, askedData) => answer(Reply.OfSummary(askedCode, askedData)));
            }
        });
    }

    private void DeleteFormer(Action<bool> done)
    {
        string takenOver = Preferences.GetText(TakenOverKey);
        if (takenOver == "" || FormerId is not { } formerId)
        {
            done(true);
            return;
        }

        DoLoadUserData(formerId, (code, data) =>
        {
            FBDecode? reply = Reply.OfSummary(code, data);
            if (reply?.getBinary(VKKeys.VK_RESP_KEY_BINARY_DATA) is { } record && DigestOf(record) == takenOver)
            {
                Delete(formerId, done);
            }
            else
            {
                done(reply != null);
            }
        });
    }

    private static void Delete(string id, Action<bool> done) =>
        Send(VKCmd.VK_CMD_DELETE_ACCOUNT, id, null, (code, data) => done(Reply.OfSuccess(code, data) != null));

    private static string DigestOf(byte[] record) => Convert.ToHexString(SHA256.HashData(record));
}
