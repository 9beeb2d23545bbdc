/*
 * Answers combat events with popups, cash, rage, combo and AR score. Show picks one answer by the
 * event's type: head hits go to ShowHeadShot, which may pay through PayHeadKill, and sniper hits
 * elsewhere get a popup for the part. Popups pass through Celebrate, which delays them through a
 * routine on the battle and does nothing without a HUD.
 */
using System.Numerics;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Hud;

/// <summary>What the player gets and sees for his hits at once: head shots bring rage, and those that kill bring cash.</summary>
internal static class HitFeedback
{
    private static VSystem Game => VSystem.instance;

    private static Gameplay Battle => Gameplay.instance;

    public static void Show(CombatEvent happened)
    {
        switch (happened.Type)
        {
            // Stands before the sniper's case, so a head shot with that rifle is handled here and
            // not as a hit on a part.
            case CombatEventType.Hit when happened.Part == ZombiePart.Head:
                ShowHeadShot(happened);
                break;
            case CombatEventType.Hit when happened.Gun == GUNID.Sniper_AWM && PopupOf(happened.Part) is { } popup:
                Celebrate(popup, 0);
                break;
            case CombatEventType.Earned when MainUIEvent.Instance != null:
                GuiManager.instance.comboController.combo?.PlusCombo();
                break;
            case CombatEventType.Died:
                // There is a counter only in an AR battle; in others this does nothing.
                ARScoreUI.Instance?.SetAppendScore(happened.Zombie.baseScore);
                break;
        }
    }

    /// <summary>Shown where the player aims, as the aim was at the shot.</summary>
    public static void Celebrate(ePopup popup, int number)
    {
        if (MainUIEvent.Instance is { } hud)
        {
            // Read now and not inside the routine, because the HUD may have moved by the time the
            // popup appears.
            Vector3 place = hud.Object.Position;
            Battle.StartRoutine(
                Gameplay.AfterShot(() =>
                    GuiManager.instance.shotPopupController.shotPopup?.CreateShotEffect(popup, place, number)
                )
            );
        }
    }

    private static void ShowHeadShot(CombatEvent happened)
    {
        // Three outcomes: a survivor brings a popup, a kill brings cash with its own popup, and a
        // kill in a world ops battle brings neither. The rage below does not depend on which it
        // was.
        if (!happened.IsDead)
        {
            Celebrate(ePopup.HeadShort10, 0);
        }
        else if (!Game.IsWorldOpsBattle)
        {
            PayHeadKill();
        }

        if (Game.userData.regionStoreDatas.Exists(region => region.region >= VDefine.REGION_UNLOCK_RAGE))
        {
            MainUIEvent.Instance?.GiveBonusRage(VDefine.HEAD_KILL_RAGE_BONUS);
        }
    }

    private static void PayHeadKill()
    {
        // The same amount goes to the total reward, to the tally and onto the popup, so the three
        // must change together.
        Battle.AddTotalReward(
            new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = VDefine.HEAD_KILL_CASH }
        );
        BattleTally.Current.headShots += VDefine.HEAD_KILL_CASH;
        Celebrate(ePopup.HeadKill, VDefine.HEAD_KILL_CASH);
    }

    /// <summary>The big rifle tells where it has hit.</summary>
    private static ePopup? PopupOf(ZombiePart part) =>
        part switch
        {
            ZombiePart.BodyUpper or ZombiePart.BodyBelow => ePopup.BodyShot,
            >= ZombiePart.LeftArmUpper and <= ZombiePart.RightArmBelow => ePopup.ArmShot,
            >= ZombiePart.LeftLegUpper and <= ZombiePart.RightLegBelow => ePopup.LegShot,
            _ => null,
        };
}
