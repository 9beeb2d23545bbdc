using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal;

/// <summary>The three chest slots. One chest unlocks at a time, by the server's clock; the others wait locked.</summary>
public sealed partial class LootBoxManager : Component
{
    /// <summary>A video ends a wait of up to so many seconds.</summary>
    public const int ShortWait = 900;

    private const int FirstChest = 2;

    private static readonly RunSlot<LootBoxManager> slot = new(() =>
        new SceneObject(nameof(LootBoxManager)) { SurvivesScenes = true }.Add<LootBoxManager>()
    );

    private double nextCheck;

    /// <summary>A slot, and the state that its chest has entered.</summary>
    public event Action<int, int>? boxDataChanged;

    public static LootBoxManager instance => slot.Value;

    /// <summary>Always the present profile. One that is new, or came from the cloud without them, gets its free chests here.</summary>
    public static UserData data
    {
        get
        {
            if (Game.userData.LootBoxSlots_NextFreeTime.Count == 0)
            {
                Game.ResetFreeBoxTime();
            }

            return Game.userData;
        }
    }

    /// <summary>The chest that World Ops offers at a discount.</summary>
    public GLootBox? boxRecommandConfig { get; set; }

    private static VSystem Game => VSystem.instance;

    private static ConfigManager Tables => ConfigManager.instance;

    private static List<UserData.LootBoxData?> Slots => data.LootBoxSlots;

    private static bool IsAnyWaiting => Slots.Exists(chest => chest?.state == UserData.LootBoxData.STATE_WAITING);

    /// <summary>The server's clock in seconds.</summary>
    public static long CurrentTime() => Countdown.Begin(TimeForm.FileSeconds);

    public UserData.LootBoxData? RandomBox(GLootBox.Mode mode) =>
        Tables.configGLootBox.RandomLootBox(mode) is { } box ? AddLootBox(box, false) : null;

    public static bool HasFreeSlot => Slots.Contains(null);

    /// <summary>Into the first free slot; with none free the chest is lost.</summary>
    public UserData.LootBoxData? AddLootBox(GLootBox box, bool readyforopen)
    {
        int free = Slots.IndexOf(null);
        if (free < 0)
        {
            return null;
        }

        int state =
            readyforopen ? UserData.LootBoxData.STATE_READY
            : IsAnyWaiting ? UserData.LootBoxData.STATE_LOCKED
            : UserData.LootBoxData.STATE_NONE;
        Slots[free] = new UserData.LootBoxData { boxId = box.id, time = CurrentTime() };
        SetState(free, state);
        return Slots[free];
    }

    /// <summary>A new player's chest, ready to open.</summary>
    public void GiveFirstChest()
    {
        if (data.FirstTimeLootBox && Tables.configGLootBox.GetLootBox(FirstChest) is { } box)
        {
            data.FirstTimeLootBox = false;
            AddLootBox(box, readyforopen: true);
        }
    }

    /// <summary>Starts a chest's timer.</summary>
    public void ActiveBox(int slot)
    {
        if (Slots.ElementAtOrDefault(slot) is { state: UserData.LootBoxData.STATE_NONE } chest)
        {
            chest.time = CurrentTime() + chest.GetConfig().WaitSeconds;
            SetState(slot, UserData.LootBoxData.STATE_WAITING);
            ChangeAll(UserData.LootBoxData.STATE_NONE, UserData.LootBoxData.STATE_LOCKED);
            Game.SaveGameLocal(false);
        }
    }

    /// <summary>What a video does to a running timer.</summary>
    public void ReduceTime(int slot)
    {
        if (Slots.ElementAtOrDefault(slot) is { state: UserData.LootBoxData.STATE_WAITING } chest)
        {
            long left = chest.SecondsLeft(),
                rest = left > ShortWait ? left - (long)(chest.GetConfig().reduceTimePercent / 100f * left) : 0;
            chest.time -= left - rest;
            SetState(slot, chest.state);
        }
    }

    public void UpdateLootBoxSlots()
    {
        for (int i = 0; ServerConfigManager.instance.HaveServerTime && i < Slots.Count; i++)
        {
            if (Slots[i]?.state == UserData.LootBoxData.STATE_OPENED)
            {
                Slots[i] = null;
            }
            else if (Slots[i] is { state: UserData.LootBoxData.STATE_WAITING } chest && chest.SecondsLeft() <= 0)
            {
                SetState(i, UserData.LootBoxData.STATE_READY);
                ChangeAll(UserData.LootBoxData.STATE_LOCKED, UserData.LootBoxData.STATE_NONE);
                GuiManager.instance.Existing<BattleChestUnlock>()?.Close();
                Game.SaveGameLocal(false);
            }
        }
    }

    /// <summary>Grants a chest's rewards and empties its slot. The opening screen saves both in one write.</summary>
    public List<GameReward> OpenBox(int slot, bool forceOpen)
    {
        if (Slots.ElementAtOrDefault(slot) is not { } chest || (chest.state != UserData.LootBoxData.STATE_READY && !forceOpen))
        {
            return [];
        }

        List<GameReward> rewards = OpenLootbox(chest.GetConfig(), false, false);
        chest.state = UserData.LootBoxData.STATE_OPENED;
        Slots[slot] = null;
        boxDataChanged?.Invoke(slot, chest.state);
        if (!IsAnyWaiting)
        {
            ChangeAll(UserData.LootBoxData.STATE_LOCKED, UserData.LootBoxData.STATE_NONE);
        }

        return rewards;
    }

    /// <summary>A chest that was paid out unwatched is shown on the map, also to a player who cannot reach the chest bar.</summary>
    public static void QueueUnseenOpening()
    {
        if (Game.userData.HasUnseenChests)
        {
            PopupController.Instance.Push(Show, POPUP_NAME.UNSEENCHEST, POPUP_TYPE.CONTROLLER, DISPLAY_TYPE.WORLDMAP);
        }

        static void Show(object[] _)
        {
            if (!GuiManager.instance.lootBoxOpeningUI.ShowUnseen())
            {
                PopupController.Instance.Pop();
            }
        }
    }

    protected override void Created() => boxDataChanged += (index, state) => CDebug.Log($"Slot {index} changed to {state}");

    protected override void Enabled() => Game.PurchaseGranted += ShowBought;

    private static void ShowBought(Product product)
    {
        if (product.Family == ProductFamily.LootBox && Game.gameCurState != GameState.GAME_STATE_ACTION_PHRASE)
        {
            GuiManager.instance.lootBoxOpeningUI.ShowUnseen();
        }
    }

    protected override void Step()
    {
        if (Clock.RealTime >= nextCheck && VSystem.instance != null)
        {
            nextCheck = Clock.RealTime + 1.0;
            UpdateLootBoxSlots();
        }
    }

    private void SetState(int index, int state)
    {
        Slots[index]!.state = state;
        Game.isGameResourceChanged = true;
        boxDataChanged?.Invoke(index, state);
    }

    private void ChangeAll(int from, int to)
    {
        for (int i = 0; i < Slots.Count; i++)
        {
            if (Slots[i]?.state == from)
            {
                SetState(i, to);
            }
        }
    }
}
