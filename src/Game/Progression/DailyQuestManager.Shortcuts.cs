/*
 * Takes the player from a daily quest to the place where it can be done. ExecuteQuest looks up the
 * action for the quest's type in a fixed table and gives it to Execute, which closes the quest
 * window and opens the right screen. Execute also accepts an action directly, without the table. A
 * type that is not in the table leads to NONE, for which nothing happens.
 */
using SableFen.Game.Core;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;
using static SableFen.Game.Progression.DailyQuestAction;
using static SableFen.Game.Progression.DailyQuestType;

namespace SableFen.Game.Progression;

/// <summary>From a quest to the screen where it can be done. What takes a battle is done in the campaign, which fetches its places.</summary>
public sealed partial class DailyQuestManager
{
    /// <summary>
    /// Written by action for easy reading, then flattened to one entry for each type: the
    /// OPEN_CASINO line becomes two entries. An action may fill several lines, but a type may stand
    /// in the table only once; a repeated key makes ToDictionary throw while the class is being
    /// initialised, and the class could then not be used.
    /// </summary>
    private static readonly Dictionary<DailyQuestType, DailyQuestAction> ActionDictionary = new (
        DailyQuestAction Action,
        DailyQuestType[] Types
    )[]
    {
        (ENTER_ANY_MISSION, [EnterBattleWithSomeBullets, RepairArmor, UseBoostDamage, UseBoostFirerate, UseBoostX2Money]),
        (ENTER_ANY_MISSION, [UseBoostX2Critical, PlayMission, BuyBulletInBattle, KillZombieNoHeadshot, KillZombieLeg]),
        (ENTER_ANY_MISSION, [KillZombieArm, NoShootBeforeRage, NoShootWhileRage, Recommend, Critical, BurstZombie]),
        (ENTER_ANY_MISSION, [FreezeZombie, Multikill, ContinuousWin, NotLostHealth, MultiHeadshot, NotBuyBullet, Megakill]),
        (ENTER_ANY_MISSION, [WinBattle, UseGrenade, RestoreHealth, RestoreLife, WinWithoutHeadshot, KillZombies, Headshot]),
        (ENTER_ANY_MISSION, [CollectEventItem, WinEasy, WinNormal, WinHard, KillBoss]),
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

    /// <summary>
    /// A missing type gives the enum's zero value. That is NONE only as long as NONE stays first in
    /// DailyQuestAction.
    /// </summary>
    public DailyQuestAction GetQuestAction(DailyQuestType questType) => ActionDictionary.GetValueOrDefault(questType);

    public void ExecuteQuest(DailyQuestType questType) => Execute(GetQuestAction(questType));

    internal static void Execute(DailyQuestAction action)
    {
        // Leaves before the window is hidden, so a quest without a destination keeps the list on
        // screen.
        if (action == NONE)
        {
            return;
        }

        GuiManager gui = GuiManager.instance;
        // Must come before the switch: OPEN_QUEST shows this same window again, and hiding it
        // afterwards would close what was just opened.
        gui.guiQuest.Hide();
        // There is no default case. A new action needs a case of its own here, or the quest window
        // closes and nothing opens in its place.
        switch (action)
        {
            case ENTER_ANY_MISSION:
                gui.bigMap.QuickPlay();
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
                // The player is already among the quests, so this only brings the window back on
                // its Main tab.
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
}
