/*
 * Builds small interfaces under one root and checks where things end up. Areas are measured from
 * the centre of their parent with y upwards, in units that Display derives from the window. The
 * tests cover following a resize, dividing columns, filling grids, scrolling lists and the checker
 * that looks for layout faults. A Run has to exist before the root is created, which the order of
 * the fields ensures.
 */
using System.Numerics;
using SableFen.Art.Interface;

namespace SableFen.Engine.Tests.Widgets;

public sealed class LayoutTests : IDisposable
{
    private readonly Run run = new();
    private readonly SceneObject root = UiRoot.Create("Root").Object;

    public void Dispose() => run.Dispose();

    [Fact]
    public void What_was_cut_from_the_screen_follows_its_size()
    {
        SceneObject bar = root.AddGroup("Bar", root.Room().TopPart(50f)).Object;
        SceneObject corner = bar.AddGroup("Corner", bar.Room().RightPart(100f)).Object;
        SceneObject second = bar.AddGroup("Second", bar.Room().Columns(4, 8f)[1]).Object;
        SceneObject still = root.AddGroup("Still", new Area(30f, 40f, 10f, 10f)).Object;
        SceneObject moved = root.AddGroup("Moved", root.Room().BottomPart(50f)).Object;
        // A shift made by hand after the layout, which a later resize must keep.
        moved.LocalPosition += new Vector3(0f, 20f, 0f);

        Display.Resize(2400, 1000);
        // The height stays at 600 units, so the width is 600 * 2400 / 1000 = 1440.
        Assert.Equal(1440f, bar.Room().Width, 2);
        // Half the corner's width in from the right edge at 720, and half the bar's height down
        // from the top: 300 - 25 = 275.
        Assert.Equal(new Vector3(720f - 50f, 275f, 0f), Units(corner));
        Assert.Equal((1440f - 24f) / 4f, second.Room().Width, 2);
        // Left edge, first column, gap and half of the second column: -720 + 354 + 8 + 177 = -181.
        Assert.Equal(-720f + 354f + 8f + 177f, Units(second).X, 2);
        // Its area was given in plain numbers and not cut from the room, so it stays.
        Assert.Equal(new Vector3(30f, 40f, 0f), Units(still));

        // A narrow window has more height instead of less width.
        Display.Resize(1024, 768);
        Assert.Equal(1066.67f, Display.Size.X, 1);
        Assert.Equal(800f, Display.Size.Y, 1);
        // The bottom edge is now at -400; half the height of 50 and the shift of 20 are added.
        Assert.Equal(-400f + 25f + 20f, Units(moved).Y, 1);
    }

    [Theory]
    [InlineData(80f, 20f, 90f, 100f, 100f, 100f)]
    [InlineData(150f, 30f, 60f, 170f, 50f, 80f)]
    [InlineData(300f, 150f, 150f, 150f, 75f, 75f)]
    public void Columns_are_equal_unless_one_is_too_narrow_for_its_contents(float a, float b, float c, float x, float y, float z)
    {
        // The gaps leave 300 of 320. Contents of 80, 20 and 90 fit into 100 each. With 150, 30 and
        // 60 one does not, so the spare 60 is shared out, 20 to each. With 300, 150 and 150 there
        // is twice too much, and all are halved.
        Area[] columns = new Area(0f, 0f, 320f, 20f).ColumnsFor([a, b, c], 10f);
        Assert.Equal([x, y, z], columns.Select(column => MathF.Round(column.Width)));
        Assert.Equal(160f, columns[^1].Right, 2);
    }

    [Fact]
    public void A_grid_gives_no_cell_to_hidden_children()
    {
        Grid grid = root.AddGrid("Grid", new Area(0f, 0f, 200f, 200f), new Vector2(100f, 50f), perLine: 2);
        SceneObject[] cells =
        [
            .. Enumerable.Range(0, 4).Select(i => grid.Object.AddGroup($"{i}", new Area(0f, 0f, 90f, 40f)).Object),
        ];
        cells[1].Active = false;
        cells[2].Destroy();
        grid.Reposition();
        Assert.Equal(new Vector3(-50f, 75f, 0f), cells[0].LocalPosition);
        // The hidden and the destroyed child take no place, so the fourth moves up beside the
        // first.
        Assert.Equal(new Vector3(50f, 75f, 0f), cells[3].LocalPosition);
    }

