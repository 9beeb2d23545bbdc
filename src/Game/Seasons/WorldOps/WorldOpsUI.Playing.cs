/*
 * Checks the equipped gun against the chosen difficulty and leads from the play button into the
 * battle. OnPlay first shows the popup of an unmet requirement; OnPlayOk then tests energy, gun
 * model and chest slots in turn and stops at the first that is not ready. SpendEnergy sends the
 * request, and the server's consent comes back through AlmostReadyToPlay, which starts the
 * mission. Gun, damage and difficulty are read afresh at each use, so a change of equipment counts
 * at once.
 */
using SableFen.Art.Interface;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>What the difficulty asks of the gun, and the way from the play button into the battle.</summary>
public sealed partial class WorldOpsUI
{
    private const float ClosesAfterStart = 2f;
    private const int TextSlotsFull = 10528;

    private static WorldOpsDifficulty? Difficulty => Season.GetCurDifficutyConfig();

    /// <summary>
    /// An empty slot is looked up as id -1, and callers have to be ready for null.
    /// </summary>
    private static ItemConfig? EquippedGun =>
        ConfigManager.instance.configItem.GetConfigByID(
            Game.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1, -1)
        );

    private static int GunDamage => Game.GetCurEquipedGunBattle(DataPlayerDefault.Default_SlotEqui1)?.damage ?? 0;

    /// <summary>
    /// Too little damage is only a warning, as the player may start all the same; a gun that is not
    /// admitted is marked as restricted in ChangeGunRequirement.
    /// </summary>
    private static BattleRequirement DamageRequirement =>
        new(
            BattleRequirementType.Pow_Damage,
            RequiredDamageOK() ? BattleRequirementStatus.Pass : BattleRequirementStatus.Warning,
            Season.GetCurDamageRequired(),
            Advised: Season.GetCurDamageRequired(),
            has: GunDamage
        );

    public static bool RequiredGunOK() => EquippedGun is { } gun && Difficulty?.Admits(gun) == true;

    /// <summary>
    /// With no difficulty the requirement is 0 and with no gun the damage is 0, so this passes when
    /// both are missing.
    /// </summary>
    public static bool RequiredDamageOK() => GunDamage >= Season.GetCurDamageRequired();

    public void OnPlay()
    {
        if (!ShowWhatIsMissing())
        {
            OnPlayOk();
        }
    }

    /// <summary>Starts whatever the gun's damage is.</summary>
    public void OnPlayOk()
    {
        // This method is entered again after a download and from the damage popup, so it checks
        // for itself that no battle has started and that there is a gun and a mission to play.
        if (HasStarted || EquippedGun is not { } gun || Difficulty is not { listMissions.Count: > 0 })
        {
            return;
        }

        if (!Game.WorldOpsServer.CanPayBattle)
        {
            // Only asks for the current energy; the answer may open the refill box. The battle
            // does not go on from here, so the player has to press play again.
            Game.WorldOpsServer.Request_AskingCrtAP();
        }
        else if (!BundleUtil.HoldGunModel(gun))
        {
            // Passes itself on as the next step, so after the download all the checks run again
            // from the top.
            StartRoutine(FetchGun(gun, OnPlayOk));
        }
        else if (Game.userData.LootBoxSlots?.Contains(null) != false)
        {
            // Reached when at least one slot is null, that is free, and also when there is no list
            // of slots, because null != false is true.
            SpendEnergy();
        }
        else
        {
            // All slots are taken, so the player is asked before any energy is spent; only the yes
            // button leads to SpendEnergy.
            VMessageBox box = VMessageBox.instance;
            box.Show(
                VMessageType.Question,
                Say("Notice"),
                VUtil.GetString(TextSlotsFull),
                StartAnyway,
                box.Hide,
                txtYes: "START",
                txtNo: "CANCEL"
            );
        }

        void StartAnyway()
        {
            VMessageBox.instance.Hide();
            SpendEnergy();
        }
    }

    public override void AlmostReadyToPlay()
    {
        // The answer comes some time after the request. If the screen is no longer active or a
        // battle has already started, it must not start one.
        if (Object.ActiveInScene && !HasStarted)
        {
            Season.StartWorldOpsMission();
            StartRoutine(CloseWithDelay(ClosesAfterStart));
        }
    }

    private static void ShowGunListPopup() => Gui.Get<GunListPopup>().Show(Difficulty!);

    private void SpendEnergy()
    {
        // The question box can be answered after this screen was closed, so the state is checked
        // once more before energy is spent.
        if (IsOpen)
        {
            AskForBattle();
        }
    }

    /// <summary>Opens the popup of the first requirement that is not met; false when there is none.</summary>
    private bool ShowWhatIsMissing()
    {
        // The gun comes before its damage. RequiredGunOK is also false without a difficulty, and
        // the gun list cannot open without one, hence the test for null.
        if (Difficulty != null && !RequiredGunOK())
        {
            ShowGunListPopup();
        }
        else if (!RequiredDamageOK())
        {
            // Neither value is null here: without a difficulty the required damage is 0 and
            // passes, and with one the check above has proved that there is a gun. OnPlayOk goes
            // along so that the player can start in spite of the warning.
            Gui.Get<DamageWarningPopup>().Show(EquippedGun!, DamageRequirement, Difficulty!, OnPlayOk);
        }
        else
        {
            return false;
        }

        return true;
    }

    private void ChangeGunRequirement()
    {
        if (Difficulty is not { } difficulty || EquippedGun is not { } gun)
        {
            return;
        }

        bool isAdmitted = RequiredGunOK();
        gunPicture.SpriteName = GunSprites.SpriteName(gun.picName);
        // An admitted gun gets no action on its row; otherwise a tap opens the list of guns that
        // would do.
        gunRequiredItem.SetUp(
            new BattleRequirement(
                difficulty.WantedKind == WorldOpsDifficulty.Shotgun
                    ? BattleRequirementType.Gun_ShotGun
                    : BattleRequirementType.Gun_Riffle,
                isAdmitted ? BattleRequirementStatus.Pass : BattleRequirementStatus.Retricted,
                0f
            ),
            showName: false,
            isAdmitted ? null : ShowGunListPopup
        );
        // The second text names the widest rule that holds: any gun, then a list of chosen guns,
        // and only without such a list the type of gun.
        gunRequiredItem.ShowTexts(
            VUtil.GetString(gun.idName),
            difficulty.TakesAllGuns ? Say("Any gun")
                : difficulty.listGunName.Count > 0 ? Say("Chosen guns")
                : Say(difficulty.Row.GunType)
        );
        // A tap runs the full check, so it opens the gun list first if the gun is not admitted,
        // and does nothing when all is met.
        damRequiredItem.SetUp(DamageRequirement, showName: true, () => ShowWhatIsMissing());
    }
}
