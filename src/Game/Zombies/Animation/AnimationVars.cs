namespace SableFen.Game.Zombies.Animation;

/// <summary>One zombie's variables, and the clock of the state that it is in.</summary>
public sealed class AnimationVars
{
    private readonly Dictionary<string, bool> boolVar;
    private readonly Dictionary<string, int> intVar;
    private readonly Dictionary<string, float> floatVar;

    public AnimationVars(AnimationVarsLoader declared)
    {
        boolVar = new Dictionary<string, bool>(declared.boolVar);
        intVar = new Dictionary<string, int>(declared.intVar);
        floatVar = new Dictionary<string, float>(declared.floatVar);
    }

    /// <summary>-1 is none.</summary>
    public int prevStateID { get; set; } = -1;

    public int curStateID { get; set; } = -1;

    /// <summary>Seconds that the current state's clip lasts.</summary>
    public float curStateTime { get; set; }

    /// <summary>Seconds spent in the current state, at the zombie's own pace.</summary>
    public float curDeltaTime { get; set; }

    public int count => boolVar.Count + intVar.Count + floatVar.Count;

    /// <summary>Forgets the state. The variables keep their values.</summary>
    public void Reset()
    {
        prevStateID = curStateID = -1;
        curStateTime = curDeltaTime = 0f;
    }

    public bool GetBool(string name) => boolVar[name];

    public void SetBool(string name, bool value) => boolVar[name] = value;

    public int GetInteger(string name) => intVar[name];

    public void SetInteger(string name, int value) => intVar[name] = value;

    public float GetFloat(string name) => floatVar[name];

    public void SetFloat(string name, float value) => floatVar[name] = value;

    public bool ContainsVariable(string varName) =>
        boolVar.ContainsKey(varName) || intVar.ContainsKey(varName) || floatVar.ContainsKey(varName);
}
