/*
 * Reads the table of declared variables into one dictionary per type, holding starting values.
 * AnimationVars copies these dictionaries when constructed, so a later load here leaves existing
 * copies as they were.
 */
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Animation;

/// <summary>The variables that every zombie has, with the values they begin with.</summary>
public sealed class AnimationVarsLoader
{
    public Dictionary<string, bool> boolVar { get; } = [];

    public Dictionary<string, int> intVar { get; } = [];

    public Dictionary<string, float> floatVar { get; } = [];

    public int count => boolVar.Count + intVar.Count + floatVar.Count;

    public void LoadVariable(string varFN)
    {
        VariableData table = ConfigLoader.LoadDataConfig<VariableData>(varFN);
        // An empty table keeps the earlier declarations, because UnLoad runs only after this
        // check.
        if (table.isEmpty)
        {
            return;
        }

        UnLoad();
        for (int row = 0; row < table.count; row++)
        {
            VariableDataRecord variable = table.records[row];
            // A name must be unique across the three types, since Contains looks a variable up by
            // name alone. If "Speed" comes first as float and then as int, the float stays and the
            // int is logged and skipped.
            bool isNew =
                !boolVar.ContainsKey(variable.name) && !intVar.ContainsKey(variable.name) && !floatVar.ContainsKey(variable.name);
            if (!isNew)
            {
                Log.Error($"{table.LocationOf(row)}: the variable {variable.name} is declared twice.");
                continue;
            }

            switch (variable.type)
            {
                case "bool":
                    // Bools begin true, while numbers begin at zero.
                    boolVar.Add(variable.name, true);
                    break;
                case "int":
                    intVar.Add(variable.name, 0);
                    break;
                case "float":
                    floatVar.Add(variable.name, 0f);
                    break;
            }
        }
    }

    public bool Contains(string name) => boolVar.ContainsKey(name) || intVar.ContainsKey(name) || floatVar.ContainsKey(name);

    public void UnLoad()
    {
        boolVar.Clear();
        intVar.Clear();
        floatVar.Clear();
    }
}
