/*
 * Keeps one table of variables and, for each set, a loader of clips, one of states and one of
 * transitions. The first loading fills the sets marked isNeedLoaded, one kind of table per step;
 * map loading drops the unmarked sets in the opposite order. Require fills in whatever a set still
 * lacks when a zombie asks for it. The arrays are indexed by the number of the set, and a null
 * entry means that the table is not loaded.
 */
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Animation;

/// <summary>
/// Holds the animation tables of all sets, ready for use and shared by every zombie. Clips come before states and states before
/// transitions, because conditions ask how long the clips of states are.
/// </summary>
public sealed class AnimationLoader
{
    private static readonly RunSlot<AnimationLoader> slot = new(() => new AnimationLoader());

    /// <summary>The one of this run; the system object shows the same.</summary>
    public static AnimationLoader Current => slot.Value;

    public AnimationVarsLoader? animVars { get; private set; }

    /// <summary>
    /// The sets are numbered from 0 without gaps, so the enum's number is also the position in
    /// animCof and in these arrays. A new set has to continue the numbering, or the casts between
    /// the two go wrong.
    /// </summary>
    public AnimationMapLoader?[] animMap { get; } = new AnimationMapLoader?[AnimConst.ANIM_NAME_OF_GLOBAL_STATE];

    public AnimationStatesLoader?[] animStates { get; } = new AnimationStatesLoader?[AnimConst.ANIM_NAME_OF_GLOBAL_STATE];

    public AnimationTransitionsLoader?[] animTrans { get; } =
        new AnimationTransitionsLoader?[AnimConst.ANIM_NAME_OF_GLOBAL_STATE];

    public void LoadAll()
    {
        LoadVariables();
        LoadAllAnimation();
        LoadAllStates();
        LoadAllTransitions();
    }

    /// <summary>
    /// The step numbers follow what each table leans on: variables and baking at 10, clips at 11,
    /// states at 12, transitions at 13.
    /// </summary>
    [LoadingStep(typeof(FirstLoading), 10, "AnimLoader LoadAllVariables")]
    private static void LoadVariablesFirst() => Current.LoadAllVariables();

    /// <summary>The first time on a device the clips are baked, which takes a while.</summary>
    [LoadingStep(typeof(FirstLoading), 10, "AnimLoader LoadAllAnimation", Order = 1, Weight = 4)]
    private static IEnumerator<Wait> BakeFirst() => Loading.Beside(WalkerClips.Prepare);

    [LoadingStep(typeof(FirstLoading), 11, "AnimLoader LoadAllAnimation")]
    private static void LoadAnimationFirst() => Current.LoadAllAnimation();

    [LoadingStep(typeof(FirstLoading), 12, "AnimLoader LoadAllStates")]
    private static void LoadStatesFirst() => Current.LoadAllStates();

    [LoadingStep(typeof(FirstLoading), 13, "AnimLoader LoadAllTransitions")]
    private static void LoadTransitionsFirst() => Current.LoadAllTransitions();

    /// <summary>
    /// Numbered against the order of loading: transitions at 20, states at 30, clips at 40, so a
    /// table goes before the one it was built from. This touches the sets with isNeedLoaded false:
    /// Boss, Troll, Butcher, Chief and Queen.
    /// </summary>
    [LoadingStep(typeof(MapLoading), 20, "AnimLoader UnLoadTransitions")]
    private static void UnLoadTransitionsBehind() => Current.UnLoadAllTransitions();

    [LoadingStep(typeof(MapLoading), 30, "AnimLoader UnLoadStates")]
    private static void UnLoadStatesBehind() => Current.UnLoadAllStates();

    [LoadingStep(typeof(MapLoading), 40, "AnimLoader UnLoadAnimation")]
    private static void UnLoadAnimationBehind() => Current.UnLoadAllAnimation();

    public void LoadAllVariables() => LoadVariables();

    /// <summary>
    /// An existing loader is emptied and filled again, not replaced, so whoever holds it sees the
    /// new variables.
    /// </summary>
    public void LoadVariables()
    {
        animVars?.UnLoad();
        animVars ??= new AnimationVarsLoader();
        animVars.LoadVariable(AnimConst.animVarFilename);
    }

