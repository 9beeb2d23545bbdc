using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.BattlePass;

/// <summary>A scrolling list of rewards, each on a card of its own. Clicking a skin or glove shows it closely.</summary>
public sealed class RewardShelf
{
    public const float CellHeight = 116f;

    private const float CellWidth = 112f;

    private readonly ScrollView scrollView;
    private readonly WidgetList<RewardPicture> rewards;

    /// <param name="columns">0 for one line that scrolls sideways.</param>
    public RewardShelf(SceneObject parent, string name, Area place, int columns = 0)
    {
        scrollView = parent.AddScroll(name, place, sideways: columns == 0, bar: columns > 0);
        SceneObject grid = scrollView.Content;
        rewards = new(index =>
        {
            (int line, int column) = columns == 0 ? (0, index) : Math.DivRem(index, columns);
            Area cell = grid.Room()
                .TopPart(CellHeight)
                .LeftPart(CellWidth)
                .Move(column * (CellWidth + Metrics.Small), -line * (CellHeight + Metrics.Small));
            SceneObject card = grid.AddPlate($"{index:00}item", "card", cell).Object;
            RewardPicture picture = RewardPicture.Add(card, "Reward", card.Room().Inset(Metrics.Hair), TypeScale.Strong);
            card.Add<Button>().Clicked += picture.OnItemClick;
            return picture;
        });
    }

    public static float WidthOf(int columns) => columns * (CellWidth + Metrics.Small) + Metrics.Small;

    /// <summary>From its beginning.</summary>
    public void Show(IEnumerable<EventReward> shown)
    {
        foreach (RewardPicture old in rewards)
        {
            old.Object.Parent!.Active = false;
        }

        rewards.Show(EventReward.Sums(shown), (picture, reward) =>
        {
            picture.Object.Parent!.Active = true;
            picture.Show(reward);
        });
        scrollView.Reset();
    }
}
