using SableFen.Engine;
using SableFen.Game.Offers;

namespace SableFen.Game.Core;

/// <summary>The supply depot's free spins. They come back in playing time: a wait stands still while the game is closed.</summary>
public sealed partial class VSystem
{
    /// <summary>Real time at which the rest of each wait was last brought up to date.</summary>
    public float[] lastRealTimeFreeSpin = [0, 0, 0];

    /// <summary>Some reel could hold another free spin.</summary>
    public bool IsNeedCheckFreeSpin() => Enumerable.Range(0, TGConst.maxFreeSpin.Count).Any(LacksFreeSpin);

    /// <summary>Gives each reel whose wait is over its free spin.</summary>
    public void RefillFreeSpins()
    {
        for (int reel = 0; reel < TGConst.maxFreeSpin.Count; reel++)
        {
            if (LacksFreeSpin(reel) && WaitOfReel(reel) < 0f)
            {
                userData.numOfFreeSpin[reel]++;
            }
        }
    }

    /// <summary>Seconds until the next free spin; none when every reel has its own.</summary>
    public float? WaitForFreeSpin() =>
        Enumerable.Range(0, TGConst.maxFreeSpin.Count).Where(LacksFreeSpin).Select(reel => (float?)WaitOfReel(reel)).Min();

    /// <summary>Takes a reel's free spin. The wait for the next one grows with all that were ever used.</summary>
    public void UseFreeSpin(int reel)
    {
        IReadOnlyList<int> waits = TGConst.TimeToReSpin;
        int step = Math.Clamp(userData.playFreeSpinTime++ / TGConst.maxFreeSpin.Count, 0, waits.Count - 1);
        userData.numOfFreeSpin[reel]--;
        userData.remainFreeSpinTime[reel] = waits[step];
        lastRealTimeFreeSpin[reel] = (float)Clock.RealTime;
    }

    /// <summary>A new day ends every wait.</summary>
    public void SetFreeSpinInNewDay() => Array.Clear(userData.remainFreeSpinTime);

    /// <summary>Every reel has one free spin, at once.</summary>
    public void ResetFreeSpin()
    {
        Array.Fill(userData.numOfFreeSpin, 1);
        SetFreeSpinInNewDay();
        isGameResourceChanged = true;
    }

    private bool LacksFreeSpin(int reel) => userData.numOfFreeSpin[reel] < TGConst.maxFreeSpin[reel];

    private float WaitOfReel(int reel) =>
        userData.remainFreeSpinTime[reel] - ((float)Clock.RealTime - lastRealTimeFreeSpin[reel]);

    /// <summary>What is saved is the rest of each wait.</summary>
    private void UpdateFreeSpinTimes()
    {
        for (int reel = 0; reel < TGConst.maxFreeSpin.Count; reel++)
        {
            if (userData.remainFreeSpinTime[reel] > 0f)
            {
                userData.remainFreeSpinTime[reel] = Math.Max(0f, WaitOfReel(reel));
                lastRealTimeFreeSpin[reel] = (float)Clock.RealTime;
            }
        }
    }
}