    public void LoadAllAnimation() => ForSets(isNeedLoaded: true, LoadAnimation);

    public void LoadAllStates() => ForSets(isNeedLoaded: true, LoadStates);

    public void LoadAllTransitions() => ForSets(isNeedLoaded: true, LoadTransitions);

    public void UnLoadAllAnimation() => ForSets(isNeedLoaded: false, UnLoadAnimation);

    public void UnLoadAllStates() => ForSets(isNeedLoaded: false, UnLoadStates);

    public void UnLoadAllTransitions() => ForSets(isNeedLoaded: false, UnLoadTransitions);

    /// <summary>
    /// Replaces the clips only. States and transitions built on the old table stay as they are, so
    /// reload those afterwards, in that order.
    /// </summary>
    public void LoadAnimation(AnimGlobalState gStates)
    {
        UnLoadAnimation(gStates);
        animMap[(int)gStates] = new AnimationMapLoader(gStates);
        animMap[(int)gStates]!.LoadAllAnimationInFile(AnimConst.animCof[(int)gStates].animMapFilename);
    }

    public void LoadStates(AnimGlobalState gStates)
    {
        UnLoadStates(gStates);
        // The number of clips is taken at this moment and is 0 when the set has no clip table yet,
        // which is why LoadAnimation has to come first.
        animStates[(int)gStates] = new AnimationStatesLoader(gStates, animMap[(int)gStates]?.count ?? 0);
        animStates[(int)gStates]!.LoadAllState(AnimConst.animCof[(int)gStates].animStateFilename);
    }

    public void LoadTransitions(AnimGlobalState gState)
    {
        UnLoadTransitions(gState);
        // Reading the file builds the conditions, and those with an exit time ask for the time of
        // a state, so LoadStates must have run for this set.
        animTrans[(int)gState] = new AnimationTransitionsLoader(gState, this);
        animTrans[(int)gState]!.LoadAllTransition(AnimConst.animCof[(int)gState].animTransFilename);
    }

    public void UnLoadAnimation(AnimGlobalState gStates)
    {
        animMap[(int)gStates]?.UnLoad();
        animMap[(int)gStates] = null;
    }

    public void UnLoadStates(AnimGlobalState gStates)
    {
        animStates[(int)gStates]?.UnLoad();
        animStates[(int)gStates] = null;
    }

    public void UnLoadTransitions(AnimGlobalState gState)
    {
        animTrans[(int)gState]?.UnLoad();
        animTrans[(int)gState] = null;
    }

    /// <summary>
    /// Leaves null everywhere, so a later Require loads all that its set needs from the files
    /// again.
    /// </summary>
    public void UnLoad()
    {
        animVars?.UnLoad();
        animVars = null;
        for (int set = 0; set < AnimConst.ANIM_NAME_OF_GLOBAL_STATE; set++)
        {
            UnLoadTransitions((AnimGlobalState)set);
            UnLoadStates((AnimGlobalState)set);
            UnLoadAnimation((AnimGlobalState)set);
        }
    }

    /// <summary>A zombie of this set is about to need its tables.</summary>
    internal void Require(AnimGlobalState set)
    {
        // Loads only what is missing; a complete set costs four null checks. The order of the four
        // blocks matters, since each table may draw on those above it. Sets dropped at map loading
        // come back this way.
        if (animVars == null)
        {
            LoadVariables();
        }

        if (animMap[(int)set] == null)
        {
            LoadAnimation(set);
        }

        if (animStates[(int)set] == null)
        {
            LoadStates(set);
        }

        if (animTrans[(int)set] == null)
        {
            LoadTransitions(set);
        }
    }

    /// <summary>
    /// Runs the act on sets whose flag equals the one given: true picks twelve of the seventeen,
    /// false the other five. Fly, Singer and Sailor are among the twelve, so they get loaders too,
    /// with AnimConfig.Empty as the file name.
    /// </summary>
    private static void ForSets(bool isNeedLoaded, Action<AnimGlobalState> act)
    {
        for (int set = 0; set < AnimConst.ANIM_NAME_OF_GLOBAL_STATE; set++)
        {
            if (AnimConst.animCof[set].isNeedLoaded == isNeedLoaded)
            {
                act((AnimGlobalState)set);
            }
        }
    }
}
