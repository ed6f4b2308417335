using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>One thing that came out of a chest, for the window that shows it.</summary>
public sealed record ShopV2GachaResultModel(string Sprite, int Count, Rarity Rarity, ShopV2InboxItem? ShopInboxItem);
