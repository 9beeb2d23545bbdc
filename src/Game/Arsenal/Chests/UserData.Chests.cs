using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>An opening that was paid out but not watched to its end: the chest's id, then type, id and amount of each reward.</summary>
    public List<int> UnseenOpening = [];

    /// <summary>Ids of chests that an event has paid and that are still to be opened, one after another.</summary>
    public List<int> WaitingChests = [];

    public bool HasUnseenChests => UnseenOpening.Count > 0 || WaitingChests.Count > 0;

    public sealed partial class LootBoxData
    {
        /// <summary>What it is while the player reads about it, though its event may have ended.</summary>
        public GLootBox? gLootBox { get; set; }

        /// <summary>Seconds of the unlock that are still to run.</summary>
        public long SecondsLeft() =>
            (long)
                Countdown.Until(ref time, TimeSpan.FromSeconds(GetConfig().WaitSeconds), TimeForm.FileSeconds).Left.TotalSeconds;

        public GLootBox GetConfig() => gLootBox ?? ConfigManager.instance.configGLootBox.GetLootBox(boxId)!;

        /// <summary>Gold for opening it now: less with every step of the wait.</summary>
        public int GetInstantPriceByTime()
        {
            GLootBox box = GetConfig();
            (float wait, float step) = (box.waitTime * 60f, box.timePerReduceGoldStep);
            if (state != STATE_WAITING || wait <= 0f || step <= 0f)
            {
                return box.instantOpenPrice;
            }

            float share = 1f - step / wait * MathF.Floor((wait - SecondsLeft()) / step);
            return (int)MathF.Round(box.instantOpenPrice * Math.Clamp(share, 0f, 1f));
        }
    }
}
