using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Targets;

/// <summary>What arrows do to it, and what they bring.</summary>
public sealed partial class TargetObject
{
    public enum ColorIndex
    {
        Yellow,
        Red,
        Blue,
        Green,
        White,
        Total,
    }

    private const string BullseyeName = "Target_Bullseye";

    /// <summary>Seconds for which a fallen target lies there.</summary>
    private const float Lies = 5f;
    private const int Scraps = 16;

    /// <summary>The push away from a point ten metres under the player.</summary>
    private const float Push = 250f,
        PushedFrom = 10f;

    public static readonly Color[] ColorValue =
    [
        Color.FromBytes(255, 255, 0),
        Color.FromBytes(255, 0, 0),
        Color.FromBytes(0, 182, 233),
        Color.FromBytes(0, 171, 0),
        Color.White,
    ];

    private static readonly Dictionary<string, eTypeGiftReward> gifts = new()
    {
        ["MONEY"] = eTypeGiftReward.GameMoney,
        ["GOLD"] = eTypeGiftReward.PayMoney,
        ["GRENADE"] = eTypeGiftReward.Grenades,
        ["AIDKID"] = eTypeGiftReward.AidKit,
        ["PIECE"] = eTypeGiftReward.CrossbowPiece,
        ["ARROW"] = eTypeGiftReward.CrossbowArrow,
    };

    private static readonly RunSlot<Dictionary<int, int>> destroyed = new(() => []);

    public SceneObject? hitEffect;
    public ParticleSystem? hitEffect_Particle;

    /// <summary>A bull's-eye's rings, from the centre: each mark lies on the outer edge of its ring.</summary>
    public SceneObject[] marks = [];

    /// <summary>Looks at it from near by.</summary>
    public SceneObject? miniCamera;

    /// <summary>The middle of its face, in its own space.</summary>
    public Vector3 middle;

    /// <summary>Arrows that it still gives away.</summary>
    private int freeLife = 1;

    /// <summary>Targets destroyed in this battle, by their object id.</summary>
    public static Dictionary<int, int> destroyobject => destroyed.Value;

    public bool IsBullseye => Object.Name.StartsWith(BullseyeName, StringComparison.Ordinal);

    public static void AddToDestroyList(int id) => destroyobject[id] = GetNumofObjectDestroyed(id) + 1;

    public static int GetNumofObjectDestroyed(int id) => destroyobject.GetValueOrDefault(id);

    public void Behit(Vector3 hitpoint)
    {
        if (IsBullseye)
        {
            DropReward(hitpoint);
            return;
        }

        if (destroytype == DestroyState.Physic)
        {
            PlayHit(hitpoint);
        }

        if (hp > 0 && --hp == 0)
        {
            BeDestroy(hitpoint);
        }
    }

    /// <summary>The ring that a point of the world lies in, by its distance from the centre within the target's plane.</summary>
    public int RingOf(Vector3 hitpoint)
    {
        Vector3 place = Object.ToLocal(hitpoint);
        float distance = new Vector2(place.X, place.Y).Length();
        int ring = Array.FindIndex(marks, mark => mark.LocalPosition.Length() > distance);
        return ring < 0 ? (int)ColorIndex.White : ring;
    }

    private void BeDestroy(Vector3 hitpoint)
    {
        AddToDestroyList(id);
        if (score > 0)
        {
            Battle.AddCrossbowScore(score, Object.Position + Vector3.UnitY);
        }

        (status, duration) = (ObjectState.Hit, Lies);
        if (destroytype == DestroyState.None)
        {
            hitEffect?.SetParent(Object.Parent);
            PlayHit(Object.ToWorldPoint(middle));
            Leave();
        }
        else if (destroytype == DestroyState.Physic && Object.Get<Body>() is { } body)
        {
            Vector3 player = VSystem.instance.player?.Object.Position ?? default;
            body.IsKinematic = false;
            body.AddForce((Object.Position - (player - Vector3.UnitY * PushedFrom)) * Push, hitpoint);
        }

        Battle.CheckSpawnNextObject();
    }

    private void DropReward(Vector3 hitpoint)
    {
        if (marks.Length == 0)
        {
            return;
        }

        int ring = RingOf(hitpoint);
        hitEffect_Particle?.StartColor = ColorValue[ring];
        hitEffect_Particle?.OtherStartColor = ColorValue[ring];
        PlayHit(hitpoint);
        float under = -0.5f;
        foreach (
            CrossbowBullseyeRewardInfoRecordLite item in ConfigManager.instance.configCrossbowBullseyeRewardInfo.GetItemsById(
                ring
            )
        )
        {
            if (
                !gifts.TryGetValue(item.Type, out eTypeGiftReward kind) || (kind == eTypeGiftReward.CrossbowArrow && !GiveArrow())
            )
            {
                continue;
            }

            // One under the other, so that all can be read.
            var aside = new Vector3(Rng.Range(-1.5f, -0.5f), under, Rng.Range(-1.5f, -0.5f));
            under -= 0.45f;
            GuiManager.instance.giftController.gift?.GetRewardFormGift(
                new ConfigGiftRewardRecord { typeGiftReward = kind, value = (ushort)item.Amount },
                Object.Position + aside
            );
        }
    }

    private bool GiveArrow()
    {
        if (freeLife < 1 || VSystem.instance.player?.gun is not { } gun)
        {
            return false;
        }

        freeLife--;
        gun.GiveArrow();
        return true;
    }

    private void PlayHit(Vector3 place)
    {
        hitEffect?.Position = place;
        hitEffect_Particle?.Emit(Scraps);
    }
}
