/*
 * Maps a row's type to a reward kind: exactly "gun" gives GUN, anything else MOD.
 */
using SableFen.Game.Arsenal;

namespace SableFen.Game.Config;

public sealed partial class GLootBoxItemRateRecord
{
    public GameReward.GameRewardType itemType => type == "gun" ? GameReward.GameRewardType.GUN : GameReward.GameRewardType.MOD;
}
