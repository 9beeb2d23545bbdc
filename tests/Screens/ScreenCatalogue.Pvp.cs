/*
 * Lists the PvP screens in two groups, those seen during or after a match and those of the lobby.
 * Match cases call InMatch, which refills the game's own fighter list from Rivals plus the player.
 * Lobby cases call InLobby, which turns the PvP season on and fills in score, leaderboard, content
 * bundle, guns and gear, then returns the screen it was given so that Show can be chained. Both
 * leave their state in shared objects such as Sys, Gameplay.instance and BundleUtil, so they have
 * to run before the screen is shown.
 */
using System.Text;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;
using SableFen.Protocol;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private const int M3S90 = 9;

    /// <summary>
    /// Builds the bot rules as JSON from Rivals, so the bots' names and number follow that list.
    /// The aliases form one string of country,name pairs joined by semicolons: "Marta Quill_DE"
    /// becomes "DE,Marta Quill", and "Bosun Pike_" becomes ",Bosun Pike". Names go in unescaped, so
    /// a new one must hold no quote, comma or semicolon.
    /// </summary>
    private static string BotRules =>
        $$"""
            {
                "botalias": ["{{string.Join(
                ';',
                Rivals.Select(rival => $"{rival[(rival.LastIndexOf('_') + 1)..]},{NameOf(rival)}")
            )}}"],
                "num_bot_per_battle": {{Rivals.Length}}, "fakebot_percent": 100, "bot_stronger": {}, "bot_weaker": {},
                "accuracy": "1-2", "target_time": "1-2", "delay_time": "1-2"
            }
            """;

    /// <summary>
    /// Each entry is a name, an underscore and a country, which may be empty. The last underscore
    /// divides them, so "Ines_Harrow_BR" keeps the one inside its name.
    /// </summary>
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
                // The list holds the ten rivals at 0 to 9 and the player at 10, so fighters[^1] is
                // the player.
                List<BattlePlayer> fighters = InMatch();
                feed.ShowPVPKiller(fighters[0], fighters[1], 10);
                feed.ShowPVPKiller(fighters[2], fighters[3], -1);
                feed.ShowPVPKiller(fighters[4], fighters[^1], 9);
            }) with
            {
                IsBeforeMap = true,
                Settles = 0.6f,
                IgnoresEscape = true,
                ProperNames = [.. Rivals.Select(NameOf), "You", "PVP"],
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
                ProperNames = [.. Rivals.Select(NameOf), "You", "PVP"],
            },
            Case<PVPResultUI>(result =>
            {
                InMatch();
                result.Show();
            }) with
            {
                IsBeforeMap = true,
                Settles = 3f,
                ProperNames = [.. Rivals.Select(NameOf), "You", "PVP"],
            },
        ];

    private static ScreenCase[] PvpLobby =>
        [
            Case<PvPUI>(screen => InLobby(screen).Show(PvPUI.PvPTabIndex.Global)) with
            {
                ProperNames = [.. Wardens.Select(NameOf), "PVP"],
            },
            Case<PvPUI>("tiers", screen =>
            {
                WearGlove();
                InLobby(screen);
                // Has to follow InLobby, which sets up the equipped PvP items and grants M3S90;
                // done earlier, both removals would be undone.
                Sys.userData.equipedPVPItems.Clear();
                Sys.userData.inventory.Remove(M3S90);
                screen.Show(PvPUI.PvPTabIndex.Personal);
            }) with
            {
                ProperNames = ["PVP"],
            },
            Case<PvPUI>("matching", screen =>
            {
                InLobby(screen).Show(PvPUI.PvPTabIndex.Global);
                var rules = new BundleWriter();
                rules.AddFile("pvpbots", "pvpbots.json", Encoding.UTF8.GetBytes(BotRules));
                // The bundle with the bot rules must be in place before InitBots is called, and
                // the network flags before the match is sought.
                BundleUtil.firstBundle = new AssetBundle(Bundle.Open(rules.ToBytes()));
                Sys.pvpManager.InitBots();
                (Web.Reachability, Sys.isNetworkAvailable) = (Reachability.Always, true);
                screen.AlmostReadyToPlay();
            }) with
            {
                Settles = 9f,
                IgnoresEscape = true,
                ProperNames = [.. Wardens.Select(NameOf), .. Rivals.Select(NameOf), "PVP"],
            },
            Case<RegionMap>("guns for matches", _ => InLobby(EnterRegion(main: 14, special: 2)).ShowPVPInfo()) with
            {
                ProperNames = ["PVP"],
            },
            Case<PVPGunList>(list => InLobby(list).Show(NewGunType.Riffle, 1, list.Close)),
            Case<PVPGunList>("empty", list =>
            {
                InLobby(list);
                // InLobby has just granted this gun, so it is taken out again before the shotgun
                // list opens.
                Sys.userData.inventory.Remove(M3S90);
                list.Show(NewGunType.ShotGun, 0, list.Close);
            }),
            Case<PvPRankInfo>(list => list.Show()),
            Case<GearUI>(screen => InLobby(screen).Show()) with
            {
                Settles = 1f,
            },
            Case<GearUI>("for sale", screen =>
            {
                InLobby(screen).Show();
                // The screen is shown first, then its tab is chosen, then the gear is clicked;
                // gear 10 must exist in the configuration.
                screen.Part<Tabs>("Tabs").Select(2);
                screen.OnGearClick(screen.GetGearById(10)!);
            }) with
            {
                Settles = 1f,
            },
        ];

    /// <summary>
    /// Cuts at the last underscore: "Ines_Harrow_BR" gives "Ines_Harrow". A string with no
    /// underscore makes the range negative and throws.
    /// </summary>
    private static string NameOf(string rival) => rival[..rival.LastIndexOf('_')];

    /// <summary>What the login and the content's download would have brought.</summary>
    private static T InLobby<T>(T screen)
    {
        InPvpSeason(screen);
        (Sys.pvpManager.curPvPScore, Sys.userData.curTierRanking_PvP) = (1900, 8);
        (Sys.userData.aliasName, Sys.countryAutoDetect) = ("Wren", "JP");
        Sys.pvpAp = new ActionPoint { maxAP = 5, curAP = 4 };
        BundleUtil.worldOpsAtlas = SeasonSprites.Atlas;
        Rank(Sys.PvpServer.Leaderboard);

        var content = new BundleWriter();
        content.AddReference("GearAtlas", BundleAssetKind.Art, "GearAtlas");
        // Adds one reference per configured gear, named after its material, so gear added to the
        // configuration is covered without a change here.
        foreach (GearRecord gear in ConfigManager.instance.configGear)
        {
            content.AddReference(gear.materialName, BundleAssetKind.Art, $"Fighters/{gear.materialName}");
        }

        BundleUtil.pvpBundles = new AssetBundle(Bundle.Open(content.ToBytes()));
        foreach (int gun in (int[])[1, M3S90, 10, 4])
        {
            Sys.InventoryUpdate(gun, 0);
        }

        Sys.userData.level_pvp = 12;
        Sys.userData.pvpMedal = 1240;
        // Emptied before the two initialisers below, so that they start without items left from
        // earlier; the guns granted above are already in the inventory by then.
        Sys.userData.equipedPVPItems = [];
        GearManager.Instance.InitFirstGearForUser();
        PVPInfo.InitDefaultGun();
        return screen;
    }

    /// <summary>A match in which everybody has done something. The player's fighter comes last.</summary>
    private static List<BattlePlayer> InMatch()
    {
        BundleUtil.worldOpsAtlas = SeasonSprites.Atlas;
        // This is the game's own list, not a copy. Clearing it keeps a second call from adding
        // another eleven fighters.
        List<BattlePlayer> fighters = Gameplay.instance.playersInPvp;
        fighters.Clear();
        // The figures are derived from the index, so they differ between fighters yet repeat from
        // run to run. For i = 3 the level is 7, MaxHP 723, kills 21 % 9 = 3, deaths 15 % 7 = 1 and
        // the score 120 + 39 = 159.
        foreach ((int i, string rival) in Rivals.Append("You_JP").Index())
        {
            BattlePlayer fighter = new SceneObject($"Player{i + 1}") { Active = false }.Add<BattlePlayer>();
            // Only the appended last entry gets a controller, which marks it as the player's
            // fighter.
            fighter.controller = i == Rivals.Length ? new PlayerController() : null;
            (fighter.aliasName, fighter.country) = (NameOf(rival), rival[(rival.LastIndexOf('_') + 1)..]);
            (fighter.level, fighter.MaxHP) = (1 + (2 * i), 600 + (41 * i));
            (fighter.killCount, fighter.DeadCount, fighter.Score) = (7 * i % 9, 5 * i % 7, 40 * (7 * i % 9) + (13 * i));
            // One gun id per fighter, eleven for ten rivals and the player. A longer Rivals needs
            // more ids here, or guns[i] runs out of range.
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
