using SableFen.Game.Events.Exchange;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    private ItemExchange? exchange;

    public ItemExchange itemExchange => exchange ??= new ItemExchange(this);
}
