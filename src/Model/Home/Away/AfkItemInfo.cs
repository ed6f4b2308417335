using Murvel.Model.Items;

namespace Murvel.Model.Home;

/// <summary>A line of the welcome-back report: an amount of an item, or of finished buildings of one tier.</summary>
public sealed record AfkItemInfo(InventoryStackDescription? Stack, BuildingDescription? Building, int Amount);
