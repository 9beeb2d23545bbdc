using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The fighters of a match by score, best first. It follows the match while it shows.</summary>
public sealed class PVPBattleScore : Component
{
    /// <summary>The player and ten others: what a screen leaves room for.</summary>
    public const int Fighters = 11;

    private const float HeadHeight = 20f;

    private WidgetList<PVPBattleScoreItem> Items = null!;
    private List<BattlePlayer> players = [];
    private bool isHighLight;

    /// <summary>The height of so many rows and the line over them.</summary>
    public static float HeightOf(int fighters) => HeadHeight + fighters * PVPBattleScoreItem.Pitch;

    public static PVPBattleScore Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<PVPBattleScore>(board => board.Build());

    /// <param name="showsKiller">Marks who killed the player last.</param>
    public void Show(IEnumerable<BattlePlayer> fighters, bool showsKiller)
    {
        (players, isHighLight) = ([.. fighters], showsKiller); // The battle may be going through its own list.
        Refresh();
        foreach ((int place, BattlePlayer fighter) in players.Index())
        {
            if (fighter.IsYou)
            {
                fighter.rank = place + 1;
            }
        }
    }

    /// <summary>The screen outlives the match, and must not keep its fighters.</summary>
    public void Forget() => players = [];

    public void Refresh()
    {
        SortListPlayerByScore();
        Items.Show(players.Index(), (row, one) => row.SetInfo(one.Item, one.Index, isHighLight));
    }

    /// <summary>An exchange sort, whose order of equal scores everybody sees alike.</summary>
    public void SortListPlayerByScore()
    {
        for (int i = 0; i < players.Count - 1; i++)
        {
            for (int j = i + 1; j < players.Count; j++)
            {
                if (players[i].Score < players[j].Score)
                {
                    (players[i], players[j]) = (players[j], players[i]);
                }
            }
        }
    }

    protected override void FixedStep() => Refresh();

    private void Build()
    {
        Area room = Object.Room(),
            head = room.TopPart(HeadHeight);
        foreach ((Area place, string title) in PVPBattleScoreItem.Columns(head).Titled)
        {
            Object.AddLabel(title, Say(title), TypeScale.Caption, place, Palette.Ash, TextAlign.Right);
        }

        Items = new(i =>
            PVPBattleScoreItem.Add(
                Object,
                $"Row{i}",
                room.WithoutTop(HeadHeight + i * PVPBattleScoreItem.Pitch).TopPart(PVPBattleScoreItem.Height)
            )
        );
    }
}
