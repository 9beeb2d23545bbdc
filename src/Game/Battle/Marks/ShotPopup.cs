/*
 * Takes in popups from the battle and shows them at a readable pace. CreateShotEffect puts each in
 * a queue of its kind, Step takes them out when that kind's timer allows, and CreateShotEffect2
 * picks banner, burst or badge and counts daily quests. Kinds don't wait for each other, so a head
 * shot and a multi kill can appear in the same step.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Progression;

namespace SableFen.Game.Battle.Marks;

/// <summary>
/// Celebrates good shots: badges, bursts, banners. Each kind shows one every 0.04 seconds, so that a burst of hits can be read.
/// </summary>
public sealed partial class ShotPopup : Component
{
    private const float Interval = 0.04f;
    /// <summary>
    /// Applies to each of the two head shot kinds alone, and counts only those still waiting.
    /// </summary>
    private const int MaxHeadShots = 5;

    /// <summary>
    /// Seconds since each kind last showed something, or since the screen was shown. It runs on
    /// while nothing waits, so the first popup after a pause comes at the next step.
    /// </summary>
    private readonly float[] listTime = new float[(int)ePopup.Count];
    /// <summary>
    /// A queue is made when its kind is first asked for. A value outside 0 to Count - 1 throws.
    /// </summary>
    private readonly Queue<ShotPopupInfo>?[] dicListShotInfo = new Queue<ShotPopupInfo>?[(int)ePopup.Count];

    /// <summary>Added to every place.</summary>
    public Vector3 addPos;

    /// <summary>Puts a popup in the queue of its kind.</summary>
    /// <param name="value">Of <see cref="ePopup"/>.</param>
    /// <param name="number">Cash or score.</param>
    public void CreateShotEffect(int value, Vector3 pos, int number)
    {
        Queue<ShotPopupInfo> queue = dicListShotInfo[value] ??= [];
        if ((ePopup)value is ePopup.HeadShort10 or ePopup.HeadShort20 && queue.Count >= MaxHeadShots)
        {
            return;
        }

        queue.Enqueue(new ShotPopupInfo(value, pos + addPos, number));
    }

    public void CreateShotEffect(ePopup kind, Vector3 pos, int number) => CreateShotEffect((int)kind, pos, number);

    /// <summary>Shows a popup now.</summary>
    public void CreateShotEffect2(int value, Vector3 pos, int number)
    {
        var kind = (ePopup)value;
        switch (kind)
        {
            case ePopup.MultiKill:
            case ePopup.MegaKill:
                ShowBanner(kind, number);
                // Quests are counted when the popup is shown, not when it is queued, so one still
                // waiting hasn't counted yet.
                VSystem.instance?.dailyQuestManager.Counter(
                    kind == ePopup.MultiKill ? DailyQuestType.Multikill : DailyQuestType.Megakill
                );
                SoundManager.instance.PlayAudio2D(
                    VUtil.GetPathEffByID(kind == ePopup.MultiKill ? EffectID.MultiKill : EffectID.MegaKill),
                    1f,
                    0.75f
                );
                break;
            case ePopup.ShotOffHat:
            case ePopup.ShotOffShield:
                ShowBanner(kind, number);
                break;
            case ePopup.Fatal:
                ShowBurst(kind);
                VSystem.instance?.dailyQuestManager.Counter(DailyQuestType.Critical);
                break;
            case ePopup.ForcedDead:
                ShowBurst(kind);
                break;
            // They leave their queue like the others but show nothing here.
            case ePopup.SubMoney or ePopup.SubGold or ePopup.AddMoney or ePopup.AddGold:
                break;
            default:
                ShowBadge(kind, number);
                break;
        }
    }

    /// <summary>Called each time the screen is shown. What waits goes on waiting.</summary>
    public void ShowMe()
    {
        Object.LocalPosition = Vector3.Zero;
        // Only the timers start again; the queues keep their content.
        Array.Clear(listTime);
    }

    protected override void Step()
    {
        for (int kind = 0; kind < listTime.Length; kind++)
        {
            listTime[kind] += Clock.Delta;
            // At most one of a kind for each step, and time beyond the interval is dropped. At 60
            // steps a second the timer reads 0.017, 0.033, 0.05, so a full queue empties at every
            // third step, about 20 a second.
            if (listTime[kind] > Interval && dicListShotInfo[kind] is { Count: > 0 } queue)
            {
                ShotPopupInfo next = queue.Dequeue();
                listTime[kind] = 0f;
                CreateShotEffect2(next.value, next.pos, next.number);
            }
        }
    }
}

public readonly record struct ShotPopupInfo(int value, Vector3 pos, int number);
