/*
 * Ties the PvP season to the shared season client: the constructor hands over the PvP commands,
 * and the overrides name the screen, season, energy and key that the base class works with. A
 * finished battle enters through PVPRequest_PushScore, which passes on the score with experience
 * and medals as extras. DescribeScore then adds those extras and the player's present loadout to
 * the request, using the two static text builders for guns and gear. A login leads to new bots.
 */
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The client of PvP. Its scores carry the loadout with which other players meet this one.</summary>
public sealed class PvPServerController()
    : SeasonClient(
        new SeasonCommands(
            VKCmd.PVP_CMD_LOGIN,
            VKCmd.PVP_CMD_ASKING_CURRENT_AP,
            VKCmd.PVP_CMD_DECREASE_AP,
            VKCmd.PVP_CMD_INCREASE_AP,
            VKCmd.PVP_CMD_PUSH_SCORE,
            VKCmd.PVP_CMD_GET_LEADERBOARD,
            VKCmd.PVP_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK,
            VKCmd.PVP_CMD_UPDATE_CONFIG_AND_TIME
        )
    )
{
    public override SeasonScreen? Screen => GuiManager.instance.Existing<PvPUI>();

    protected override SeasonManager Season => Game.pvpManager;

    public override SellingAPType EnergyType => SellingAPType.PVP;

    protected override ref ActionPoint? Energy => ref Game.pvpAp;

    protected override string UnsentKey => "pvpUnsentScores";

    public override void OpenScreen(bool isAfterBattle) => GuiManager.instance.pvpUI.Show(PvPUI.PvPTabIndex.Total);

    /// <summary>After a battle.</summary>
    public void PVPRequest_PushScore(int score, int deltaExpEarn, int totalMedal) => PushScore(score, deltaExpEarn, totalMedal);

    /// <summary>The gun in a slot as "picture name:highest part level"; empty for none.</summary>
    public static string GetGunRawData(int gunid) =>
        ConfigManager.instance.configItem.GetConfigByID(gunid) is { } gun
            ? $"{gun.picName}:{Game.userData.GetInfoGunById(gunid)?.part_levels.Max() ?? 0}"
            : "";

    /// <summary>The gear worn in a slot as "id:level"; empty for none.</summary>
    public static string GetCurrentGearRawData(GearType type) =>
        Game.userData.gearEquiped.TryGetValue((int)type, out int gear)
            ? $"{gear}:{Game.userData.gearInventory.GetValueOrDefault(gear, 1)}"
            : "";

    /// <summary>
    /// InitBots does nothing while the PvP bundle is not loaded; GenerateBots4Battle can then still
    /// make the bot manager later.
    /// </summary>
    protected override void LoggedIn(FBDecode reply) => Game.pvpManager.InitBots();

    /// <summary>
    /// The extras arrive as texts in the order PVPRequest_PushScore gave them: place 0 is
    /// experience, place 1 medals.
    /// </summary>
    protected override void DescribeScore(FBEncode request, string[] more)
    {
        request.addInt(VKKeys.SF_CLIENT_DELTA_EXP_TO_EARN, Earned(0));
        request.addInt(VKKeys.SF_CLIENT_TOTAL_MEDAL_RECEIVED, Earned(1));
        request.addInt(VKKeys.SF_CLIENT_NUM_AIDKIT, Game.aidKitCount);
        request.addInt(VKKeys.SF_CLIENT_NUM_GRENADE, Game.grenadesCount);
        for (int slot = 0; slot < 2; slot++)
        {
            // An empty slot gives -1. A text is still added for it, empty when the table has no
            // such gun.
            int gun = Game.userData.equipedPVPItems.GetValueOrDefault(slot, -1);
            // Slot 1 uses the key after SF_CLIENT_RAWDATA_GUN01, so the two key numbers must stay
            // adjacent.
            request.addString(VKKeys.SF_CLIENT_RAWDATA_GUN01 + slot, GetGunRawData(gun));
        }

        for (GearType type = GearType.Head; type < GearType.Total; type++)
        {
            // Head counts as 1, so it lands on the head key itself and type 3 lands two keys
            // further. The keys must follow the order of GearType.
            request.addString(VKKeys.SF_CLIENT_RAWDATA_GEAR_HEAD + (int)type - 1, GetCurrentGearRawData(type));
        }

        // A missing or unreadable extra counts as 0.
        int Earned(int place) => int.TryParse(more.ElementAtOrDefault(place), out int amount) ? amount : 0;
    }
}
