/*
 * Loads and stores the marks for bought special offers. ReadSpecialOfferMarks and
 * WriteSpecialOfferMarks both walk SpecialOfferMarks, which pairs each key with a reference to its
 * field, so the two cannot disagree about keys. WriteProfile calls the writing half at the end of
 * each profile save.
 */
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>What is bought of the server's special offers. Each offer has keys of its own, so that the next one begins anew.</summary>
public sealed partial class VSystem
{
    /// <summary>The server has named the offers under way.</summary>
    public void ReadSpecialOfferMarks()
    {
        foreach ((string key, Place<bool> mark) in SpecialOfferMarks())
        {
            // Assigns through the returned reference, straight into userData. A key that was never
            // stored reads as 0, thus not bought.
            mark(this) = Preferences.GetInt(key, 0) == 1;
        }

        userData.TakeRestOfCloudCopy();
    }

    private static IEnumerable<(string Key, Place<bool> Mark)> SpecialOfferMarks()
    {
        ServerConfigManager? server = ServerConfigManager.IsInstanceValid() ? ServerConfigManager.instance : null;
        // Without a valid server config or a running offer nothing is yielded, so stored marks and
        // fields stay untouched.
        if (server is { hasSpecialOfferFromServer: true, currentSpecialOfferCode: var first })
        {
            yield return ("SpOffer1" + first, v => ref v.userData.isBoughtCurrentSpeicalOfferPack1);
            yield return ("SpOffer2" + first, v => ref v.userData.isBoughtCurrentSpeicalOfferPack2);
        }

        if (server is { hasSpecialOfferForm2FromServer: true, currentSpecialOfferForm2Code: var second })
        {
            yield return ("F2Offer1" + second, v => ref v.userData.isBoughtCurrentSpeicalOfferForm2Pack1);
            yield return ("F2Offer2" + second, v => ref v.userData.isBoughtCurrentSpeicalOfferForm2Pack2);
        }
    }

    private void WriteSpecialOfferMarks()
    {
        foreach ((string key, Place<bool> mark) in SpecialOfferMarks())
        {
            Preferences.SetInt(key, mark(this) ? 1 : 0);
        }
    }
}
