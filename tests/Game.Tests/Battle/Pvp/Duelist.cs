/*
 * Drives one player through a match with random input and fails as soon as his fighter stops
 * obeying. The constructor enters the match and takes over the pointer; Play then mixes random
 * acts with rests, and in each rest LetGo brings him to his cover before the four rules are tried
 * in random order. RunOutOfTime comes last, since it ends the match. Inputs go through Do, which
 * keeps a short log, and waiting goes through Pass, which keeps him alive; Await and Tell turn a
 * missed condition into a message with that log and the seed.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>
/// Plays a match by chance, with mouse and keys, among fighters who fall. Whenever he lets go of everything and waits, his fighter
/// must run, shoot, reload and throw again.
/// </summary>
internal sealed class Duelist : Duel
{
    private const float Never = 1e6f;

    private const float Frame = 1f / 60f;

    private const int ToldInputs = 20,
        RunsTried = 10;

    private readonly Queue<string> told = new();
    private readonly Random chance;
    private readonly ScriptedPointer input;
    private readonly int battle,
        seed;
    private readonly bool isFoughtBack;
    private int inputs,
        rests;

    /// <param name="isFoughtBack">Else the others stay behind their covers.</param>
    /// <param name="seed">Chooses his guns too, in turn.</param>
    public Duelist(int battle, bool isFoughtBack, int seed)
    {
        (this.battle, this.isFoughtBack, this.seed) = (battle, isFoughtBack, seed);
        // A source of its own, so that the choice of inputs does not depend on how often the game
        // draws from Rng. It and the seed must be set before Enter, whose callback picks the guns
        // by the seed.
        chance = new Random(seed);
        Enter(
            () =>
            {
                System.userData.equipedPVPItems = new()
                {
                    [DataPlayerDefault.Default_SlotEqui1] = GunOf(NewGunType.Riffle),
                    [DataPlayerDefault.Default_SlotEqui2] = GunOf(NewGunType.ShotGun),
                };
                return
                [
                    .. Enumerable.Range(0, 10).Select(i => Sparring.Bot($"{i}", pause: isFoughtBack ? 1f : Never, grenades: 0)),
                ];
            },
            battle
        );
        Rng.Reseed(seed);
        Match.challengeChecker!._challenge!.count = int.MaxValue;
        input = ScriptedPointer.Take();
        Pass(1f);
    }

    public string Summary =>
        $"Seed {seed}, {string.Join(" and ", You.weapons.Select(gun => gun.rec.idItem))}: {inputs} inputs, {rests} rests, fallen {You.DeadCount} times, {You.killCount} kills";

    /// <summary>So many inputs, with a rest after every few.</summary>
    public void Play(int count)
    {
        // The count is a total for this object, not an addition. A rest follows one act in twelve
        // on average, and also the last one, so that each call that acts ends with the rules
        // tried.
        while (inputs < count)
        {
            Act();
            if (inputs == count || chance.Next(12) == 0)
            {
                rests++;
                LetGo();
                Action[] rules = [Runs, Shoots, Reloads, Throws];
                // A new order each time, so that each rule is also tried right after each of the
                // others.
                chance.Shuffle(rules);
                Array.ForEach(rules, rule => rule());
            }
        }
    }

    /// <summary>The time is up, whatever he does just then.</summary>
    public void RunOutOfTime()
    {
        for (int i = chance.Next(1, 12); i > 0; i--)
        {
            Act();
        }

        Match.challengeChecker!._challenge!.count = 0;
        Await(() => Match.IsDecided, 1f, "the match does not end");
        Await(() => GuiManager.instance.Existing<PVPResultUI>() is { IsOpen: true }, 15f, "no result shows");
        Pass(0.5f);
        Assert.True((Clock.Scale, Pointer.IsCaptured) == (1f, false), Tell($"the result shows at speed {Clock.Scale}"));
    }

    private int GunOf(NewGunType type)
    {
        int[] guns = [.. Tables.configItem.records.Where(gun => gun.gunType == (int)type).Select(gun => gun.idItem)];
        // The seed must not be negative. With three guns of a type, seeds 1, 2 and 3 take the
        // indexes 1, 2 and 0.
        return guns[seed % guns.Length];
    }

    private void Act()
    {
        inputs++;
        // Pass raises his health to a hundred times the maximum; cut back here, a blow of MaxHP
        // can fell him again.
        You.Hp = Math.Min(You.Hp, You.MaxHP);
        // The first matching bound wins, so each case's share is the gap to the bound before it:
        // fire has 5 of 27, letting go 4, and the default only the number 26.
        switch (chance.Next(27))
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
            case < 24:
                Do("look", () => input.Aim(new Vector2(chance.Next(-400, 400), chance.Next(-50, 50))));
                break;
            case < 25:
                Do("right click", () => input.Press(PointerButton.Right));
                input.Release(PointerButton.Right);
                break;
            case < 26:
                BattlePlayer bot = chance.GetItems(Bots.ToArray(), 1)[0];
                Do($"{bot.aliasName} falls", () => bot.TakeDamage(You, bot.MaxHP));
                break;
            default:
                Do("the player falls", () => You.TakeDamage(Bots[0], You.MaxHP));
                break;
        }

        // One wait in three lasts up to two seconds; the others last 1 to 11 frames, so that the
        // next input often falls in the middle of an action.
        Run.Current.StepFor(chance.Next(3) == 0 ? chance.NextSingle() * 2f : chance.Next(1, 12) / 60f);
    }

    private void LetGo()
    {
        Do("rest", () => input.Release());
        input.Finish(); // An Escape may have waited until the screen that came up could be read, and opens the menu only now.
        Pass(0.2f);
        // Escape closes one thing at a time, so it is pressed up to five times, and no more once
        // the match has the controls back.
        for (int i = 0; i < 5 && System.gameCurState != GameState.GAME_STATE_ACTION_PHRASE; i++)
        {
            Tap(Key.Escape);
            Pass(0.5f);
        }

        Await(() => IsResting && !PVPRespawnUI.isShow, 15f, "he does not come to rest");
        Pass(0.5f);
        Await(() => IsResting, 9f, "he does not arrive"); // He may have been asked to run while he loaded.
    }

    /// <summary>Also to a cover behind which somebody has just fallen. Those who fight back may be there before him.</summary>
    private void Runs()
    {
        BattleObstacle? goal = null;
        // The tries are counted down after each round and checked at the start of the next. With
        // one try, a run that does not set off makes the second round start at 0 and fail; against
        // opponents who fight back there are ten.
        for (int tries = isFoughtBack ? RunsTried : 1; goal == null || You.hidingObs != goal; tries--)
        {
            Assert.True(tries > 0, Tell(goal == null ? "he sees no cover" : "he does not set off"));
            if (LookAtCover().hidingPlayer is { } holder)
            {
                // A holder who has just respawned would be protected from the blow that is to free
                // the cover.
                holder.timeEndProtected = 0f;
                Do("his goal's holder falls", () => holder.TakeDamage(You, holder.MaxHP));
            }

            for (int i = 0; i < 60 && You.lookingObs == null; i++)
            {
                Pass(Frame);
            }

            // What the game has picked counts, which need not be the cover that was aimed at.
            goal = You.lookingObs;
            Tap(Key.F);
            Pass(0.1f);
        }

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
        // The check below asks only whether some grenade is in the air, so an older one would pass
        // for this throw.
        Await(() => !IsInFlight, 5f, "his last grenade does not burst");
        // With a full clip R would have nothing to do, and the throw would not be put to the test.
        // The random pause lets R fall at different moments of it.
        You.currentWeapon!.bullets = 1;
        Tap(Key.G);
        Pass(chance.NextSingle() * 0.5f);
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
        // Written before the act runs, so that a failing act is itself the last line of the log.
        told.Enqueue($"{Clock.Time:0.00} state {You.sm.cur_state}, {You.currentWeapon!.bullets} bullets: {action}");
        if (told.Count > ToldInputs)
        {
            told.Dequeue();
        }

        act();
    }

    private void Await(Func<bool> condition, float seconds, string fault)
    {
        // The condition is asked before the time, so one that already holds costs no frame, and
        // one that comes true in the last frame still counts.
        for (float time = 0f; !condition(); time += Frame)
        {
            if (time >= seconds)
            {
                Assert.Fail(Tell(fault));
            }

            Pass(Frame);
        }
    }

    /// <summary>Nobody kills him while he shows what he can do.</summary>
    private static void Pass(float seconds)
    {
        for (float time = 0f; time < seconds; time += Frame)
        {
            // Set before each frame, so that no hit adds up. A dead man's health is left alone,
            // since he has to come back by a respawn.
            You.Hp = You.sm.IsCurrentState(BattlePlayer.STATE_DEAD) ? You.Hp : You.MaxHP * 100;
            Run.Current.Step(Frame);
        }
    }

    private string Tell(string fault) =>
        $"{fault}. Battle {battle}, seed {seed}, input {inputs}: state {You.sm.cur_state} at {You.Object.Position}, cover {You.hidingObs?.Object.Position}\n{string.Join('\n', told)}";
}
