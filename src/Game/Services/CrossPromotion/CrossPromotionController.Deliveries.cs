/*
 * Turns the reward and quest values waiting in the preferences into changes of the profile.
 * OnReceiveReward and CheckToReceiveQuest each act only when their required keys are all present,
 * then pass the values to GrantReward or ReceiveQuest. Both paths end in Consume, which deletes
 * the keys, saves, and queues the message. The keys are therefore the only mark of an open
 * delivery: while they remain, the next check takes it up again.
 */
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>
/// What a partner's deep link has left in the preferences. A delivery is taken, deleted and saved in one step; its message only
/// informs, so leaving before it is read neither loses nor repeats anything.
/// </summary>
public sealed partial class CrossPromotionController
{
    /// <summary>
    /// Whatever writes a delivery must use these exact texts, misspelt constant names aside, and a
    /// delivery stored under an old text would no longer be found after a change.
    /// </summary>
    public const string KEY_ON_RECIEVE_GAMENAME = "crosspromote_gamename",
        KEY_ON_RECIEVE_REWARD_TYPE = "crosspromote_rewardtype",
        KEY_ON_RECIEVE_REWARD_VALUE = "crosspromote_rewardvalue",
        KEY_ON_RECIEVE_QUEST_GAMENAME = "crosspromote_quest_gamename",
        KEY_ON_RECIEVE_QUEST_GAMEICON = "crosspromote_quest_gameicon",
        KEY_ON_RECIEVE_QUEST_TYPE = "crosspromote_quest_type",
        KEY_ON_RECIEVE_QUEST_VALUE = "crosspromote_quest_value",
        KEY_ON_RECIEVE_QUEST_EXPIRED = "crosspromote_quest_expired",
        KEY_ON_RECIEVE_QUEST_CALLBACK = "crosspromote_quest_callback";

    /// <summary>
    /// The keys without which a delivery is not touched. The expiry is left out of the quest's
    /// list, so a quest lacking it is still accepted, and so is the partner's name for a reward.
    /// </summary>
    private static readonly string[] rewardKeys = [KEY_ON_RECIEVE_REWARD_TYPE, KEY_ON_RECIEVE_REWARD_VALUE],
        questKeys =

        [
            KEY_ON_RECIEVE_QUEST_CALLBACK,
            KEY_ON_RECIEVE_QUEST_GAMENAME,
            KEY_ON_RECIEVE_QUEST_GAMEICON,
            KEY_ON_RECIEVE_QUEST_TYPE,
            KEY_ON_RECIEVE_QUEST_VALUE,
        ];

    public static void OnReceiveReward()
    {
        if (rewardKeys.All(Preferences.HasKey))
        {
            // The name is only for the message; an empty code reads as "Unknown" and one not
            // listed as "UnDefine".
            string partner = CRConst.GetGameNameFromCode(Preferences.GetText(KEY_ON_RECIEVE_GAMENAME));
            string message = GrantReward(
                Preferences.GetText(KEY_ON_RECIEVE_REWARD_TYPE),
                Preferences.GetInt(KEY_ON_RECIEVE_REWARD_VALUE),
                partner
            );
            // Comes after the grant, so that the save inside covers both the reward and the
            // deleted keys.
            Consume(rewardKeys, message);
        }
    }

    public void CheckToReceiveQuest()
    {
        if (questKeys.All(Preferences.HasKey))
        {
            ReceiveQuest(
                Preferences.GetText(KEY_ON_RECIEVE_QUEST_GAMENAME),
                Preferences.GetText(KEY_ON_RECIEVE_QUEST_GAMEICON),
                (CR_QUEST_TYPE)Preferences.GetInt(KEY_ON_RECIEVE_QUEST_TYPE),
                Preferences.GetInt(KEY_ON_RECIEVE_QUEST_VALUE),
                Preferences.GetInt(KEY_ON_RECIEVE_QUEST_EXPIRED),
                Preferences.GetText(KEY_ON_RECIEVE_QUEST_CALLBACK)
            );
        }
    }

    /// <summary>A partner has one quest of each type at a time; another waits until that one is gone.</summary>
    public void ReceiveQuest(
        string gameName,
        string gameIcon,
        CR_QUEST_TYPE questType,
        int amountTotal,
        int timeExpired,
        string callbackurl
    )
    {
        // Built before the duplicate test because InitQuest strips separators from the name: a
        // partner sent as "a,b" is held as "ab", and comparing the raw text would miss it.
        var quest = CRQuestData.InitQuest(gameName, gameIcon, questType, amountTotal, timeExpired, callbackurl);
        if (questData.Exists(held => held.gameName == quest.gameName && held.type == questType))
        {
            // Leaves before Consume, so the keys stay and a later check can try again.
            return;
        }

        questData.Add(quest);
        SaveData();
        string need = questType switch
        {
            CR_QUEST_TYPE.COMPLETE_MISSION => $"complete {amountTotal} mission",
            CR_QUEST_TYPE.COMPLETE_CASINO_SPIN => $"spin casino {amountTotal} times",
            CR_QUEST_TYPE.LEVEL_UP => $"reach level {amountTotal}",
            _ => $"complete {(int)questType} {amountTotal} times",
        };
        // The expiry is added here, since questKeys lacks it; left behind, it would attach itself
        // to the partner's next quest.
        Consume(
            [.. questKeys, KEY_ON_RECIEVE_QUEST_EXPIRED],
            $"Receive request from game {quest.GetFullGameName()}. Need {need}"
        );
    }

    /// <summary>Returns the message that tells of it.</summary>
    private static string GrantReward(string type, int value, string partner)
    {
        switch (type)
        {
            // Grants nothing here; the message is the whole effect.
            case "dailyquest":
                return $"Congratulations! You are completed quest play game {partner}";
            case "ap":
                if (Game.GetCurAP() < Game.GetMaxAP()) // A refill also brings down what stands above the maximum.
                {
                    Game.IncreaseFullAP();
                }

                return $"Congratulations! Received full AP by played game {partner}";
            case "gold":
                Give(amount => Game.AddPayMoney(amount));
                return $"Congratulations! Received {value} golds by played game {partner}";
            case "cash":
                Give(amount => Game.AddGameMoney(amount));
                return $"Congratulations! Received {value} cashes by played game {partner}";
            default:
                // An unknown type still returns normally, so its keys are consumed and it is not
                // reported again at each check.
                return $"Hmm, bug! Received {value} {type} {partner}";
        }

        void Give(Action<int> add)
        {
            // The value comes from a link, and a negative one would otherwise take money away.
            if (value > 0)
            {
                add(value);
            }
        }
    }

    private static void Consume(string[] keys, string message)
    {
        // Deletion precedes the save, and the message comes last. It is already a finished text
        // when queued, so showing it later needs none of the deleted keys.
        Array.ForEach(keys, Preferences.Delete);
        Game.SaveChange();
        PopupController.Instance.Push(
            _ => Core.VSystem.Tell(message),
            POPUP_NAME.REMINDFB,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.WORLDMAP
        );
    }
}
