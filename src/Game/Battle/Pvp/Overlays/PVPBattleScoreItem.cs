/*
 * Builds one row of the match scoreboard and rewrites it as the match goes on. PVPBattleScore
 * creates a row through Add, which lays out the widgets once, and then calls SetInfo from its
 * Refresh, which also runs at its fixed steps. A row belongs to a place and not to a fighter, so
 * SetInfo may get someone else after a sort and must rewrite every cell. Columns serves both the
 * cells here and the titles over them, which keeps the two aligned.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Seasons;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Pvp;

/// <summary>A fighter's line on the scoreboard.</summary>
public sealed class PVPBattleScoreItem : Component
{
    /// <summary>
    /// From the top of one row to the top of the next, so 3 stay free between rows. The board's
    /// height counts in it too: 11 rows need 20 + 11 * 33 = 383.
    /// </summary>
    public const float Height = 30f,
        Pitch = Height + 3f;

    private static readonly Color killerColor = ((Color)Palette.Danger).WithAlpha(0.392f),
        youColor = new(0.13f, 0.42f, 0.8f, 0.392f);

    private RankIconControl level = null!;
    private Label stt = null!,
        lbname = null!,
        armor = null!,
        killanddead = null!,
        score = null!;
    private Sprite nation = null!;
    private GunPicture weapon = null!;
    private Fill highlightBG = null!;

    public enum Highlight
    {
        none,
        killer,
        You,
    }

    public static PVPBattleScoreItem Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "well", place).Object.Add<PVPBattleScoreItem>(row => row.Build());

    /// <param name="n">The place, counted from 0.</param>
    public void SetInfo(BattlePlayer p, int n, bool isHighLight)
    {
        stt.Text = $"{n + 1}";
        // The icon is set up again only when its level differs from the fighter's, since this runs
        // at each refresh.
        if (level.level != p.level)
        {
            level.InitIcon(p.level);
        }

        lbname.Text = p.aliasName;
        GRankingItemUI.ShowFromAtlas(nation, p.country);
        armor.Text = VUtil.GetStringFormatNum(p.MaxHP);
        killanddead.Text = $"{p.killCount}/{p.DeadCount}";
        score.Text = VUtil.GetStringFormatNum(p.Score);
        weapon.Show(ConfigManager.instance.configItem.GetConfigByID(p.currentWeapon?.rec.idItem ?? -1));
        // The player's own row comes first in the choice. The killer is marked only where the
        // board asks for it, and no row matches while lastKiller is null.
        SetHighLightBG(
            p.IsYou ? Highlight.You
            : isHighLight && p == GuiManager.instance.pvpKillerLog.lastKiller ? Highlight.killer
            : Highlight.none
        );
    }

    public void SetHighLightBG(Highlight st)
    {
        highlightBG.Object.Active = st != Highlight.none;
        highlightBG.Color = st == Highlight.You ? youColor : killerColor;
    }

    /// <summary>
    /// In a row 800 wide the inset leaves 780: the figures take the last 340, and the name gets 780
    /// - 88 - 346 = 346.
    /// </summary>
    internal static ScoreColumns Columns(Area row)
    {
        Area room = row.Inset(10f, 0f),
            figures = room.RightPart(340f);
        // These go by position into a record of eight Areas, so a swapped pair would still compile
        // and only show in the wrong column.
        return new(
            room.LeftPart(22f),
            room.WithoutLeft(28f).LeftPart(26f),
            room.WithoutLeft(60f).LeftPart(22f),
            room.WithoutLeft(88f).WithoutRight(346f),
            figures.LeftPart(72f),
            figures.WithoutLeft(82f).LeftPart(84f),
            figures.WithoutLeft(170f).LeftPart(84f),
            figures.RightPart(70f)
        );
    }

    private void Build()
    {
        Area room = Object.Room();
        ScoreColumns at = Columns(room);
        highlightBG = Object.AddFill("HighlightBG", room.Inset(1f), Palette.Ink);
        stt = Object.AddLabel("Stt", "", TypeScale.Strong, at.Place, align: TextAlign.Centre);
        level = RankIconControl.AddPvP(Object, "Level", at.Level.Centre(26f, 26f));
        nation = Object.AddSprite("Nation", "", at.Nation.Centre(21f, 14f));
        lbname = Object.AddLabel("Name", "", TypeScale.Strong, at.Name);
        // A fighter's name is shown as it is written, and no sign in it is read as markup.
        lbname.HasMarkup = false;
        armor = Object.AddLabel("Armor", "", TypeScale.Strong, at.Health, Palette.Ash, TextAlign.Right);
        weapon = GunPicture.Add(Object, "Weapon", at.Weapon.Centre(76f, 26f));
        killanddead = Object.AddLabel("KillAndDead", "", TypeScale.Strong, at.Kills, Palette.Ash, TextAlign.Right);
        score = Object.AddLabel("Score", "", TypeScale.Strong, at.Score, Palette.Signal, TextAlign.Right);
    }

    /// <summary>Where things stand on a line.</summary>
    internal sealed record ScoreColumns(
        Area Place,
        Area Level,
        Area Nation,
        Area Name,
        Area Health,
        Area Weapon,
        Area Kills,
        Area Score
    )
    {
        /// <summary>The columns that bear a title.</summary>
        public (Area Place, string Title)[] Titled => [(Health, "Health"), (Kills, "Kills / deaths"), (Score, "Score")];
    }
}
