/*
 * Finds the step that belongs to a control id, from one dictionary that merges all five stories
 * when the class is first used. A step pairs a finder, which gives null while its screen is not
 * there, with a function that attaches the node. Talk, Call and Await go through Node, while Click
 * leaves the attaching to TutorialManager. The conditions at the end read shop, region screen,
 * guns and money each time they are asked.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>The node behind each control id of the stories' tables. The tables give the order, the words and the unlocks.</summary>
public static partial class StoryScript
{
    /// <summary>
    /// Ids must be unique across the stories: ToDictionary throws on a repeated one, and the class
    /// then cannot be used at all. Hence ONCLICK_MAIN_MISSION_FARM beside ONCLICK_MAIN_MISSION.
    /// </summary>
    private static readonly Dictionary<string, StoryStep> steps = new[]
    {
        FirstStory(),
        FarmStory(),
        SpecOpsStory(),
        DailyStory(),
        DepotStory(),
    }
        .SelectMany(story => story)
        .ToDictionary();

    /// <summary>
    /// Read at each use, so the delegates kept in the dictionary hold no instance of their own.
    /// </summary>
    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    /// <summary>
    /// Null for an id without a step; upper and lower case count.
    /// </summary>
    public static StoryStep? Of(string controlId) => steps.GetValueOrDefault(controlId);

    private static SceneObject? Anywhere() => StoryStage.Anywhere;

    private static SceneObject? OnMap() => StoryStage.Map;

    private static SceneObject? InBattle() => StoryStage.Battle;

    private static SceneObject? OnRegion() => StoryStage.Of<RegionMap>();

    private static SceneObject? InShop() => StoryStage.Of<ControlShop>();

    /// <summary>
    /// The name is looked up only when the finder runs, so a misspelt one does not show at
    /// start-up.
    /// </summary>
    private static Func<SceneObject?> Control<T>(string name)
        where T : GameScreen => () => StoryStage.Of<T>()?.Below(name);

    private static Func<SceneObject?> Icon(RegionMissionType type) => () => OnRegion()?.Get<RegionMap>()!.GetIcon(type);

    /// <summary>
    /// Needs at least one card on the tab. IsOnBench compares with this same card, and FirstGun
    /// must name the gun on it, so cards and item records have to keep the same order.
    /// </summary>
    private static Func<SceneObject?> FirstCard(NewGunType kind) =>
        () => InShop()?.Get<ControlShop>()!.CardsOf((int)kind)[0].Object;

    private static StoryStep Node<T>(Func<SceneObject?> host, Action<T>? setUp = null)
        where T : INode, new() => new(host, (carrier, story, id) => carrier.Add<T>(node =>
            {
                (node.storyId, node.controlId) = (story, id);
                // Comes after the ids, so a set-up may read them or, as PressFire does, the node's
                // object.
                setUp?.Invoke(node);
            }));

    private static StoryStep Talk(Func<SceneObject?> stage) => Node<INodeNPCTalk>(stage) with { IsShown = true };

    /// <summary>
    /// The action travels as a method's name; callers use nameof, so that renaming reaches it.
    /// </summary>
    private static StoryStep Call(Func<SceneObject?> stage, string action) =>
        Node<INodeCallMessage>(stage, node => node.Message = action);

    private static StoryStep Await(Func<SceneObject?> stage, INodeOnAction.ACTION_TYPE action) =>
        Node<INodeOnAction>(stage, node => node._actionType = action);

    /// <summary>
    /// Give "then" or "endsStoryIf", not both: they are joined into one name, and the flag only
    /// tells whether "then" was given.
    /// </summary>
    private static StoryStep Click(Func<SceneObject?> control, string then = "", string endsStoryIf = "") =>
        new(control, (target, story, id) =>
            TutorialManager.instance.CreateINodeComponent(target, story, id, then != "", then + endsStoryIf)
        )
        {
            IsShown = true,
        };

    /// <summary>Opening the shelf has chosen the first card, or the player has: nobody clicks a second time for the same.</summary>
    private static bool IsOnBench(NewGunType kind) =>
        InShop()?.Get<ControlShop>() is { ctrItmShopLastClick: { } card } shop
        && shop.curTabIndex == (int)kind
        && card == shop.CardsOf((int)kind)[0];

    /// <summary>
    /// Without the region screen this compares null with the type and is false.
    /// </summary>
    private static bool IsChosen(RegionMissionType type) => OnRegion()?.Get<RegionMap>()!.GetCurMissionType() == type;

    /// <summary>The later stories begin when the player comes to the region screen, or is there already.</summary>
    private static StoryStep AwaitRegion() =>
        Await(Anywhere, INodeOnAction.ACTION_TYPE.SHOW_REGION) with
        {
            IsCheckpoint = true,
            IsNeedless = () => OnRegion() != null,
        };

    private static StoryStep AwaitWin() => Await(() => StoryStage.Away, INodeOnAction.ACTION_TYPE.WIN_GAME);

    /// <summary>Nobody is made to press a button that only answers that his energy is spent.</summary>
    private static StoryStep StartMission(RegionMissionType type) =>
        Click(() =>
            OnRegion()?.Get<RegionMap>() is { } map && map.GetCurMissionType() == type ? map.Object.Below("BtnStart") : null
        ) with
        {
            IsHopeless = () =>
            {
                // Used without a null check, so the region screen must exist when this is asked.
                RegionMap map = Gui.Get<RegionMap>();
                // The id is that of the chosen mission, so the cost is right only while a mission
                // of this type is chosen.
                return !Game.IsAPEnough(Game.regionManager.curRegion.GetMissionEnergy(map.GetCurMissionId(), type));
            },
        };

    /// <summary>The gun on the first card of a shop's tab.</summary>
    private static ItemConfig FirstGun(NewGunType kind) =>
        ConfigManager.instance.configItem.records.First(gun => gun.gunType == (int)kind);

    /// <summary>
    /// Another gun of the same kind does not count. FirstGun throws if the records hold none of
    /// that kind.
    /// </summary>
    private static bool Owns(NewGunType kind) => Game.CheckHaveGun(FirstGun(kind).idItem);

    private static bool Carries(NewGunType kind) => INode.GunInHand == FirstGun(kind).idItem;

    /// <summary>
    /// An owned gun is never too dear. With 100 in hand and a price of 100 it can be bought; the
    /// purse is then at 0, yet the equip step does not become needless for lack of money.
    /// </summary>
    private static bool IsTooDear(NewGunType kind) => !Owns(kind) && Game.gameMoney < FirstGun(kind).price;
}
