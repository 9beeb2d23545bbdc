namespace SableFen.Engine;

/// <summary>Loads scenes by number or name. A new scene replaces all objects but those that survive scenes.</summary>
public static class Scenes
{
    private static readonly RunSlot<SceneState> state = new(() => new SceneState());

    /// <summary>The number of the active scene; -1 before the first.</summary>
    public static int Current => state.Value.Current;

    public static string NameOf(int number)
    {
        Catalogue.Update();
        return Catalogue.Scenes.TryGetValue(number, out (string Name, Type Plan) scene) ? scene.Name : "";
    }

    public static int NumberOf(string name)
    {
        Catalogue.Update();
        foreach ((int number, (string Name, Type Plan) scene) in Catalogue.Scenes)
        {
            if (scene.Name == name)
            {
                return number;
            }
        }

        return -1;
    }

    public static bool Has(int number)
    {
        Catalogue.Update();
        return Catalogue.Scenes.ContainsKey(number);
    }

    /// <summary>What builds the scene. Making it builds nothing yet.</summary>
    public static ScenePlan PlanOf(int number) =>
        Has(number)
            ? (ScenePlan)Activator.CreateInstance(Catalogue.Scenes[number].Plan)!
            : throw new ArgumentException($"There is no scene {number}.");

    /// <summary>Replaces the scene now, within this call.</summary>
    public static void Load(int number)
    {
        SceneLoading loading = LoadInBackground(number);
        loading.Work?.Wait();
        loading.Activate();
    }

    public static void Load(string name) => Load(NumberOf(name));

    /// <summary>Prepares the scene while the game goes on. It is built in the frame after it may activate.</summary>
    public static SceneLoading LoadInBackground(int number, bool mayActivate = true)
    {
        var loading = new SceneLoading(number, PlanOf(number)) { MayActivate = mayActivate };
        state.Value.Loadings.Add(loading);
        return loading;
    }

    /// <summary>Makes a scene's art without loading it. Safe on any thread.</summary>
    public static void Prepare(int number, Action<float>? progress = null) => PlanOf(number).Prepare(progress ?? (_ => { }));

    internal static void SetCurrent(int number) => state.Value.Current = number;

    private sealed class SceneState
    {
        public SceneState() => Run.Current.Join(FramePhase.Input, StepLoadings);

        public int Current { get; set; } = -1;

        public List<SceneLoading> Loadings { get; } = [];

        private void StepLoadings()
        {
            for (int i = 0; i < Loadings.Count; i++)
            {
                if (Loadings[i].MayActivate && Loadings[i].IsPrepared)
                {
                    Loadings[i].Activate();
                }
            }

            Loadings.RemoveAll(static loading => loading.IsDone);
        }
    }
}
