namespace SableFen.Game.Battle.Hud;

/// <summary>The player's own figure in a battle against others, as far as the HUD has to do with it.</summary>
public interface IBattleFighter
{
    int Hp { get; }

    int MaxHP { get; }

    /// <summary>Of the weapon in hand.</summary>
    int bullets { get; }

    int clipSize { get; }

    /// <summary>Found in this battle, beside the player's own.</summary>
    int aidKitBattleBonusCount { get; }

    int grenadeBattleBonusCount { get; }

    /// <summary>There is a cover that it could run to.</summary>
    bool SeesCover { get; }

    Config.UpgradeWeaponRecord? weapon { get; }

    void SwitchGun();

    void ThrowGrenade();

    void Heal();

    /// <param name="direction">0 to the cover that it looks at.</param>
    void MoveDirection(int direction);
}

/// <summary>Battles against other players.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>None in all other battles.</summary>
    public IBattleFighter? fighter;

    private bool isChangeIconRunSprite;

    public void PvPMoveLeft() => fighter?.MoveDirection(0);

    public void PvPMoveRight() => fighter?.MoveDirection(1);

    private void StepFighter()
    {
        if (!System.isInPvpBattle())
        {
            return;
        }

        bool canRun = fighter?.SeesCover == true;
        if (canRun != obSwitchDir.Active)
        {
            ShowTurnButton(canRun);
        }

        if (!isChangeIconRunSprite)
        {
            isChangeIconRunSprite = true;
            directionObj.SpriteName = Art.Interface.Symbols.SpriteName("arrow");
        }
    }
}
