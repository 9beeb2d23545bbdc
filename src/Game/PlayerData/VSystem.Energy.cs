using SableFen.Engine;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>The player's energy. Every change is saved at once. A counter is named by its place in the profile's list.</summary>
public sealed partial class VSystem
{
    /// <summary>Energy of the season modes, while the player is logged in to their servers.</summary>
    public ActionPoint? worldOpsAp,
        pvpAp;

    /// <summary>Each season mode enters its server here when the player has logged in.</summary>
    public Dictionary<SellingAPType, ISeasonEnergy> SeasonEnergy { get; } = [];

    public ActionPoint? EnergyOf(SellingAPType type) =>
        type switch
        {
            SellingAPType.WORLDOPS => worldOpsAp,
            SellingAPType.PVP => pvpAp,
            _ => userData.AP.FirstOrDefault(),
        };

    public ActionPoint GetObjAP(int APType = 0) => userData.AP[APType];

    public int GetMaxAP(int APType = 0) => GetObjAP(APType).maxAP;

    public int GetCurAP(int APType = 0) => GetObjAP(APType).curAP;

    public bool IsAPFull(int APType = 0) => GetObjAP(APType).IsFull();

    public bool IsAPEnough(int amount, int APType = 0) => GetObjAP(APType).IsStillEnough(amount);

    /// <summary>Spends energy; false when there is too little of it.</summary>
    public bool DecreaseAP(int amount, int APType = 0)
    {
        if (!GetObjAP(APType).DecreaseAP(amount))
        {
            return false;
        }

        APChanged();
        return true;
    }

    public void IncreaseAP(int amount, int APType = 0)
    {
        GetObjAP(APType).IncreaseAP(amount);
        APChanged();
    }

    /// <summary>Grants energy, even beyond the maximum.</summary>
    public void IncreaseAPForceMax(int amount, int APType = 0)
    {
        GetObjAP(APType).IncreaseAPForceMax(amount);
        APChanged();
    }

    public void IncreaseFullAP(int APType = 0)
    {
        GetObjAP(APType).IncreaseFull();
        APChanged();
    }

    public void IncreaseMaxRangeAP(int amount, int APType = 0)
    {
        GetObjAP(APType).IncreaseMaxAP(amount);
        SaveAPLocal();
        MaxAPChange?.Invoke();
    }

    /// <summary>Every frame on the map: gives back the energy of the periods that ended.</summary>
    public void UpdateAP()
    {
        for (int i = 0; i < userData.AP.Count; i++)
        {
            if (userData.AP[i].UpdateRecharge())
            {
                APChanged();
            }
        }
    }

    public void UpdateWorldOpsAP() => worldOpsAp?.UpdateRechargeFromRemoteServer();

    public void UpdatePvPAP() => pvpAp?.UpdateRechargeFromRemoteServer();

    public void SaveAPLocal()
    {
        WriteAP();
        Preferences.Save();
    }

    internal void WriteAP()
    {
        foreach (ActionPoint point in userData.AP)
        {
            point.SaveLocal();
        }

        Preferences.SetText("listAPTypes", string.Concat(userData.AP.Select(point => $"{point.typeAP};")));
    }

    private void APChanged()
    {
        SaveAPLocal();
        APChange?.Invoke();
    }
}
