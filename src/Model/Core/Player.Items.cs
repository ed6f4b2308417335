using Murvel.Model.Items;
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

/// <content>Items that wait for the player, and those that were worn.</content>
public sealed partial class Player
{
    public ShopV2Inbox ShopInbox { get; }

    public EquipHistoryModel EquipHistory { get; }
}
