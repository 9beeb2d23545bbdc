namespace SableFen.Game.PlayerData;

/// <summary>A season's server as a seller of energy.</summary>
public interface ISeasonEnergy
{
    /// <summary>Gold for one point; -1 until the server has said.</summary>
    int oneAPPrice { get; }

    /// <summary>Asks how much there is, and offers a refill unless it is full.</summary>
    void Request_AskingCrtAP();

    /// <summary>Asks for a full refill or a video's points. A request that fails or is not sent gives all the gold back.</summary>
    void IncreaseAP(bool isFull, int goldPaid);
}
