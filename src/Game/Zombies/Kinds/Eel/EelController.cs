/*
 * Builds an animation graph per head and hands it out by head number. Its transitions read the
 * integers and triggers that ZombieGiantSnakeHead sets, and its clip events call back OnSound and
 * OnHit there. The state names are a contract: updateState matches them to switch the head's state
 * machine, and a name it does not know switches nothing.
 */
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The animation controllers of the heads. "PrimaryAnim" picks the idle and the death, "SecondaryAnim" bite or spit.
/// </summary>
internal static class EelController
{
    private const int Up = (int)ZombieState.Idle,
        Down = (int)ZombieState.ClimbDown;

    private static readonly RunSlot<AnimatorPlan[]> plans = new(() => [.. EelStance.All.Select((_, head) => Make(head))]);

    public static AnimatorPlan PlanOf(int head) => plans.Value[head];

    private static AnimatorPlan Make(int head)
    {
        var made = new AnimatorPlan();
        State("Hidden");
        // The sound comes at the head's own Wait, not at the start of the clip.
        State("Rise", "Burrow", EelStance.All[head].Wait);
        State("GetOff", "Burrow");
        State("Pre-attack", "Attack");
        State("Behit", "Hurt");
        State("Bite", "Snap", EelClips.Strikes).AddEvent(EelClips.Strikes, nameof(ZombieGiantSnakeHead.OnHit), text: "hit");
        State("Spit").AddEvent(EelClips.Strikes, nameof(ZombieGiantSnakeHead.OnHit), text: "poison");

        // The first ready transition is taken: deaths come before all others.
        for (int variant = 0; variant < 2; variant++)
        {
            State($"Die_{variant + 1}", "Death");
            made.FromAny().To($"Die_{variant + 1}").When("Dead").When("PrimaryAnim", variant);
        }

        foreach (string attack in (string[])["Pre-attack", "Bite", "Spit"])
        {
            made.From(attack).To("Behit", 0.12f).When("BeHit");
        }

        // One variant serves two separate draws: PrimaryAnim chooses the idle, SecondaryAnim the
        // attack. If setAttack draws PrimaryAnim 1 and SecondaryAnim 0, the head bites and then
        // returns to Idle_2.
        for (int variant = 0; variant < 2; variant++)
        {
            string idle = $"Idle_{variant + 1}";
            State(idle);
            made.From(idle).To("GetOff").When("State", Down);
            made.From(idle).To("Pre-attack", 0.3f).When("Attack");
            made.From("Pre-attack").To(variant == 0 ? "Bite" : "Spit", 0.05f).When("SecondaryAnim", variant).After();
            foreach (string action in (string[])["Rise", "Bite", "Spit", "Behit"])
            {
                made.From(action).To(idle).When("PrimaryAnim", variant).After();
            }
        }

        // Those that are sent under at once still show themselves first.
        made.From("Hidden").To("Rise", 0f).WhenOver("State", 0f);
        // Apart from death, this is the one way out of GetOff, so a head sent under stays there
        // until popHead sets its State to Idle.
        made.From("GetOff").To("Rise", 0f).When("State", Up).After();
        return made;

        // Gives back the clip so that the caller can hang a second event on it, as Bite does with
        // its hit.
        Clip State(string name, string? sound = null, float at = 0f)
        {
            Clip clip = Clips.Load($"{EelClips.Folder}{head}/{name}")!;
            made.State(name, clip);
            return sound == null ? clip : clip.AddEvent(at, nameof(ZombieGiantSnakeHead.OnSound), text: sound);
        }
    }
}
