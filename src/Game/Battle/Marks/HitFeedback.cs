using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Marks;

/// <summary>What the player sees of his hits at once: numbers, health bars, popups and counters.</summary>
internal static class HitFeedback
{
    /// <summary>Critical hits are told beside the aim.</summary>
    private static readonly Vector3 besideAim = new(-0.43f, -0.1f, 0f);

    private static Gameplay Battle => Gameplay.instance;

    public static void Show(CombatEvent happened)
    {
        switch (happened.Type)
        {
            case CombatEventType.Hit when happened.IsHeadKill:
                if (!VSystem.instance.IsWorldOpsBattle) // There it scores, and the score is shown.
                {
                    Celebrate(ePopup.HeadKill, VSystem.instance.Boosted(eTypeLuckyGift.GameMoney, VDefine.HEAD_KILL_CASH));
                }

                break;
            case CombatEventType.Hit when happened.IsHeadShot:
                Celebrate(ePopup.HeadShort10, 0);
                break;
            case CombatEventType.Hit
                when happened is { Gun: GUNID.Sniper_AWM, IsByDrone: false } && PopupOf(happened.Part) is { } popup:
                Celebrate(popup, 0);
                break;
            case CombatEventType.BossAppeared:
                MainUIEvent.Instance?.SetProgressVisible(false);
                break;
            case CombatEventType.Died when MainUIEvent.Instance != null:
                GuiManager.instance.comboController.combo?.PlusCombo();
                ARScoreUI.Instance?.SetAppendScore(happened.Zombie.baseScore);
                break;
        }
    }

    /// <summary>The number that rises from a hit. Only a battle with a HUD has numbers, and health bars.</summary>
    public static void ShowDamage(int damage, bool isCrit, Vector3 place, SceneObject victim)
    {
        if (MainUIEvent.Instance != null)
        {
            GuiManager.instance.ShowDamage(damage, isCrit, place, false, victim);
        }
    }

    public static void ShowHealth(SceneObject owner, PosShowHP change)
    {
        if (MainUIEvent.Instance != null)
        {
            EffectPoolManager.instance.ShowHPBarZB(owner, change.value, change.hpType);
        }
    }

    public static void ShowCritical() => Celebrate(ePopup.Fatal, 0, besideAim);

    /// <summary>The gun has killed whatever health was left. This one does not wait for the sniper's bullet.</summary>
    public static void ShowForcedDeath() =>
        Battle.StartRoutine(Gameplay.AfterShot(Popup(ePopup.ForcedDead, default), awaitsBullet: false));

    /// <summary>Shown where the player aims, as the aim was at the shot.</summary>
    public static void Celebrate(ePopup popup, int number, Vector3 aside = default)
    {
        if (MainUIEvent.Instance is { } hud)
        {
            Battle.StartRoutine(Gameplay.AfterShot(Popup(popup, hud.Object.Position + aside, number)));
        }
    }

    private static Action Popup(ePopup popup, Vector3 place, int number = 0) =>
        () => GuiManager.instance.shotPopupController.shotPopup?.CreateShotEffect(popup, place, number);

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
