using System.Globalization;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>
/// A match played by chance, with mouse and keys, among fighters who fall. Whenever the player lets go of everything and waits, his
/// fighter must run, shoot, reload and throw again. For a long run set SABLE_FEN_MONKEY to a number of inputs.
/// </summary>
[Takes(15)]
public sealed class FighterControlsTests(ITestOutputHelper output) : Duel
{
    private const float Never = 1e6f;

    private const int ShortRun = 400,
        ToldInputs = 20;

    private readonly Queue<string> told = new();
    private Random chance = new();
    private ScriptedPointer input = null!;
    private int inputs,
        rests;

    [Theory]
    [InlineData(1, LandingStage)]
    [InlineData(2, LanternQuarter)]
    public void Come_back_from_any_state(int seed, int battle)
    {
        string[] asked = Environment.GetEnvironmentVariable("SABLE_FEN_MONKEY")?.Split(':') ?? [];
        int count = asked.Length > 0 ? int.Parse(asked[0], CultureInfo.InvariantCulture) : ShortRun;
        chance = new Random(asked.Length > 1 ? int.Parse(asked[1], CultureInfo.InvariantCulture) : seed);
        Enter(() => [.. Enumerable.Range(0, 10).Select(i => Sparring.Bot($"{i}", pause: Never))], battle);
        Match.challengeChecker!._challenge!.count = int.MaxValue;
        input = ScriptedPointer.Take();
        Run.Current.StepFor(1f);
        while (inputs < count)
        {
            Act();
            if (inputs == count || chance.Next(12) == 0)
            {
                rests++;
                LetGo();
                Action[] rules = [Runs, Shoots, Reloads, Throws];
                chance.Shuffle(rules);
                Array.ForEach(rules, rule => rule());
            }
        }

        output.WriteLine($"{inputs} inputs, {rests} rests, fallen {You.DeadCount} times");
    }

    private void Act()
    {
        inputs++;
        switch (chance.Next(24))
        {
            case < 5:
                Do("fire", () => input.Press());
                break;
            case < 9:
                Do("let go", () => input.Release());
                break;
            case < 12:
                Tap(Key.R);
                break;
            case < 16:
                You.grenadeBattleBonus = 2;
                Tap(Key.G);
                break;
            case < 18:
                Tap(Key.Q);
                break;
            case < 21:
                LookAtCover();
                Tap(Key.F);
                break;
            case < 22:
                Tap(chance.Next(2) == 0 ? Key.H : Key.Escape);
                break;
            case < 23:
                BattlePlayer bot = chance.GetItems(Bots.ToArray(), 1)[0];
                Do($"{bot.aliasName} falls", () => bot.TakeDamage(You, bot.MaxHP));
                break;
            default:
                Do("the player falls", () => You.TakeDamage(Bots[0], You.MaxHP));
                break;
        }

        Run.Current.StepFor(chance.Next(3) == 0 ? chance.NextSingle() * 2f : chance.Next(1, 12) / 60f);
    }

    private void LetGo()
    {
        Do("rest", () => input.Release());
        Run.Current.StepFor(0.2f);
        for (int i = 0; i < 5 && System.gameCurState != GameState.GAME_STATE_ACTION_PHRASE; i++)
        {
            Tap(Key.Escape);
            Run.Current.StepFor(0.5f);
        }

        Await(() => IsResting && !PVPRespawnUI.isShow, 15f, "he does not come to rest");
        Run.Current.StepFor(0.5f);
    }

    /// <summary>Also to a cover behind which somebody has just fallen.</summary>
    private void Runs()
    {
        BattleObstacle goal = LookAtCover();
        if (goal.hidingPlayer is { } holder)
        {
            holder.timeEndProtected = 0f;
            Do("his goal's holder falls", () => holder.TakeDamage(You, holder.MaxHP));
        }

        Await(() => You.lookingObs != null, 2f, "he sees no cover");
        goal = You.lookingObs!;
        Tap(Key.F);
        Run.Current.StepFor(0.1f);
        Assert.True(You.hidingObs == goal, Tell("he does not set off"));
        Await(() => IsResting && Vector3.Distance(You.Object.Position, goal.Object.Position) < 0.1f, 9f, "he does not arrive");
    }

    private void Shoots()
    {
        int clip = You.currentWeapon!.bullets = You.currentWeapon.rec.maxClip;
        Do("must fire", () => input.Press());
        Await(() => You.currentWeapon.bullets < clip, 3f, "he does not shoot");
        Do("let go", () => input.Release());
        Await(() => IsResting, 3f, "he goes on shooting");
    }

    private void Reloads()
    {
        You.currentWeapon!.bullets = 1;
        Tap(Key.R);
        Await(() => IsResting && You.currentWeapon.bullets == You.currentWeapon.rec.maxClip, 3f, "R does not fill the clip");
    }

    private void Throws()
    {
        You.grenadeBattleBonus = 2;
        Await(() => !IsInFlight, 5f, "his last grenade does not burst");
        You.currentWeapon!.bullets = 1;
        Tap(Key.G);
        Run.Current.StepFor(chance.NextSingle() * 0.5f);
        Tap(Key.R); // He has but two hands.
        Await(() => IsResting && IsInFlight, 3f, "G throws nothing");
        Assert.True(You.grenadeBattleBonus == 1, Tell("a throw costs one grenade"));
    }

    private static bool IsResting => You.sm.IsCurrentState(BattlePlayer.STATE_HIDE);

    private static bool IsInFlight => Find.One<GrenadesController>() != null;

    private BattleObstacle LookAtCover()
    {
        List<BattleObstacle> links = (You.hidingObs ?? Match.GetBattleObstacles()[0]).links;
        BattleObstacle cover = links[chance.Next(links.Count)];
        for (int i = 0; i < 10; i++) // The camera swings round him as he turns.
        {
            System.player!.Aim(Angles.LookRotation(cover.Object.Position - System.player.mainCamera.Object.Position));
            Run.Current.Step();
        }

        return cover;
    }

    private void Tap(Key key) => Do($"{key}", () => input.Tap(key));

    private void Do(string action, Action act)
    {
        told.Enqueue($"{Clock.Time:0.00} state {You.sm.cur_state}, {You.currentWeapon!.bullets} bullets: {action}");
        if (told.Count > ToldInputs)
        {
            told.Dequeue();
        }

        act();
    }

    private void Await(Func<bool> condition, float seconds, string fault) =>
        Assert.True(Run.Current.StepUntil(condition, seconds), Tell(fault));

    private string Tell(string fault) =>
        $"{fault}, input {inputs}: state {You.sm.cur_state} at {You.Object.Position}, cover {You.hidingObs?.Object.Position}\n{string.Join('\n', told)}";
}
