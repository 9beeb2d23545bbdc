/*
 * Turns the condition text of a transition into a list of tests and answers whether they hold for
 * one zombie's variables. The constructor cuts the text at commas and brackets, asks the owning
 * loader whether each variable exists, and adds either a comparison or an exit-time test.
 * isEligible later runs the tests in the order they were written and stops at the first that
 * fails. Exit times are worked out while parsing, so the states of the set must be loaded by then.
 */
using System.Globalization;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Animation;

/// <summary>One thing that must hold for a transition.</summary>
public interface AnimationConditionData
{
    bool Holds(AnimationVars animVar);
}

/// <summary>A variable compared with a constant.</summary>
public sealed class AnimationConditionDataType<T>(string varName, string operation, T value, Func<AnimationVars, string, T> read)
    : AnimationConditionData
    where T : IComparable<T>
{
    public string varName { get; } = varName;

    public string operation { get; } = operation;

    public T value { get; } = value;

    public bool Holds(AnimationVars animVar) => AnimationConditions.Compare(operation, read(animVar, varName), value);
}

/// <summary>A state is current and its clip has run down to the fade.</summary>
public sealed class AnimationConditionDataExitTime(int stateID, float exitTime) : AnimationConditionData
{
    public int stateID { get; } = stateID;

    public float exitTime { get; } = exitTime;

    /// <summary>
    /// Passes from exitTime onwards, not at one instant, so a long frame that steps over the moment
    /// still counts. With a fade longer than the clip exitTime is negative, and any curDeltaTime
    /// from zero up will do.
    /// </summary>
    public bool Holds(AnimationVars animVar) => animVar.curStateID == stateID && animVar.curDeltaTime >= exitTime;
}

/// <summary>
/// The conditions of a transition, written "int&lt;CurrentStatus&gt;==&lt;4&gt;,ExitTime&lt;7&gt;": all must hold; none always holds.
/// Since angle brackets part the pieces, tables can only ask for "==" and "!=".
/// </summary>
public sealed class AnimationConditions
{
    private static readonly char[] brackets = ['<', '>'];

    private readonly List<AnimationConditionData> animConditions = [];

    public AnimationConditions(AnimationTransitionsLoader _owner, AnimationTransitionData _transData)
    {
        foreach (string item in _transData.condition.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // "int<CurrentStatus>==<4>" becomes "int", "CurrentStatus", "==" and "4";
            // "ExitTime<7>" becomes "ExitTime" and "7".
            string[] pieces = item.Split(brackets, StringSplitOptions.RemoveEmptyEntries);
            if (item.Contains("ExitTime", StringComparison.Ordinal))
            {
                AddExitTime(pieces, _owner, _transData.fadeLength);
            }
            else if (pieces.Length != 4)
            {
                throw new FormatException("Format exception. Wrong condition !!!");
            }
            else if (!_owner.HasVariable(pieces[0], pieces[1]))
            {
                // Thrown while the table is read, so a misspelt variable shows up at loading and
                // not in the middle of a battle.
                throw new FormatException($"there is no {pieces[0]} variable {pieces[1]}");
            }
            else
            {
                AddComparison(pieces[0], pieces[1], pieces[2], pieces[3]);
            }
        }
    }

    public int count => animConditions.Count;

    public IReadOnlyList<AnimationConditionData> Items => animConditions;

    public bool hasExitConditions { get; private set; }

    public bool isEligible(AnimationVars? animVar)
    {
        if (animVar == null)
        {
            // Without variables even an empty list of conditions is refused.
            return false;
        }

        foreach (AnimationConditionData condition in animConditions)
        {
            if (!condition.Holds(animVar))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// An emptied list counts as fulfilled, so isEligible must not be asked after this.
    /// </summary>
    public void UnLoad() => animConditions.Clear();

    public static bool Compare<T>(string op, T left, T right)
        where T : IComparable<T> =>
        op switch
        {
            "==" or "=" => left.CompareTo(right) == 0,
            "!=" => left.CompareTo(right) != 0,
            "<" => left.CompareTo(right) < 0,
            ">" => left.CompareTo(right) > 0,
            "<=" => left.CompareTo(right) <= 0,
            ">=" => left.CompareTo(right) >= 0,
            _ => throw new NotSupportedException("Invalid supported type !!!"),
        };

    private void AddExitTime(string[] pieces, AnimationTransitionsLoader owner, float fadeLength)
    {
        if (pieces.Length == 2)
        {
            int state = int.Parse(pieces[1], CultureInfo.InvariantCulture);
            // The fade is taken off the state's time: with a time of 1.5 and a fade of 0.3 the
            // test passes from 1.2 on, and the fade ends together with the clip.
            animConditions.Add(new AnimationConditionDataExitTime(state, owner.GetStateTime(state) - fadeLength));
            hasExitConditions = true;
        }
    }

    private void AddComparison(string type, string name, string op, string value)
    {
        // The constant is parsed once, here, and a bool or int that cannot be read throws at
        // loading. The variable itself is read anew through the delegate at each test.
        AnimationConditionData? added = type switch
        {
            "bool" => new AnimationConditionDataType<bool>(name, op, bool.Parse(value), static (vars, key) => vars.GetBool(key)),
            "int" => new AnimationConditionDataType<int>(
                name,
                op,
                int.Parse(value, CultureInfo.InvariantCulture),
                static (vars, key) => vars.GetInteger(key)
            ),
            "float" => new AnimationConditionDataType<float>(name, op, VUtil.FloatParse(value), static (vars, key) =>
                vars.GetFloat(key)
            ),
            _ => null,
        };
        if (added != null)
        {
            animConditions.Add(added);
        }
    }
}