    [Fact]
    public void A_list_scrolls_to_the_last_cell_of_its_grid()
    {
        ScrollView list = root.AddScroll("List", new Area(0f, 0f, 100f, 50f), sideways: true);
        // With 0 per line the cells form a single row.
        Grid grid = list.Content.AddGrid("Grid", list.LocalRect, new Vector2(40f, 50f), perLine: 0);
        for (int i = 0; i < 5; i++)
        {
            grid.Object.AddGroup($"{i}", new Area(0f, 0f, 40f, 50f));
        }

        grid.Reposition();
        // Five cells of 40 are 200 wide and the view shows 100, so 100 remain to scroll.
        Assert.Equal(100f, list.MaxOffset);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("a text that is far too long for its place", "does not fit")]
    [InlineData("a text that only fits in letters too small to read", "shrinks to")]
    [InlineData("a picture that nobody drew", "does not have")]
    [InlineData("a button beyond the edge", "beyond the screen")]
    [InlineData("a button over another", "lies over")]
    [InlineData("a button over another, behind a cover", "")]
    [InlineData("a text over another", "written over")]
    [InlineData("a text over another, all under a clear sheet that takes touches", "written over")]
    [InlineData("a text over another, behind a cover", "")]
    [InlineData("a text before its list's beginning", "never scrolls to")]
    [InlineData("a text further down its list", "")]
    public void The_checker_finds(string fault, string told)
    {
        Area place = new(0f, 0f, 100f, 50f);
        // These two are present in every case; the case without a fault shows that they cause no
        // complaint themselves.
        root.AddButton("Fine", "Fine", place);
        root.AddLabel("Title", "Title", TypeScale.Heading, root.Room().TopPart(40f));
        switch (fault)
        {
            case "a text that is far too long for its place":
                root.AddLabel("Long", fault, TypeScale.Body, new Area(0f, 100f, 100f, 20f));
                break;
            case "a text that only fits in letters too small to read":
                // A short text of its own: the name of the fault would be too long even when
                // shrunk.
                root.AddLabel("Small", "World Quests", TypeScale.Caption, new Area(0f, 100f, 75f, 20f));
                break;
            case "a picture that nobody drew":
                root.AddPlate("Odd", "nothing", place);
                break;
            case "a button beyond the edge":
                root.AddButton("Out", "Out", new Area(500f, 0f, 100f, 50f));
                break;
            // Matches three cases. The comma marks the two with a sheet on top: at 0.7 it hides
            // the overlap and nothing is reported, at 0 the overlap still shows through and is.
            case var over when over.StartsWith("a text over another", StringComparison.Ordinal):
                root.AddLabel("Second", "Title", TypeScale.Heading, root.Room().TopPart(50f));
                if (fault.Contains(','))
                {
                    root.AddCover("Sheet", fault.EndsWith("cover") ? 0.7f : 0f);
                }

                break;
            case "a text before its list's beginning" or "a text further down its list":
                ScrollView list = root.AddScroll("List", new Area(0f, 150f, 100f, 60f));
                // The view reaches from 30 to -30. A row at -100 can be scrolled to; one at 60
                // lies above the beginning, where no scrolling leads.
                list.Content.AddLabel("Row", "Row", TypeScale.Body, new Area(0f, fault.EndsWith("list") ? -100f : 60f, 90f, 20f));
                list.Measure();
                break;
            case "a button over another" or "a button over another, behind a cover":
                // Buttons 100 wide and 90 apart overlap by 10.
                root.AddButton("Over", "Over", place.Move(90f, 0f));
                if (fault.EndsWith("cover"))
                {
                    root.AddCover("Cover");
                }

                break;
        }

        IReadOnlyList<string> faults = LayoutCheck.Faults();
        if (told.Length == 0)
        {
            Assert.Empty(faults);
        }
        else
        {
            // The one fault is expected in three lines and no other kind beside it.
            Assert.Equal(3, faults.Count);
            Assert.All(faults, line => Assert.Contains(told, line));
        }
    }

    /// <summary>
    /// The position on the screen in units, not relative to the parent. Rounded, because comparing
    /// whole vectors allows no tolerance.
    /// </summary>
    private static Vector3 Units(SceneObject thing)
    {
        Vector3 place = thing.Position * Display.UnitsPerMetre;
        return new Vector3(MathF.Round(place.X, 2), MathF.Round(place.Y, 2), MathF.Round(place.Z, 2));
    }
}
