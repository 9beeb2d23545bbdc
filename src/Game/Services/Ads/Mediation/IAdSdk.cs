namespace SableFen.Game.Services;

/// <summary>The ad network. It answers on the game's thread, on a later frame.</summary>
public interface IAdSdk
{
    void SetHasUserConsent(bool hasConsent);

    /// <summary>Restrictions on the use of the player's data, and the region whose law asks for them.</summary>
    void SetDataProcessingOptions(string[] options, int country = 0, int state = 0);

    /// <summary>None when the player was never asked about this vendor.</summary>
    bool? GetVendorConsent(int vendorId);

    void Initialize(Action initialized);

    void Load(string unitId, IAdListener listener);

    bool IsReady(string unitId);

    /// <summary>Uses up the loaded ad.</summary>
    void Show(string unitId, string? placement, IAdListener listener);
}
