/*
 * Spoils one column of an animation table, loads the result in place of the good one and plays a
 * whole life with it. Three zombies appear in different ways, walk, are hurt, are killed and must
 * then be despawned. The bad table has to be in place before the first of them is sent, and the
 * errors it causes are announced to the log as expected.
 */
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Whatever is wrong with its animation tables, a zombie comes, dies and leaves, and the wave ends.</summary>
public sealed class WrongAnimationTests : IDisposable
{
    private readonly ZombieArena field = new();

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData("Walk_Animations", 2, "Move", "NoSuchClip")]
    [InlineData("Walk_Animations", 2, "Dead", "NoSuchClip")]
    [InlineData("Walk_Animations", 2, "", "NoSuchClip")]
    [InlineData("Walk_States", 2, "BeHit.", "999")]
    [InlineData("Walk_States", 2, "Dead.", "999")]
    [InlineData("Walk_States", 3, "Dead.", "Nonsense")]
    [InlineData("Walk_States", 2, "Appear", "999")]
    [InlineData("Walk_Transitions", 3, "", "int<Nothing>==<1>")]
    [InlineData("Walk_Transitions", 2, "", "999")]
    public void Nobody_hangs(string table, int column, string rows, string value)
    {
        if (rows == "Appear")
        {
            TestLog.ExpectError("has no state for the appearance");
        }

        string[] lines = Resources.Text($"Config/Animation/{table}")!.TrimEnd('\n').Split('\n');
        int changed = 0;
        // Row 0 holds the headings and stays as it is.
        for (int i = 1; i < lines.Length; i++)
        {
            string[] cells = lines[i].Split('\t');
            // Rows are chosen by how their second cell begins, so "Dead." spoils all the states of
            // that group. Rows too short to have the column are passed over.
            if (cells.Length > column && cells[1].StartsWith(rows, StringComparison.Ordinal))
            {
                cells[column] = value;
                lines[i] = string.Join('\t', cells);
                changed++;
            }
        }

        // If no row matched, the table would still be good and the test would prove nothing.
        Assert.NotEqual(0, changed);
        BundleUtil.firstBundle = TestBundles.Of(table, string.Join('\n', lines));
        var marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1_000_000; // Their blows are not what is tested.
        var crowd = new List<ZombieWalk>();
        foreach (
            AppearanceType appearance in (AppearanceType[])
                [AppearanceType.Normal, AppearanceType.Jump_Window_1, AppearanceType.ClimbUp]
        )
        {
            // They stand at X 0, 3 and 6, so none blocks another.
            crowd.Add(field.Send(new(crowd.Count * 3f, 0f, 9f), appearance));
        }

        field.Run.StepFor(8f);
        TestLog.ExpectError(table);
        // A light blow first, to run the hurt animations, and a second later one strong enough to
        // kill.
        crowd.ForEach(zombie => Marksman.Hit(zombie, ZombiePart.LeftArmBelow, 1));
        field.Run.StepFor(1f);
        crowd.ForEach(zombie => Marksman.Hit(zombie, ZombiePart.Head, 5000));
        // Twenty seconds are the limit for leaving; a zombie that hangs is named in the message
        // with the state it is stuck in.
        Assert.True(
            field.Run.StepUntil(() => crowd.TrueForAll(zombie => zombie.isDespawned), 20f),
            string.Join(
                ", ",
                crowd.Select(zombie => $"{zombie.zombieAppType} {zombie.livingState} {zombie.stateManager?.currentState}")
            )
        );
    }
}
