/*
 * Creates the item exchange on first use and keeps it for later reads.
 */
using SableFen.Game.Events.Exchange;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    private ItemExchange? exchange;

    public ItemExchange ItemExchange => exchange ??= new ItemExchange(this);
}
