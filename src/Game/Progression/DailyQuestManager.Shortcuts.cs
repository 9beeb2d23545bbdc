using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;
using static SableFen.Game.Progression.DailyQuestAction;
using static SableFen.Game.Progression.DailyQuestType;

namespace SableFen.Game.Progression;

/// <summary>From a quest to the screen or mission where it can be done.</summary>
public sealed partial class DailyQuestManager
{
    private static readonly DailyQuestAction[] anyMission =
    [
        ENTER_EASY_MISSION,
        ENTER_MEDIUM_MISSION,
        ENTER_HARD_MISSION,
        ENTER_BOSS_MISSION,
    ];

    private static readonly Dictionary<DailyQuestType, DailyQuestAction> ActionDictionary = new (
        DailyQuestAction Action,
        DailyQuestType[] Types
    )[]
    {
        (
            ENTER_ANY_MISSION_SKIP_ACCEPT,
            [
                EnterBattleWithSomeBullets,
                RepairArmor,
                UseBoostDamage,
                UseBoostFirerate,
                UseBoostX2Money,
                UseBoostX2Critical,
                PlayMission,
            ]
        ),
        (
            ENTER_ANY_MISSION,
            [
                BuyBulletInBattle,
                KillZombieNoHeadshot,
                KillZombieLeg,
                KillZombieArm,
                NoShootBeforeRage,
                NoShootWhileRage,
                Recommend,
                Critical,
            ]
        ),
        (
            ENTER_ANY_MISSION,
            [BurstZombie, FreezeZombie, Multikill, ContinuousWin, NotLostHealth, MultiHeadshot, NotBuyBullet, Megakill]
        ),
        (
            ENTER_ANY_MISSION,
            [WinBattle, UseGrenade, RestoreHealth, RestoreLife, WinWithoutHeadshot, KillZombies, Headshot, CollectEventItem]
        ),
        (ENTER_EASY_MISSION, [WinEasy]),
        (ENTER_MEDIUM_MISSION, [WinNormal]),
        (ENTER_HARD_MISSION, [WinHard]),
        (ENTER_BOSS_MISSION, [KillBoss]),
        (OPEN_CASINO, [PlayCasino, MakeGoldFromCasino]),
        (OPEN_WEAPON, [BuyBulletInShop, RepairGun, UpgradeGun]),
        (OPEN_STORE, [EnterStore]),
        (OPEN_ACHIEVEMENT, [ShareAchievement]),
        (OPEN_QUEST, [CompleteAnyMission]),
        (OPEN_SETTING, [Sensitive]),
        (INVITE_FRIEND, [InviteFriend]),
        (USE_FREE_GOLD, [FreeGold]),
    }
        .SelectMany(line => line.Types, (line, type) => (type, line.Action))
        .ToDictionary();

    public bool CanExecuteQuest(DailyQuestAction questAction) =>
        anyMission.Contains(questAction) ? FindMission(questAction) != null : questAction != NONE;

    /// <returns>SkipAccept: past the mission's panel, straight to the loadout.</returns>
    public (DailyQuestAction Action, bool SkipAccept) GetQuestAction(DailyQuestType questType) =>
        Resolve(ActionDictionary.GetValueOrDefault(questType));

    public void ExecuteQuest(DailyQuestType questType) => Execute(GetQuestAction(questType));

    /// <summary>"Any mission" becomes the easiest that the map has; what cannot be done becomes none.</summary>
    internal (DailyQuestAction Action, bool SkipAccept) Resolve(DailyQuestAction listed)
    {
        DailyQuestAction[] choices = listed is ENTER_ANY_MISSION or ENTER_ANY_MISSION_SKIP_ACCEPT ? anyMission : [listed];
        return (choices.FirstOrDefault(CanExecuteQuest), listed == ENTER_ANY_MISSION_SKIP_ACCEPT);
    }

    internal static void Execute((DailyQuestAction Action, bool SkipAccept) shortcut)
    {
        if (shortcut.Action == NONE)
        {
            return;
        }

        GuiManager gui = GuiManager.instance;
        gui.guiQuest.Hide();
        switch (shortcut.Action)
        {
            case >= ENTER_EASY_MISSION and <= ENTER_BOSS_MISSION:
                Open_Mission(shortcut.Action, shortcut.SkipAccept);
                break;
            case OPEN_CASINO:
                gui.bigMap.OpenCasino();
                break;
            case OPEN_WEAPON:
                gui.bigMap.OpenShop();
                break;
            case OPEN_ACHIEVEMENT:
                gui.Show(gui.guiAchievementEventController);
                break;
            case OPEN_QUEST:
                gui.guiQuest.ShowQuest(QuestSubTab.Main);
                break;
            case OPEN_STORE:
                gui.bigMap.Payment();
                break;
            case USE_FREE_GOLD:
                gui.bigMap.FreeCashOpen();
                break;
            case INVITE_FRIEND:
                Game.FBAddFriendBtnClick();
                break;
            case OPEN_SETTING:
                gui.Show(gui.optionControllerController);
                break;
        }
    }

    private static void Open_Mission(DailyQuestAction questAction, bool skipAccept)
    {
        int position = FindMission(questAction)!.idPosition;
        Game.missiontype = MissionType.Normal;
        GuiManager.instance.bigMap.Battle(position);
        if (skipAccept)
        {
            Game.curMissionSelect = position;
            GuiManager.instance.battleEquip.ShowMe();
        }
    }

    private static BattleConfig? FindMission(DailyQuestAction questAction) =>
        Player
            .dicMission.Values.Select(mission => Game.GetConfigByID(mission.battleInfoID, MissionType.Normal))
            .FirstOrDefault(battle =>
                battle != null
                && (questAction == ENTER_BOSS_MISSION ? battle.type == "B" : battle.difficultInfo + 2 == (int)questAction)
            );
}
