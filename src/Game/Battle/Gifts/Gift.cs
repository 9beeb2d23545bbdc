using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;

namespace SableFen.Game.Battle.Gifts;

/// <summary>
/// What zombies drop comes to the player by itself: one gift after another, the newest first, each with a glow where it lay
/// and its amount a little later.
/// </summary>
public sealed partial class Gift : Component
{
    private const float Interval = 0.3f,
        UntilGranted = 2f;

    private readonly Stack<(ConfigGiftRewardRecord Row, Vector3 Place)> waiting = [];
    private float timeStack;

    /// <summary>Drops one gift; it lies on the ground, or at height 0 where the ground is only something to climb on.</summary>
    public void CreateGift(ConfigGiftRewardRecord gift, Vector3 pos, bool forceonground)
    {
        waiting.Push((gift, VSystem.instance.missiontype == MissionType.AR ? pos : OnGround(pos, forceonground)));
        VSystem.instance.questManager.Counter(QuestType.Bonus);
    }

    /// <summary>Grants a gift at once.</summary>
    public void GetRewardFormGift(ConfigGiftRewardRecord giftReward, Vector3 pos) => GetGift(giftReward, pos);

    /// <summary>Where a gift comes to lie that is dropped here.</summary>
    public static Vector3 OnGround(Vector3 pos, bool flat)
    {
        if (!Physics.RayCast(pos + Vector3.UnitY, -Vector3.UnitY, out RayHit hit, 16384f, triggers: false))
        {
            return pos with { Y = 0f };
        }

        return flat ? hit.Point with { Y = 0f } : hit.Point;
    }

    internal void Collected(ConfigGiftRewardRecord row, Vector3 pos) => StartRoutine(GrantLater(row, pos));

    protected override void Step()
    {
        if (waiting.Count == 0)
        {
            timeStack = 0f;
            return;
        }

        timeStack -= Clock.Delta;
        if (timeStack <= 0f)
        {
            timeStack = Interval;
            (ConfigGiftRewardRecord row, Vector3 place) = waiting.Pop();
            ShowPickUp(row, place);
        }
    }

    private IEnumerator<Wait> GrantLater(ConfigGiftRewardRecord row, Vector3 pos)
    {
        yield return Wait.Seconds(UntilGranted);
        GetGift(row, pos);
    }

    private void GetGift(ConfigGiftRewardRecord row, Vector3 pos)
    {
        if (!looks.TryGetValue(row.typeGiftReward, out GiftLook? look))
        {
            return;
        }

        int amount = VSystem.instance.Boosted(look.Pays, row.value);
        ShowText($"+ {amount}", pos, look);
        if (look.Pays is { } kind)
        {
            var reward = new ConfigLuckyMissionGiftRecord
            {
                typeGift = kind,
                value = look.Value,
                number = amount,
            };
            Gameplay.instance.AddTotalReward(reward);
            Gameplay.instance.AddItemDrop(new ConfigLuckyMissionGiftRecord(reward) { number = amount });
        }
    }
}
