using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Net;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static string[] Rivals =>
        [
            "Marta Quill_DE",
            "Old Tolliver_US",
            "Ines_Harrow_BR",
            "Bosun Pike_",
            "Juniper_FR",
            "Kestrel Aldous_GB",
            "Moss_KR",
            "Tilda Brandt_AT",
            "Rook_VN",
            "Salt Anselm_TH",
        ];

    private static ScreenCase[] Pvp =>
        [
            Case<PVPKillerLog>(feed =>
            {
                List<BattlePlayer> fighters = InMatch();
                feed.ShowPVPKiller(fighters[0], fighters[1], 10);
                feed.ShowPVPKiller(fighters[2], fighters[3], -1);
                feed.ShowPVPKiller(fighters[4], fighters[^1], 9);
            }) with
            {
                IsBeforeMap = true,
                Settles = 0.6f,
                IgnoresEscape = true,
                ProperNames = [.. Rivals.Select(NameOf), BattlePlayer.You, "PVP"],
            },
            Case<PVPRespawnUI>(overlay =>
            {
                List<BattlePlayer> fighters = InMatch();
                Gui.pvpKillerLog.ShowPVPKiller(fighters[2], fighters[^1], 10);
                overlay.Show();
            }) with
            {
                IsBeforeMap = true,
                IgnoresEscape = true,
                ProperNames = [.. Rivals.Select(NameOf), BattlePlayer.You, "PVP"],
            },
            Case<PVPResultUI>(result =>
            {
                InMatch();
                result.Show();
            }) with
            {
                IsBeforeMap = true,
                Settles = 3f,
                ProperNames = [.. Rivals.Select(NameOf), BattlePlayer.You, "PVP"],
            },
        ];

    private static string NameOf(string rival) => rival[..rival.LastIndexOf('_')];

    /// <summary>A match in which everybody has done something. The player's fighter comes last.</summary>
    private static List<BattlePlayer> InMatch()
    {
        BundleUtil.worldOpsAtlas = Art.Interface.SeasonSprites.Atlas;
        List<BattlePlayer> fighters = Gameplay.instance.playersInPvp;
        fighters.Clear();
        foreach ((int i, string rival) in Rivals.Append("You_JP").Index())
        {
            BattlePlayer fighter = new SceneObject(i == Rivals.Length ? BattlePlayer.You : $"Player{i + 1}")
            {
                Active = false,
            }.Add<BattlePlayer>();
            (fighter.aliasName, fighter.country) = (NameOf(rival), rival[(rival.LastIndexOf('_') + 1)..]);
            (fighter.level, fighter.MaxHP) = (1 + (2 * i), 600 + (41 * i));
            (fighter.killCount, fighter.DeadCount, fighter.Score) = (7 * i % 9, 5 * i % 7, 40 * (7 * i % 9) + (13 * i));
            int[] guns = [1, 9, 10, 4, 7, 11, 17, 12, 15, 8, 1];
            fighter.currentWeapon = new BattlePlayer.Weapon
            {
                rec = ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(guns[i], 1)!,
            };
            fighters.Add(fighter);
        }

        return fighters;
    }
}
