using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Events.Exchange;

/// <summary>
/// The item-exchange event of the profile's description: what drops, what was collected, and the pictures that came for it. Items
/// are not used up: each line of the exchange is a threshold on their count.
/// </summary>
public sealed partial class ItemExchange
{
    private EventData held = new(null);
    private string heldText = "";
    private bool hasAskedForPictures;

    public ItemExchange(VSystem game)
    {
        game.EventMapIconArrived += icon => MapIcon = icon;
        game.EventItemIconArrived += SetIconEvent;
    }

    /// <summary>The item's picture has come.</summary>
    public event Action? IconArrived;

    /// <summary>The picture for the map, once it is here.</summary>
    public Texture? MapIcon { get; private set; }

    /// <summary>The item's picture, once it is here.</summary>
    public Texture? iconEventTex { get; private set; }

    /// <summary>Always that of the profile, which a cloud copy may replace.</summary>
    public EventData eventData
    {
        get
        {
            if (heldText != Player.dataEvent)
            {
                heldText = Player.dataEvent;
                held = new EventData(heldText);
                MapIcon = iconEventTex = null;
                hasAskedForPictures = false;
            }

            // It may begin while the game runs, or be seen to be on only when the server has told the time.
            if (!hasAskedForPictures && held.isActive)
            {
                hasAskedForPictures = true;
                VSystem.instance.DownloadResourceForEvent(held.mapIcon, held.eventItemIcon);
            }

            return held;
        }
    }

    public int Collected => CountOf(eventData.currentIdEventItem);

    private static UserData Player => VSystem.instance.userData;

    public static int CountOf(string item) => Player.eventItems.GetValueOrDefault(item);

    public bool isActive() => eventData.isActive;

    /// <summary>Puts an exchange on, or ends it with "noevent".</summary>
    public void SetData(string text)
    {
        Player.dataEvent = text;
        VSystem.instance.isGameResourceChanged = true;
    }

    public void SetIconEvent(Texture icon)
    {
        iconEventTex = icon;
        IconArrived?.Invoke();
    }

    /// <summary>An item that was never counted starts with none, and with every line of the exchange open.</summary>
    public void BeginCount()
    {
        if (eventData.requireList.Count > 0 && Player.eventItems.TryAdd(eventData.currentIdEventItem, 0))
        {
            foreach (EventItemData line in eventData.requireList)
            {
                Player.eventItems[line.vitualIDEventItem] = 0;
            }

            VSystem.instance.isGameResourceChanged = true;
        }
    }

    /// <summary>Rolled for each zombie that falls: whether it left an item, which is then collected.</summary>
    public bool DropEventItem()
    {
        if (!eventData.IsDropping || Rng.Range(0f, 100f) > eventData.droppingRate)
        {
            return false;
        }

        string item = eventData.currentIdEventItem;
        Player.eventItems[item] = CountOf(item) + 1;
        VSystem.instance.isGameResourceChanged = true;
        return true;
    }
}
